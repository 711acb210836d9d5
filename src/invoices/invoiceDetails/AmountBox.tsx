import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {PreparedInvoice, StatusLine} from './prepareInvoiceDetails';

/** The total, and what has become of it. */
export const AmountBox = ({invoice}: {invoice: PreparedInvoice}) => (
  <View style={styles.box} testID={TestIDType.View + 'InvoiceAmount'}>
    <Text style={styles.grey}>{invoice.dateSent}</Text>
    <Text style={styles.total}>{invoice.totalAmountToShow}</Text>
    {!!invoice.fromToDate && <Text style={styles.grey}>{invoice.fromToDate}</Text>}
    {invoice.statusLine && <Status {...invoice.statusLine} />}
    {!!invoice.processingText && (
      <Text style={styles.grey}>
        <Text style={styles.processing}>{invoice.processingText}</Text> | Clears in 3 business days
      </Text>
    )}
  </View>
);

const looks = {
  paid: {icon: 'check-circle', color: RuvoColor.GREEN, font: TextStyle.REGULAR_MEDIUM},
  rejected: {icon: 'cross-circle', color: RuvoColor.DARK_RED, font: TextStyle.REGULAR_LARGE},
} as const;

function Status({kind, text, refundedText}: StatusLine) {
  const look = kind && looks[kind];
  return (
    <View style={styles.status}>
      {look && <RuvoIcon name={look.icon} size={18} color={look.color} />}
      <Text style={styles.grey}>
        {look && <Text style={[look.font, {color: look.color}]}>{text}</Text>}
        {refundedText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {alignItems: 'center', gap: 6, padding: 16, borderRadius: 8, backgroundColor: RuvoColor.BLUE_BACKGROUND},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, flexShrink: 1, textAlign: 'center'},
  total: {...TextStyle.SEMIBOLD_XXLARGE, fontSize: 32, lineHeight: 40},
  status: {flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%'},
  processing: {color: RuvoColor.DARK_ORANGE},
});
