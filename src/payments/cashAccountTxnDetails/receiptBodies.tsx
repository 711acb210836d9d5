import {StyleSheet, Text, View} from 'react-native';
import {PayReasonType} from '@/api/records/payments';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AmountRow} from '../shared/AmountRow';
import {LabelledText} from '../shared/LabelledText';
import {textStyles} from '../shared/textStyles';
import type {PreparedTxnDetails} from './txnDetails';

type Props = {txnDetails: PreparedTxnDetails};
type Receipt = PreparedTxnDetails['PaymentReceipts'][number];

/** Money that came into the cash account from outside. */
export const TxnDetailsExternalReceipt = ({txnDetails}: Props) => (
  <>
    {txnDetails.PaymentReceipts.map((receipt, index) => (
      <View key={index} style={styles.receipt}>
        <IdRows label="Transaction Id:" ids={receipt.AllTransactionIds} receipt={receipt} />
        <View style={styles.columns}>
          <LabelledText
            label="Payment Method:"
            text={`${receipt.DisplayName ?? ''} ${receipt.LastFour ?? ''}`}
            style={CommonStyles.flex}
            testID={TestIDType.Text + 'TxnPMName'}
          />
          <LabelledText
            label="Amount"
            text={currency(receipt.PayMethodAmount)}
            align="right"
            testID={TestIDType.Text + 'TxnPMAmt'}
          />
        </View>
      </View>
    ))}
    <Text style={textStyles.note}>
      Funds have been Transferred to your Cash Account. If you have any questions about this transaction, please{' '}
      <InlineLink title="Contact Us" onPress={() => navigate('ContactUs')} name="TxnContactUs" />.
    </Text>
  </>
);

/** What one checkout paid, and from where. */
export const TxnDetailsReceipt = ({txnDetails: {PaymentReceipts, ReasonType, FreelancerScreenName: payee}}: Props) => (
  <>
    {PaymentReceipts.map((receipt, index) => (
      <View key={index} style={styles.receipt}>
        <IdRows
          label="Confirmation Id:"
          ids={receipt.ReceiptIDs}
          receipt={receipt}
          testID={TestIDType.View + 'ReceiptIDs'}
        />
        <Items receipt={receipt} />
        <Sources receipt={receipt} />
      </View>
    ))}
    {ReasonType === PayReasonType.Invoices && (
      <Text style={textStyles.note} testID={TestIDType.Text + 'InvoicePayText'}>
        I authorize Ruvo to release payment to {payee}. I also acknowledge that Ruvo is not an agent of {payee} and
        invoice payments are final and non-recoverable.
      </Text>
    )}
  </>
);

type IdProps = {label: string; ids?: string[] | null; receipt: Receipt; testID?: string};

const IdRows = ({label, ids, receipt, testID}: IdProps) =>
  ids?.map((id, index) => (
    <View key={index} style={styles.columns} testID={testID}>
      <LabelledText label={label} text={id} style={CommonStyles.flex} />
      <LabelledText label="Date:" text={date(receipt.TransactionDate, 'shortDate')} align="right" />
    </View>
  ));

const Items = ({receipt: {items, hasFee, fee, EMPHandlingFeePercent}}: {receipt: Receipt}) => (
  <>
    {items.length > 0 && <ColumnHeads left="Details" right="Amount" />}
    {items.map(({Key, Title, AmountToShow}) => (
      <AmountRow key={Key} title={Title} amount={AmountToShow} testID={TestIDType.View + 'ItemSummary'} />
    ))}
    {hasFee && (
      <AmountRow
        title={`${EMPHandlingFeePercent}% Handling Fee`}
        amount={fee}
        amountTestID={TestIDType.Text + 'HandlingFee'}
      />
    )}
  </>
);

function Sources({receipt}: {receipt: Receipt}) {
  const method = receipt.DisplayName?.trim() ?? '';
  const sources = [
    {name: 'Vaultra', title: 'Vaultra Funds', amount: receipt.VaultraApplied},
    {name: 'CashAcc', title: 'Cash Account', amount: receipt.CashAccountApplied},
    {name: method.replace(' ', ''), title: `${method} - ${receipt.LastFour ?? ''}`, amount: receipt.PayMethodAmount},
  ];
  return (
    <>
      <ColumnHeads left="Paid from" right="Total Paid" />
      {receipt.CashbackCredit > 0 && (
        <AmountRow
          title="Cashback Credit"
          amount={receipt.CashbackCredit}
          tone="credit"
          amountTestID={TestIDType.Text + 'CBCredit'}
        />
      )}
      {sources.map(
        ({name, title, amount}) =>
          amount > 0 && <AmountRow key={title} title={title} amount={amount} testID={TestIDType.View + name} />,
      )}
    </>
  );
}

const ColumnHeads = ({left, right}: {left: string; right: string}) => (
  <View style={styles.heads}>
    <Text style={TextStyle.MEDIUM_MEDIUM}>{left}</Text>
    <Text style={TextStyle.MEDIUM_MEDIUM}>{right}</Text>
  </View>
);

const styles = StyleSheet.create({
  receipt: {...CardStyles.outlinedCard, gap: 12, padding: 16},
  columns: {flexDirection: 'row', gap: 16},
  heads: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: -16,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: RuvoColor.GREY100,
  },
});
