/*
 * Shows the two ends of a date range as buttons and opens a calendar below them for the end being
 * picked. The days belong to the parent: they come in through `option`, and a picked day goes out
 * through `onChange`. The component itself remembers which end is open and what day it was at
 * mount. The limits given to the calendar keep the two ends in order.
 */
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {date} from '@/foundation/helpers/dates';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CustomCalendar} from './CustomCalendar';
import type {DateRangeOption} from './filterOptions';

type End = 'fromDate' | 'toDate';

interface Props {
  option: Pick<DateRangeOption, End>;
  /**
   * Carries just the end that was picked, so the receiver has to merge it into the option.
   */
  onChange: (change: Partial<Record<End, Date>>) => void;
  /** Called when the calendar opens, so that the sheet can scroll to it. */
  onOpenCalendar?: () => void;
  /** Days after today can be chosen too. */
  allowsFuture?: boolean;
  /** An end that has no day yet gets a red border. */
  marksMissing?: boolean;
}

export function DateRangeFilter({
  option: {fromDate, toDate},
  onChange,
  onOpenCalendar,
  allowsFuture,
  marksMissing,
}: Props) {
  // Local midnight, computed once at mount so that the limit stays the same between renders.
  // `setHours` returns a timestamp, hence the outer `new Date`.
  const [today] = useState(() => new Date(new Date().setHours(0, 0, 0, 0)));
  const lastDay = allowsFuture ? null : today;
  // Undefined while the calendar is closed.
  const [picked, setPicked] = useState<End>();

  // A function rather than a component: a component type created in each render would make React
  // remount the button. A tap on the open end closes the calendar without a change.
  const button = (end: End, day: Date | null | undefined, emptyText: string) => {
    const isPicked = picked === end;
    const colour = isPicked ? RuvoColor.WHITE : RuvoColor.GREY400;
    return (
      <Pressable
        role="button"
        aria-expanded={isPicked}
        // Disabled while the other end of the range is being picked.
        disabled={!!picked && !isPicked}
        style={[styles.button, marksMissing && !day && styles.missing, isPicked && styles.picked]}
        onPress={() => setPicked(isPicked ? undefined : end)}
      >
        <RuvoIcon name="calendar" size={20} color={colour} />
        <Text style={[TextStyle.REGULAR_MEDIUM, {color: colour}]}>{day ? date(day, 'shortDate') : emptyText}</Text>
      </Pressable>
    );
  };

  // With 10 to 20 May chosen, the calendar for the start ends on 20 May and the one for the end
  // begins on 10 May. Without an end day, the start is limited by `lastDay`.
  return (
    <View style={styles.range}>
      <View style={styles.row}>
        {button('fromDate', fromDate, 'From Date')}
        <View style={styles.dash} />
        {button('toDate', toDate, 'To Date')}
      </View>
      {picked && (
        <View onLayout={onOpenCalendar}>
          <CustomCalendar
            minDate={picked === 'toDate' ? fromDate : null}
            maxDate={picked === 'fromDate' ? (toDate ?? lastDay) : lastDay}
            initialDate={picked === 'fromDate' ? fromDate : toDate}
            onDateSelection={({year, month, day}) => {
              // The calendar counts months from 1 and `Date` from 0, so 5 March arrives as month 3
              // and is built with 2.
              onChange({[picked]: new Date(year, month - 1, day)});
              setPicked(undefined);
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  range: {gap: 12, paddingVertical: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16},
  dash: {width: 8, height: 1, backgroundColor: RuvoColor.GREY400},
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 44,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: RuvoColor.GREY300,
    backgroundColor: RuvoColor.GREY100,
  },
  missing: {borderColor: RuvoColor.DARK_RED},
  picked: {borderColor: RuvoColor.PRIMARY, backgroundColor: RuvoColor.PRIMARY},
});
