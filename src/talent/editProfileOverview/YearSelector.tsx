import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {modalContainerStyle} from '@/foundation/overlays/ModalLayer';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const PAGE_SIZE = 24;

interface Props {
  minYear: number;
  maxYear: number;
  /** Empty: nothing is marked, and the current year's page shows. */
  initialYear: number | string;
  onSelectYear: (year: number) => void;
}

function firstYearOfPage({minYear, maxYear, initialYear}: Props) {
  const year = Number(initialYear) || new Date().getFullYear();
  return year < minYear || year > maxYear ? minYear : year - ((year - minYear) % PAGE_SIZE);
}

/** Modal content: a grid of years, a page at a time. */
export function YearSelector(props: Props) {
  const {minYear, maxYear, initialYear, onSelectYear} = props;
  const window = useWindowDimensions();
  const [first, setFirst] = useState(() => firstYearOfPage(props));
  const [marked, setMarked] = useState(Number(initialYear));
  const last = Math.min(first + PAGE_SIZE - 1, maxYear);
  const years = Array.from({length: last - first + 1}, (_, index) => first + index);
  const columns = Math.trunc((window.width - 52) / 80);
  const height = Math.min(window.height - 80, 85 + 50 * Math.round(PAGE_SIZE / columns));

  function select(year: number) {
    setMarked(year);
    onSelectYear(year);
  }

  return (
    <View style={[styles.panel, {height}]}>
      <View style={styles.header}>
        <Arrow
          icon="chevron-left"
          label="Earlier years"
          disabled={first <= minYear}
          onPress={() => setFirst(first - PAGE_SIZE)}
        />
        <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
          {first} - {last}
        </Text>
        <Arrow
          icon="chevron-right"
          label="Later years"
          disabled={last >= maxYear}
          onPress={() => setFirst(first + PAGE_SIZE)}
        />
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.grid}>
        {years.map((year) => (
          // Rounded down, or a row's cells could add up to more than its width.
          <View key={year} style={[styles.cell, {width: `${Math.floor(1000 / columns) / 10}%`}]}>
            <Pressable
              role="radio"
              aria-checked={year === marked}
              onPress={() => select(year)}
              style={[styles.year, year === marked && styles.marked]}
              testID={`${TestIDType.Action}Year${year}`}
            >
              <Text style={year === marked ? styles.markedText : TextStyle.REGULAR_LARGE}>{year}</Text>
            </Pressable>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

interface ArrowProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

const Arrow = ({icon, label, disabled, onPress}: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={styles.arrow}
    testID={TestIDType.Action + icon}
  >
    <RuvoIcon name={icon} size={24} color={disabled ? RuvoColor.GREY300 : RuvoColor.PRIMARY} />
  </Pressable>
);

const styles = StyleSheet.create({
  panel: {...modalContainerStyle, flexShrink: 1, marginHorizontal: 10, padding: 11},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 56},
  arrow: {padding: 10},
  grid: {flexDirection: 'row', flexWrap: 'wrap'},
  cell: {padding: 5},
  year: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: RuvoColor.GREYF6,
  },
  marked: {backgroundColor: RuvoColor.PRIMARY},
  markedText: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.WHITE},
});
