import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import type {TrackedTask} from '@/api/records/invoices';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {formatTaskCount} from '../../lineItems/formatTaskCount';
import {getFormattedTrackedHour} from '../../lineItems/getFormattedTrackedHour';
import {stepStyles} from '../frame/stepStyles';
import type {InvoiceBillItem} from '../lines/billItems';
import {TimeTrackedInfo} from './TimeTrackedInfo';

const EditTimeBasedInvoiceTaskDetails = ({title, data}: {title: string; data: TrackedTask[]}) => (
  <SheetFrame title={title}>
    <ScrollView contentContainerStyle={stepStyles.sheetBody}>
      {data.map(({TaskTitle, TrackedHour, RatePerHour}, index) => (
        <View key={index} style={stepStyles.spread}>
          <Text numberOfLines={1} style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>
            {TaskTitle}
          </Text>
          <Text
            style={stepStyles.note}
          >{`${getFormattedTrackedHour(TrackedHour)} hrs at ${currency(RatePerHour, 0)}`}</Text>
        </View>
      ))}
    </ScrollView>
  </SheetFrame>
);

/** One team member's card on an hourly invoice. */
export function TimeBasedItem({line, onAdjust}: {line: InvoiceBillItem; onAdjust: (hours: string) => void}) {
  const sheet = useBottomSheet();
  const {TaskCount, TaskWiseTimeTrackedInfo: tasks} = line;

  function showTasks() {
    if (!tasks?.length) return;
    sheet.open({
      height: Math.min(180 + 22 * tasks.length, 500),
      content: <EditTimeBasedInvoiceTaskDetails title={`Tasks for ${line.Description}`} data={tasks} />,
    });
  }

  const adjustHours = () =>
    sheet.open({
      height: 620,
      avoidKeyboard: true,
      content: <TimeTrackedInfo timeTrackedInfo={line} adjustTrackedHours={onAdjust} />,
    });

  return (
    <View style={stepStyles.card} testID={TestIDType.View + 'TimeBasedItem'}>
      <View style={stepStyles.row}>
        <Avatar address={line.TeamMemberScreenIcon} size={44} of="freelancer" />
        <Text style={[TextStyle.MEDIUM_MEDIUM, CommonStyles.flex]}>{line.Description}</Text>
        <Pressable role="button" onPress={showTasks} style={styles.tasks} testID={TestIDType.Action + 'Tasks'}>
          <Text style={styles.link}>{formatTaskCount(TaskCount)}</Text>
        </Pressable>
      </View>
      <Pressable
        role="button"
        hitSlop={12}
        onPress={adjustHours}
        style={stepStyles.spread}
        testID={TestIDType.Action + 'AdjustHours'}
      >
        <Text style={stepStyles.note}>Hours</Text>
        <Text style={stepStyles.note}>
          <Text style={styles.link}>{line.Quantity}</Text>
          {typeof line.MaxHourPerWeek === 'number' && ` (Max ${line.MaxHourPerWeek}/wk)`}
        </Text>
      </Pressable>
      <View style={stepStyles.spread}>
        <Text style={stepStyles.note}>Rate / Hour</Text>
        <Text style={TextStyle.REGULAR_MEDIUM}>{currency(line.Rate)}</Text>
      </View>
      <View style={stepStyles.spread}>
        <Text style={stepStyles.note}>Total</Text>
        <Text style={TextStyle.BOLD_LARGE}>{currency(line.Total)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tasks: {minHeight: 44, justifyContent: 'center'},
  link: {...TextStyle.MEDIUM_MEDIUM, ...stepStyles.link},
});
