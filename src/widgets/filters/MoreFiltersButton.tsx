/*
 * Renders a chip whose sheet holds one list of tick rows, and reports the ticked values as the new
 * `moreFilters`. The applied values seed the ticks at each opening, and the filters change only
 * through `onApplyFilter`, on apply or clear.
 */
import {TestIDType} from '@/foundation/theme/constants';
import {FilterButton} from './FilterButton';
import type {ChipProps} from './searchFilters';
import {tickList} from './tickList';
import {useFilterSheet} from './useFilterSheet';

interface Props extends ChipProps<'moreFilters'> {
  /** `Key` is the label, `Value` the filter value. */
  showOnlyFilters: readonly {Key: string; Value: string}[];
}

export function MoreFiltersButton({filters: {moreFilters}, disabled, onApplyFilter, showOnlyFilters}: Props) {
  const openFilter = useFilterSheet();
  function open() {
    const rows = showOnlyFilters.map(({Key, Value}) => ({text: Key, value: Value}));
    const {option, readTicked} = tickList(rows, moreFilters);
    openFilter({
      title: 'More Filters',
      height: 400,
      options: [option],
      // Read the ticks only here: the sheet records them by mutating `option` after `open` has
      // returned.
      onApply: () => onApplyFilter({moreFilters: readTicked()}),
      onClear: () => onApplyFilter({moreFilters: []}),
    });
  }
  return (
    <FilterButton
      title="More Filters"
      isSelected={moreFilters.length > 0}
      badgeCount={moreFilters.length}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'More'}
    />
  );
}
