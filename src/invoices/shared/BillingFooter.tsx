import {StyleSheet, Text} from 'react-native';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** The small print under an invoice. */
export const BillingFooter = ({mentionsChecks}: {mentionsChecks?: boolean}) => (
  <Text style={styles.text}>
    {'Billing and payment service provided by:\n\n'}
    <Text style={styles.name}>{settings.OPERATOR_NAME}</Text>
    {`,\n${settings.OPERATOR_ADDRESS}.`}
    {mentionsChecks && '\n\nPlease make any checks payable to Ruvo and remit to the address above.'}
  </Text>
);

const styles = StyleSheet.create({
  text: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, lineHeight: 16, padding: 16},
  name: {...TextStyle.BOLD_SMALL, color: RuvoColor.GREY400, lineHeight: 16},
});
