import {useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useScrollToEndOnKeyboard} from '@/foundation/overlays/useScrollToEndOnKeyboard';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {getFormattedTrackedHour} from '../../lineItems/getFormattedTrackedHour';
import {stepStyles} from '../frame/stepStyles';
import type {InvoiceBillItem} from '../lines/billItems';
import {acceptTypedHours, exceedsAWeek, normalizeHours} from './hoursText';

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

const Fact = ({label, value}: {label: string; value?: string | number | null}) => (
  <View style={stepStyles.spread}>
    <Text style={stepStyles.note}>{label}</Text>
    <Text style={TextStyle.MEDIUM_MEDIUM}>{value}</Text>
  </View>
);

type Props = {timeTrackedInfo: InvoiceBillItem; adjustTrackedHours: (hours: string) => void};

/** The sheet with one team member's week, in which the billed hours are changed. */
export function TimeTrackedInfo({timeTrackedInfo: line, adjustTrackedHours}: Props) {
  const sheet = useBottomSheet();
  const scroll = useScrollToEndOnKeyboard();
  const [hours, setHours] = useState(line.Quantity);
  const [isTooLong, setTooLong] = useState(false);

  function changeHours(text: string) {
    const accepted = acceptTypedHours(text);
    if (accepted === undefined) return;
    setHours(accepted);
    setTooLong(false);
  }

  function adjust() {
    if (exceedsAWeek(hours)) return setTooLong(true);
    if (hours) adjustTrackedHours(normalizeHours(hours));
    sheet.close();
  }

  return (
    <SheetFrame
      title={`Hours Tracked by ${line.Description}`}
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={sheet.close} />
          <RuvoButton title="Adjust" onPress={adjust} testID={TestIDType.Action + 'Adjust'} />
        </>
      }
    >
      <ScrollView ref={scroll} contentContainerStyle={stepStyles.sheetBody} keyboardShouldPersistTaps="handled">
        <View style={stepStyles.group}>
          <Text style={stepStyles.heading}>Summary of Hours Worked</Text>
          <View style={styles.week}>
            {line.DayWiseTimeTrackedInfo?.map(({Day, TrackedHour}, index) => (
              <View key={index} style={[styles.day, Day !== 0 && styles.divided]}>
                <Text style={styles.weekday}>{weekdays[Day]}</Text>
                <Text style={TextStyle.MEDIUM_SMALL}>{getFormattedTrackedHour(TrackedHour)}</Text>
              </View>
            ))}
          </View>
        </View>
        <Fact label="Max Hours / Week" value={line.MaxHourPerWeek} />
        <Fact label="Hours Tracked" value={line.Quantity} />
        <View style={stepStyles.group}>
          <Text style={stepStyles.heading}>Adjust Hours</Text>
          <View style={stepStyles.row}>
            <RuvoTextInput
              aria-label="Adjust Hours"
              placeholder="00:00"
              maxLength={6}
              keyboardType="numbers-and-punctuation"
              value={hours}
              isError={isTooLong}
              onChangeText={changeHours}
              containerStyle={styles.field}
              testID={TestIDType.TextInput + 'Hours'}
            />
            <Text
              style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}
            >{`Hours worked at ${currency(line.Rate)}/hr`}</Text>
          </View>
          <Text style={stepStyles.note}>
            {"Adjusting the hours for which you're billing will not change the time tracked in the WorkRoom"}
          </Text>
        </View>
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  week: {flexDirection: 'row', paddingVertical: 10, borderRadius: 8, backgroundColor: RuvoColor.GREY_BACKGROUND},
  day: {flex: 1, alignItems: 'center', gap: 4},
  divided: {borderEndWidth: 1, borderEndColor: RuvoColor.GREY200},
  weekday: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  field: {width: 96},
});
