import {useState} from 'react';
import {StyleSheet, Text, View, type LayoutChangeEvent} from 'react-native';
import {formatTaskCount} from './formatTaskCount';
import type {TeamMemberTime} from '@/api/records/invoices';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TimeBasedInvoiceTaskDetails} from './TimeBasedInvoiceTaskDetails';

type MemberTasks = Pick<TeamMemberTime, 'TeamMemberName' | 'TaskCount' | 'TaskWiseTimeTrackedInfo'>;

interface Props {
  description?: string | null;
  /** On an hourly line the text to show: "12:05". */
  Quantity?: number | string | null;
  Rate?: number | string | null;
  Amount?: number | string | null;
  isTimeBased?: boolean;
  /** Adds a link to the team member's tasks. */
  timeBasedData?: MemberTasks;
}

/** One line of an invoice: an item, a milestone, a recurring payment or a team member's hours. */
export function GetWorkItem({description, Quantity, Rate, Amount, isTimeBased, timeBasedData}: Props) {
  // When one pair has to wrap, both do, so that labels and values stay aligned.
  const [isStacked, setStacked] = useState(false);
  const stackWhenWrapped = ({nativeEvent}: LayoutChangeEvent) => nativeEvent.layout.height > 30 && setStacked(true);
  const pair = (label: string, value: Props['Quantity']) => (
    <View style={[styles.pair, isStacked && styles.stacked]} onLayout={stackWhenWrapped}>
      <Text style={styles.label}>{label}</Text>
      <Text style={TextStyle.REGULAR_MEDIUM}>{value}</Text>
    </View>
  );

  return (
    <View style={styles.card} testID={TestIDType.View + 'WorkItem'}>
      <Text style={TextStyle.REGULAR_LARGE}>
        {description}
        {timeBasedData && ' '}
        {timeBasedData && <TasksLink {...timeBasedData} />}
      </Text>
      <View style={styles.figures}>
        {isTimeBased ? pair('Hours: ', Quantity) : pair('Quantity: ', (Number(Quantity) || 0).toFixed(2))}
        {pair(isTimeBased ? 'Hourly Rate: ' : 'Rate: ', currency(Rate ?? 0))}
        <Text style={styles.amount}>{currency(Amount ?? 0)}</Text>
      </View>
    </View>
  );
}

function TasksLink({TeamMemberName, TaskCount, TaskWiseTimeTrackedInfo: tasks}: MemberTasks) {
  const sheet = useBottomSheet();
  function open() {
    if (!tasks?.length) return;
    sheet.open({
      height: Math.min(200 + 44 * tasks.length, 500),
      content: <TimeBasedInvoiceTaskDetails title={`Tasks for ${TeamMemberName ?? ''}`} data={tasks} />,
    });
  }
  return (
    <Text role="button" style={styles.link} onPress={open} testID={TestIDType.Action + 'Tasks'}>
      {`(${formatTaskCount(TaskCount)})`}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, gap: 8, padding: 12},
  link: {color: RuvoColor.PRIMARY},
  figures: {flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 8},
  pair: {flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap'},
  stacked: {flexDirection: 'column', flexWrap: 'nowrap', flexShrink: 0},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  amount: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 0, minWidth: 64, textAlign: 'right'},
});
