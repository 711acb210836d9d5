import {ScrollView, StyleSheet, Text, View} from 'react-native';
import type {TrackedTask} from '@/api/records/invoices';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {currency} from '@/foundation/helpers/money';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {getFormattedTrackedHour} from './getFormattedTrackedHour';

/** The sheet with what one team member's hours went into. */
export const TimeBasedInvoiceTaskDetails = ({title, data}: {title: string; data: TrackedTask[]}) => (
  <SheetFrame title={title}>
    <ScrollView contentContainerStyle={styles.list}>
      {data.map(({TaskTitle, TrackedHour, RatePerHour}, index) => (
        <View key={index} style={styles.task}>
          <View style={CommonStyles.flex}>
            <Text numberOfLines={1} style={TextStyle.REGULAR_LARGE}>
              {TaskTitle}
            </Text>
            <Text style={styles.hours}>
              {getFormattedTrackedHour(TrackedHour)} hrs at {currency(RatePerHour)} /hr
            </Text>
          </View>
          <Text style={TextStyle.BOLD_LARGE}>{currency(RatePerHour * TrackedHour)}</Text>
        </View>
      ))}
    </ScrollView>
  </SheetFrame>
);

const styles = StyleSheet.create({
  list: {gap: 16, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16},
  task: {flexDirection: 'row', alignItems: 'center', gap: 12},
  hours: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
