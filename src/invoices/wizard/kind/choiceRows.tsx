/*
 * Draws milestones and tasks as radio cards. Both rows turn their record into a title and a list
 * of short facts for `ChoiceCard`, and pass selection and press handling through unchanged; a
 * milestone adds a progress bar.
 */
import type {PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {JobMilestone, WorkRoomTask} from '@/api/records/createInvoice';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {getFormattedDate} from '@/foundation/helpers/dates';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {stepStyles} from '../frame/stepStyles';

interface Choice {
  isSelected: boolean;
  disabled: boolean;
  onPress: () => void;
}

type CardProps = PropsWithChildren<Choice & {title: string | null; facts: (string | null | undefined)[]}>;

/**
 * `button` holds what is left, `disabled` and `onPress`, for the `Pressable`. Empty facts are
 * dropped before joining, so a missing due date leaves no stray bullet.
 */
const ChoiceCard = ({title, facts, isSelected, children, ...button}: CardProps) => (
  <Pressable {...button} role="radio" aria-checked={isSelected} style={[styles.card, isSelected && styles.selected]}>
    <ChoiceMark kind="radio" isSelected={isSelected} />
    <View style={stepStyles.texts}>
      <Text numberOfLines={2} style={TextStyle.MEDIUM_MEDIUM}>
        {title}
      </Text>
      <Text style={stepStyles.note}>{facts.filter(Boolean).join(' • ')}</Text>
      {children}
    </View>
  </Pressable>
);

/**
 * A segment is filled only when its full ten percent is reached: 45 fills four, 9 none and 100 all
 * ten. The label gives the exact figure.
 */
const MilestoneProgress = ({progress}: {progress: number}) => (
  <View role="img" aria-label={`${progress}% complete`} style={styles.progress}>
    {Array.from({length: 10}, (_, i) => (
      <View key={i} style={[styles.segment, (i + 1) * 10 <= progress && styles.filled]} />
    ))}
  </View>
);

export const MilestoneRow = ({item, ...choice}: Choice & {item: JobMilestone}) => (
  <ChoiceCard
    {...choice}
    title={item.MilestoneName}
    facts={[item.FormattedAmount, item.DueDate && `Due on ${item.DueDate}`]}
  >
    <MilestoneProgress progress={item.CompletionPercentage ?? 0} />
  </ChoiceCard>
);

/** "03/05/2024 12:00:00 AM" is "05 Mar". */
function formatDueDate(dueDate: string) {
  // The time is cut off and the date is built from local parts, with months counted from 0, so the
  // day can't shift with the time zone.
  const [month, day, year] = dueDate.split(' ')[0].split('/').map(Number);
  return getFormattedDate(new Date(year, month - 1, day), 'DD MMM');
}

/**
 * Status and invoice count are present for every task; a missing count reads as 0.
 */
export const TaskRow = ({item, ...choice}: Choice & {item: WorkRoomTask}) => (
  <ChoiceCard
    {...choice}
    title={item.Title}
    facts={[
      item.DueDate && `Due on ${formatDueDate(item.DueDate)}`,
      item.TaskStatus ? 'Complete' : 'Incomplete',
      `${item.TotalInvoiceCount ?? 0} Invoices`,
    ]}
  />
);

const styles = StyleSheet.create({
  card: {...stepStyles.card, flexDirection: 'row'},
  selected: {borderColor: RuvoColor.PRIMARY},
  progress: {flexDirection: 'row', gap: 2, marginTop: 6},
  segment: {flex: 1, height: 6, borderRadius: 1, backgroundColor: RuvoColor.GREY200},
  filled: {backgroundColor: RuvoColor.TILE_GREEN},
});
