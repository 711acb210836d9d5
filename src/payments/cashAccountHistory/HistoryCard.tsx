import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TransactionCategory, type CashHistoryItem} from '@/api/records/cashAccount';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {toSingleLine} from '@/foundation/helpers/text';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {LabelledText} from '../shared/LabelledText';
import {textStyles} from '../shared/textStyles';

/** A receipt if the entry has one, else the invoice that it names. */
function getPressAction(item: CashHistoryItem, description: string) {
  const {BatchID, ReasonType, IsExternalReceipt} = item;
  if (IsExternalReceipt || item.IsPaymentConfirmation)
    return () => navigate('CashAccountTxnDetails', {BatchID, ReasonType, IsExternalReceipt});
  const invoiceId = /Invoice ID: (\d+)\b/.exec(description)?.[1];
  return invoiceId ? () => navigate('InvoiceDetails', {invoiceId: Number(invoiceId)}) : undefined;
}

export const HistoryCard = memo(function HistoryCard({item, index}: {item: CashHistoryItem; index: number}) {
  const description = toSingleLine(item.Description);
  return (
    <SingleTapTouchableOpacity
      onPress={getPressAction(item, description)}
      style={styles.card}
      testID={`${TestIDType.View}Item${index}`}
    >
      <Text style={TextStyle.MEDIUM_LARGE}>{description}</Text>
      {!!item.NameAccount && <Text style={textStyles.note}>From {item.NameAccount}</Text>}
      <View style={styles.columns}>
        <LabelledText label="Date" text={date(item.Date, 'shortDate')} style={CommonStyles.flex} />
        <LabelledText
          label={item.TransactionCategory === TransactionCategory.Debit ? 'Debit' : 'Credit'}
          text={currency(item.Amount)}
          align="right"
          style={CommonStyles.flex}
        />
        <LabelledText label="Balance" text={currency(item.Balance)} align="right" style={CommonStyles.flex} />
      </View>
    </SingleTapTouchableOpacity>
  );
});

export const HistoryCardSkeleton = () => (
  <Skeleton
    root={{...styles.card, gap: 12}}
    levelone={[
      {attributes: {width: '80%', height: 18}},
      {attributes: {width: '40%', height: 14}},
      {attributes: {flexDirection: 'row', justifyContent: 'space-between'}, primary_key: 1},
    ]}
    leveltwo={[1, 2, 3].map(() => ({attributes: {width: 76, height: 36}, belongs_to: 1}))}
  />
);

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, gap: 4, marginHorizontal: 16, marginBottom: 12, padding: 16},
  columns: {flexDirection: 'row', marginTop: 8},
});
