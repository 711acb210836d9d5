import {StyleSheet, Text, View} from 'react-native';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const PaymentLockedBanner = () => (
  <View role="alert" style={styles.banner} testID={TestIDType.View + 'PaymentLocked'}>
    <Text style={styles.text}>Certain account features may currently be disabled.</Text>
    <Text style={styles.text}>
      Please{' '}
      <Text
        role="link"
        onPress={() => navigate('ContactUs')}
        style={styles.link}
        testID={TestIDType.Action + 'PLContactUs'}
      >
        contact us
      </Text>
      , so we can get you back up and running.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  banner: {gap: 4, padding: 12, borderRadius: 4, backgroundColor: RuvoColor.MILD_RED},
  text: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.WHITE},
  link: {textDecorationLine: 'underline'},
});
