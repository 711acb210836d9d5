import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** Why the reviewer refused this step. Renders nothing without a message. */
export const IDVRejectedReason = ({type, message}: {type: string; message?: string | null}) =>
  !!message && (
    <View style={styles.box}>
      <Text style={styles.title} testID={TestIDType.Error + 'RejectedTitle'}>
        We were unable to accept your {type}.
      </Text>
      <Text style={styles.message} testID={TestIDType.Error + 'RejectedMessage'}>
        {message}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  box: {gap: 8, padding: 16, borderWidth: 1, borderRadius: 4, borderColor: RuvoColor.DARK_ORANGE},
  title: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.DARK_ORANGE},
  message: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
