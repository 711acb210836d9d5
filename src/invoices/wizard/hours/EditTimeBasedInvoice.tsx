import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import {withCommaBeforeYear} from '../billingDays';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {useLinesStep} from '../lines/useLinesStep';
import {toDecimalHours} from './hoursText';
import {TimeBasedItem} from './TimeBasedItem';

const tooLow = 'The minimum invoice amount should be $1.00.';

const DayBox = ({day}: {day?: string | null}) => (
  <View style={styles.day}>
    <RuvoIcon name="calendar" size={20} color={RuvoColor.GREY400} />
    <Text style={stepStyles.note}>{withCommaBeforeYear(day)}</Text>
  </View>
);

/** The lines of an hourly invoice: the hours that are billed for each team member. */
export function EditTimeBasedInvoice() {
  const {draft, changeBillItem, validateMiscellaneousBillItems} = useCreateInvoice();
  const {selectedInvoice, miscellaneousBillItems: lines} = draft;
  const {stepProps, showBanner} = useLinesStep(() => (validateMiscellaneousBillItems(false).total >= 1 ? '' : tooLow));

  function adjust(index: number, hours: string) {
    const Total = Number(lines[index].Rate) * toDecimalHours(hours);
    if (Total < 1) return showBanner(tooLow);
    showBanner('');
    changeBillItem(index, (line) => ({...line, FormattedTotalTrackedHour: hours, Quantity: hours, Total}));
  }

  return (
    <InvoiceStep {...stepProps}>
      <View style={stepStyles.group}>
        <Text style={stepStyles.heading}>Billing Period:</Text>
        <View style={stepStyles.row}>
          <DayBox day={selectedInvoice.FromDate} />
          <DayBox day={selectedInvoice.ToDate} />
        </View>
      </View>
      {lines.map((line, index) => (
        <TimeBasedItem key={index} line={line} onAdjust={(hours) => adjust(index, hours)} />
      ))}
    </InvoiceStep>
  );
}

const styles = StyleSheet.create({
  day: {
    ...stepStyles.row,
    flex: 1,
    gap: 6,
    height: 44,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: RuvoColor.GREY100,
  },
});
