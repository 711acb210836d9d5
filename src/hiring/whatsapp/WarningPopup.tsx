import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RuvoButton} from '../../foundation/controls/RuvoButton';
import {useBottomSheet} from '../../foundation/services/OverlayProvider';
import {RuvoIcon} from '../../foundation/theme/RuvoIcon';
import {bottomButtonViewStyle, LoaderStyle, RuvoColor, TextStyle} from '../../foundation/theme/theme';

/** Closes with true when the employer wants to ask the support about it. */
export function WarningPopup() {
  const sheet = useBottomSheet();
  const {bottom} = useSafeAreaInsets();
  return (
    <>
      <View style={styles.body}>
        <View style={styles.badge}>
          <RuvoIcon name="alert" size={32} color={RuvoColor.WHITE} />
        </View>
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
  badge: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: RuvoColor.MILD_RED,
  },
  text: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
  link: {color: RuvoColor.PRIMARY},
});
