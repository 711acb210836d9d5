import {useState} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {modalContainerStyle} from '@/foundation/overlays/ModalLayer';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {RuvoColor} from '@/foundation/theme/theme';

const CUT_HEIGHT = 100;

/** The beginning of a description, with a link to the whole of it. */
export function DescriptionPreview({html}: {html: string}) {
  const modal = useModal();
  const {width} = useWindowDimensions();
  const [isCut, setIsCut] = useState(false);
  const description = {contentWidth: width - 48, source: {html}, defaultTextProps: {style: styles.text}};

  const showAll = () =>
    modal.open({
      content: (
        <View style={styles.modal}>
          <ScrollView contentContainerStyle={styles.whole}>
            <RenderHtmlComponent {...description} />
          </ScrollView>
        </View>
      ),
    });

  return (
    <>
      {/* The box starts a little higher than the cut, so that longer content measures as too long. */}
      <View
        onLayout={({nativeEvent}) => nativeEvent.layout.height > CUT_HEIGHT && setIsCut(true)}
        style={[styles.box, {maxHeight: isCut ? CUT_HEIGHT : CUT_HEIGHT + 5}]}
      >
        <RenderHtmlComponent {...description} isCut={isCut} />
        {isCut && (
          <CustomLinearGradient
            colorCombination={[RuvoColor.TRANSPARENT, RuvoColor.WHITE]}
            customStyles={styles.fade}
          />
        )}
      </View>
      {isCut && <SmallLink title="See More" name="SeeMore" onPress={showAll} />}
    </>
  );
}

const styles = StyleSheet.create({
  text: {color: RuvoColor.GREY400},
  box: {overflow: 'hidden'},
  // The cut can run through a line of text.
  fade: {position: 'absolute', start: 0, end: 0, bottom: 0, height: 16},
  // Leaves room for the modal's close button.
  modal: {...modalContainerStyle, flexShrink: 1, paddingTop: 44},
  whole: {paddingHorizontal: 16, paddingBottom: 16},
});
