import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {AgreementType} from '@/api/records/invoices';
import {DateRangeFilter} from '@/widgets/filters/DateRangeFilter';
import {fromLocalDate, toLocalDate} from '../billingDays';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {BillItemEditors} from './BillItemEditors';
import {totalError} from './billItems';
import {useLinesStep} from './useLinesStep';

/** The billing period and the lines of an invoice whose amounts the user sets freely. */
export function CreateTaskOrMiscellaneousInvoice() {
  const {draft, update, validateMiscellaneousBillItems} = useCreateInvoice();
  const {fromDate, toDate, agreementType} = draft;
  const [wasChecked, setChecked] = useState(false);

  const {stepProps} = useLinesStep(() => {
    setChecked(true);
    const hasPeriod = !!fromDate && !!toDate;
    const {total, errorMsg} = validateMiscellaneousBillItems(true, hasPeriod);
    return total === -1 || !hasPeriod ? errorMsg : totalError(total, 'The minimum amount is $1.00.');
  });

  return (
    <InvoiceStep {...stepProps}>
      <View>
        <Text style={stepStyles.heading}>Billing Period</Text>
        <View style={styles.period}>
          <DateRangeFilter
            allowsFuture
            marksMissing={wasChecked}
            option={{fromDate: fromDate && toLocalDate(fromDate), toDate: toDate && toLocalDate(toDate)}}
            onChange={(picked) =>
              update({
                fromDate: picked.fromDate ? fromLocalDate(picked.fromDate) : fromDate,
                toDate: picked.toDate ? fromLocalDate(picked.toDate) : toDate,
              })
            }
          />
        </View>
      </View>
      <Text style={[stepStyles.heading, styles.label]}>
        {`Description of ${agreementType === AgreementType.CustomContractBased ? 'Tasks' : 'Miscellaneous Work'}`}
      </Text>
      <BillItemEditors addTitle="Add Item" />
    </InvoiceStep>
  );
}

const styles = StyleSheet.create({
  period: {...stepStyles.edgeToEdge, marginTop: -4, marginBottom: -12},
  label: {marginBottom: -8},
});
