import {useState} from 'react';
import {ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {modalContainerStyle} from '@/foundation/overlays/ModalLayer';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const CLIPPED_HEIGHT = 100;

/** The description, clipped, with "See More" when it overflows. */
export function Description({html}: {html: string}) {
  const modal = useModal();
  const {width} = useWindowDimensions();
  const [isLong, setIsLong] = useState(false);
  return (
    <View style={styles.block}>
      <View
        // The extra 5 points let `onLayout` tell overflowing text from text that just fits.
        style={[styles.clipped, {maxHeight: isLong ? CLIPPED_HEIGHT : CLIPPED_HEIGHT + 5}]}
        onLayout={({nativeEvent}) => nativeEvent.layout.height > CLIPPED_HEIGHT && setIsLong(true)}
      >
        <RenderHtmlComponent contentWidth={width - 32} source={{html}} isCut={isLong} />
        {isLong && (
          <CustomLinearGradient
            colorCombination={[RuvoColor.TRANSPARENT, RuvoColor.WHITE]}
            customStyles={styles.fade}
          />
        )}
      </View>
      {isLong && (
        <Text
          role="button"
          style={styles.more}
          onPress={() => modal.open({content: <FullDescription html={html} />})}
          testID={TestIDType.Action + 'JDSeeMore'}
        >
          See More
        </Text>
      )}
    </View>
  );
}

function FullDescription({html}: {html: string}) {
  const {width} = useWindowDimensions();
  return (
    <View style={[modalContainerStyle, styles.panel]}>
      <ScrollView contentContainerStyle={styles.text}>
        <Text role="heading" style={styles.heading}>
          Job Description
        </Text>
        <RenderHtmlComponent contentWidth={width - 60} source={{html}} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels the first paragraph's top margin.
  block: {marginTop: -12},
  fade: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 24, pointerEvents: 'none'},
  clipped: {overflow: 'hidden'},
  more: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY, alignSelf: 'flex-start', paddingVertical: 8},
  panel: {maxHeight: '100%', overflow: 'hidden'},
  text: {padding: 22},
  heading: {
    ...TextStyle.BOLD_LARGE,
    alignSelf: 'flex-start',
    marginBottom: 12,
    paddingBottom: 4,
    borderBottomWidth: 2,
    borderBottomColor: RuvoColor.GREY200,
  },
});
