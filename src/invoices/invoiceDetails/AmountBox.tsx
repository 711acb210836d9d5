/*
 * Shows the invoice's total between the sent date and the billed period, with the payment status
 * beneath. The texts arrive ready-made in the prepared invoice, so the code here only picks icons,
 * colours and fonts. The status line and the processing line are independent, and both can show at
 * once.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TotalBox} from '../shared/TotalBox';
import type {PreparedInvoice, StatusLine} from './prepareInvoiceDetails';

/** The invoice's total and its payment status. */
export const AmountBox = ({invoice}: {invoice: PreparedInvoice}) => (
  <TotalBox above={invoice.dateSent} total={invoice.totalAmountToShow} below={invoice.fromToDate}>
    {invoice.statusLine && <Status {...invoice.statusLine} />}
    {!!invoice.processingText && (
      <Text style={styles.grey}>
        <Text style={styles.processing}>{invoice.processingText}</Text> | Clears in 3 business days
      </Text>
    )}
  </TotalBox>
);

/**
 * Keyed by the status line's kind, so a new kind needs an entry here before Status can draw its
 * icon and text.
 */
const looks = {
  paid: {icon: 'check-circle', color: RuvoColor.GREEN, font: TextStyle.REGULAR_MEDIUM},
  rejected: {icon: 'cross-circle', color: RuvoColor.DARK_RED, font: TextStyle.REGULAR_LARGE},
} as const;

/**
 * Without a kind there is no look, and then both the icon and `text` are dropped; refundedText
 * alone is left. With kind 'paid' the line reads: green check, green text, then refundedText in
 * grey.
 */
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
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, flexShrink: 1, textAlign: 'center'},
  status: {flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%'},
  processing: {color: RuvoColor.DARK_ORANGE},
});
