import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {bottomButtonViewStyle, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** Closes with `true` for "contact us". */
export function WarningPopup() {
  const sheet = useBottomSheet();
  const {bottom} = useSafeAreaInsets();
  return (
    <>
      <View style={styles.body}>
        <IconBadge icon="alert" backgroundColor={RuvoColor.MILD_RED} />
        <Text style={styles.text}>
          Your account cannot use this feature at the moment. Please
          <Text role="link" style={styles.link} onPress={() => sheet.close(true)}>
            {' contact us '}
          </Text>
          to get more details.
        </Text>
      </View>
      <View style={[bottomButtonViewStyle, {paddingBottom: 9 + bottom}]}>
        <RuvoButton title="Close" onPress={() => sheet.close()} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  body: {...LoaderStyle, gap: 24, paddingHorizontal: 24},
  text: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
  link: {color: RuvoColor.PRIMARY},
});
