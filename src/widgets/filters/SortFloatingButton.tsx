/*
 * Shows the current sort order on a chip and lets the user pick another from a sheet. The screen
 * owns the selected index; the chip lends the sheet a temporary option, reads the new index back
 * from it, reports it and closes the sheet. The chip's text changes only when the screen passes a
 * new `selectedIndex`.
 */
import {Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FilterModal} from './FilterModal';

export interface SortChoice<Value = number | string | null | undefined> {
  Key: string;
  /** What the screen sends to the server for this order. */
  Value?: Value;
  /** Short text for the chip. */
  Label?: string;
}

interface Props<Value> {
  sortArray: readonly SortChoice<Value>[];
  /**
   * A position in `sortArray`, not a `Value`.
   */
  selectedIndex: number;
  onSelect: (index: number, value?: Value) => void;
  bottomSheetHeight?: number;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** A floating chip that shows a list's sort order and opens a sheet to change it. */
export function SortFloatingButton<Value>({
  sortArray,
  selectedIndex,
  onSelect,
  bottomSheetHeight = 300,
  containerStyle,
  disabled,
}: Props<Value>) {
  const sheet = useBottomSheet();
  // Undefined for an empty list or an index outside it, hence the optional chaining where it is
  // read.
  const chosen = sortArray[selectedIndex];

  function choose() {
    // Built anew at each opening, so it starts from the current order. The sheet writes the
    // pressed row's index into `filterType`, and `apply` reads it from this same object; passing a
    // copy would report the old index. With index 0 selected, pressing the second row reports
    // index 1 and that row's `Value`.
    const choice = {type: 'single' as const, options: sortArray.map(({Key}) => Key), filterType: selectedIndex};
    function apply() {
      onSelect(choice.filterType, sortArray[choice.filterType].Value);
      sheet.close();
    }
    sheet.open({
      height: bottomSheetHeight,
      content: <FilterModal filter={{title: 'Sort By', options: [choice]}} showButtons={false} onApplyFilter={apply} />,
    });
  }

  return (
    <Pressable
      role="button"
      aria-label={`Sort by ${chosen?.Key ?? ''}`}
      disabled={disabled}
      style={({pressed}) => [styles.chip, pressed && {opacity: 0.6}, containerStyle]}
      onPress={choose}
      testID={TestIDType.Action + 'Sort'}
    >
      <RuvoIcon name="sortIcon" size={12} />
      <Text style={TextStyle.REGULAR_MEDIUM}>{chosen?.Label ?? chosen?.Key}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    bottom: 30,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: RuvoColor.WHITE,
    borderRadius: 30,
    backgroundColor: RuvoColor.PALE_BLUE,
  },
});
