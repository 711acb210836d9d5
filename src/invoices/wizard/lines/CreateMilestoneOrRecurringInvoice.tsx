import {StyleSheet, Text, View} from 'react-native';
import {AgreementType} from '@/api/records/invoices';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {dueDateOf, storedPeriodOf} from '../invoiceDraft';
import {BillItemEditors} from './BillItemEditors';
import {totalError} from './billItems';
import {useLinesStep} from './useLinesStep';

/** The lines of an invoice whose first line the agreement fixes. */
export function CreateMilestoneOrRecurringInvoice() {
  const {draft, validateMiscellaneousBillItems} = useCreateInvoice();
  const {selectedInvoice, miscellaneousBillItems: lines} = draft;
  const [fixed] = lines;
  const isMilestone = draft.agreementType === AgreementType.MilestoneBased;

  const {stepProps} = useLinesStep(() => {
    const {total, errorMsg} = validateMiscellaneousBillItems(false);
    return totalError(total, errorMsg);
  });

  return (
    <InvoiceStep {...stepProps}>
      <View>
        <Text style={stepStyles.heading}>{isMilestone ? 'Milestone Due:' : 'Billing Period'}</Text>
        <Text style={stepStyles.note}>
          {isMilestone ? dueDateOf(selectedInvoice) : storedPeriodOf(selectedInvoice)}
        </Text>
      </View>
      {fixed && (
        <View style={styles.fixed} testID={TestIDType.View + 'FixedLine'}>
          <Text style={TextStyle.REGULAR_LARGE}>{fixed.Description}</Text>
          <View style={stepStyles.spread}>
            <View style={styles.factors}>
              <Text style={stepStyles.note}>{`Quantity: ${fixed.Quantity}`}</Text>
              <Text style={stepStyles.note}>{`Rate: ${currency(fixed.Rate)}`}</Text>
            </View>
            <Text style={TextStyle.BOLD_LARGE}>{currency(fixed.Total)}</Text>
          </View>
        </View>
      )}
      <BillItemEditors offset={1} addTitle="Bill For Additional Work" />
    </InvoiceStep>
  );
}

const styles = StyleSheet.create({
  fixed: {gap: 8, padding: 12, borderRadius: 8, backgroundColor: RuvoColor.GREY_BACKGROUND},
  factors: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16},
});
