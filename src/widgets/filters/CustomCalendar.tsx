/*
 * Puts the month view of `react-native-calendars` into a card with the app's colours and takes its
 * limits as `Date` objects. `formatDay` turns these into the strings that the library expects, and
 * a tapped day goes back to the caller as the library reports it.
 */
import dayjs from 'dayjs';
import {StyleSheet, View} from 'react-native';
import type {CalendarProps} from 'react-native-calendars/src/calendar';
import {loadWhenNeeded} from '@/foundation/helpers/loadWhenNeeded';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/**
 * The `import type` above is erased, so the library's code is loaded by this dynamic import.
 */
const Calendar = loadWhenNeeded<CalendarProps>(
  async () => (await import('react-native-calendars/src/calendar')).default,
);

type Day = Date | null;

interface Props extends Omit<CalendarProps, 'minDate' | 'maxDate' | 'initialDate'> {
  /** The selectable range. */
  minDate?: Day;
  maxDate?: Day;
  /** The month to show first; no day is marked. */
  initialDate?: Day;
  /** `month` is 1-based. */
  onDateSelection?: (day: {year: number; month: number; day: number}) => void;
}

/**
 * Uses the local day, so local midnight on 5 March 2024 gives "2024-03-05". No day gives
 * `undefined`, which means no limit.
 */
const formatDay = (day?: Day) => (day ? dayjs(day).format('YYYY-MM-DD') : undefined);

/**
 * The caller can override `hideExtraDays`, but not the props set after the spread. Likewise
 * `theme` can replace the fonts and the margin, but not the colours that follow it.
 */
export function CustomCalendar({minDate, maxDate, initialDate, onDateSelection, theme, ...calendar}: Props) {
  const today = dayjs();
  // Compared by whole days, so a limit that falls on today still includes it. Today has a text
  // colour of its own and has to be greyed separately when it can't be chosen.
  const isTodayOutside = (!!minDate && today.isBefore(minDate, 'day')) || (!!maxDate && today.isAfter(maxDate, 'day'));
  return (
    <View style={styles.card} testID={TestIDType.View + 'Calendar'}>
      <Calendar
        hideExtraDays
        {...calendar}
        firstDay={3}
        minDate={formatDay(minDate)}
        maxDate={formatDay(maxDate)}
        initialDate={formatDay(initialDate)}
        onDayPress={onDateSelection}
        style={styles.calendar}
        theme={{
          textDayFontFamily: TextStyle.REGULAR_LARGE.fontFamily,
          textMonthFontFamily: TextStyle.MEDIUM_LARGE.fontFamily,
          textDayHeaderFontFamily: TextStyle.REGULAR_LARGE.fontFamily,
          // Small enough for six weeks to fit into the card.
          weekVerticalMargin: 5,
          ...theme,
          calendarBackground: RuvoColor.WHITE,
          dayTextColor: RuvoColor.BLACK,
          textDisabledColor: RuvoColor.GREY300,
          textSectionTitleColor: RuvoColor.GREY300,
          arrowColor: RuvoColor.PRIMARY,
          todayTextColor: isTodayOutside ? RuvoColor.GREY300 : RuvoColor.BLACK,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, width: '95%', height: 350, alignSelf: 'center', borderRadius: 13},
  calendar: {borderRadius: 13},
});
