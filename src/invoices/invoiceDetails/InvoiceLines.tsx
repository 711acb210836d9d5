/*
 * Lists what the invoice bills for, in a form that depends on the kind of agreement. A
 * carry-forward text replaces the whole list. Otherwise time-based invoices show one lump charge
 * and the other kinds show item rows, and rows for team members follow if any time was tracked.
 * The amounts are shown as the record has them; nothing is added up here.
 */
import {StyleSheet, Text, View} from 'react-native';
import {AgreementType} from '@/api/records/invoices';
import {currency} from '@/foundation/helpers/money';
import {CardStyles, TextStyle} from '@/foundation/theme/theme';
import {GetWorkItem} from '../lineItems/GetWorkItem';
import type {PreparedInvoice} from './prepareInvoiceDetails';

type Props = {invoice: PreparedInvoice};

/** What is billed. An invoice that carries a balance forward names the earlier invoices instead. */
export function InvoiceLines({invoice}: Props) {
  if (invoice.carryForwardText) return <Text style={styles.card}>{invoice.carryForwardText}</Text>;
  // The member rows do not depend on the kind of agreement, only on TimeTrackedInfo. A row's rate
  // is that of the member's first tracked entry, and is undefined if there is none, while the
  // amount is the member's total. The heading needs `!!` because a length of 0 would otherwise be
  // rendered as a bare number.
  return (
    <>
      {invoice.AgreementType === AgreementType.TimeBased ? <Charges invoice={invoice} /> : <Items invoice={invoice} />}
      {!!invoice.TimeTrackedInfo?.length && <Text style={styles.label}>Team Member</Text>}
      {invoice.TimeTrackedInfo?.map((member, index) => (
        <GetWorkItem
          key={index}
          isTimeBased
          description={member.TeamMemberName}
          Quantity={member.FormattedTotalTrackedHour}
          Rate={member.TimeTrackedInfo?.[0]?.Value}
          Amount={member.TotalAmount}
          timeBasedData={member}
        />
      ))}
    </>
  );
}

/**
 * Needs an OverrideStatus and no ParentInvoiceID; for example, an invoice with a ParentInvoiceID
 * of 7 shows no lump charge, whatever its status.
 */
const Charges = ({invoice: {OverrideStatus, ParentInvoiceID, SubTotalAmount}}: Props) =>
  !!OverrideStatus &&
  !ParentInvoiceID && (
    <>
      <Text style={styles.label}>Description</Text>
      <View style={styles.charges}>
        <Text style={styles.description}>Charges for the time tracked by team members</Text>
        <Text style={TextStyle.MEDIUM_MEDIUM}>{currency(SubTotalAmount)}</Text>
      </View>
    </>
  );

/**
 * A recurring or milestone amount becomes a first row of quantity 1, so a RecurringAmount of 500
 * reads as 1 at a rate of 500, amount 500. The invoice's own items follow it; for other kinds they
 * are the only rows. The index serves as key, as the rows hold no id that is read here.
 */
function Items({invoice}: Props) {
  const {AgreementType: kind, RecurringAmount, MilestoneAmount} = invoice;
  return (
    <>
      <Text style={styles.label}>
        {kind === AgreementType.None ? 'Description of Miscellaneous Work' : 'Description'}
      </Text>
      {kind === AgreementType.RecurringPaymentBased && (
        <GetWorkItem description={invoice.Description} Quantity={1} Rate={RecurringAmount} Amount={RecurringAmount} />
      )}
      {kind === AgreementType.MilestoneBased && (
        <GetWorkItem description={invoice.MilestoneName} Quantity={1} Rate={MilestoneAmount} Amount={MilestoneAmount} />
      )}
      {invoice.InvoiceItems?.map(({ItemDescription, Quantity, RatePerItem, Amount}, index) => (
        <GetWorkItem key={index} description={ItemDescription} Quantity={Quantity} Rate={RatePerItem} Amount={Amount} />
      ))}
    </>
  );
}

/**
 * Shared by the carry-forward text and the lump charge, so that both get the same outline and
 * padding.
 */
const card = {...CardStyles.outlinedCard, padding: 12};
const styles = StyleSheet.create({
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 4},
  card: {...TextStyle.REGULAR_LARGE, ...card},
  charges: {...card, flexDirection: 'row', alignItems: 'flex-end', gap: 12},
  description: {...TextStyle.REGULAR_LARGE, flex: 1},
});
