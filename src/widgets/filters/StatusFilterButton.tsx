/*
 * Renders a chip for a single choice out of a fixed table. The applied index preselects a row, and
 * applying reports the `filters` object stored at the chosen row, so index and search value stay
 * paired. There is no badge, as at most one status applies.
 */
import {TestIDType} from '@/foundation/theme/constants';
import {FilterButton} from './FilterButton';
import type {SingleOption} from './filterOptions';
import type {ChipProps, SearchFilters} from './searchFilters';
import {useFilterSheet} from './useFilterSheet';

/**
 * Each `index` must equal its entry's position, because it is used as a row number when the sheet
 * opens. Row 0 must stay the unfiltered choice, which clearing applies.
 */
const choices: {text: string; filters: SearchFilters['statusFilters']}[] = [
  {text: 'Any Status', filters: {index: 0}},
  {text: 'Previously Hired', filters: {index: 1, filter: 'hired'}},
  {text: 'Not Yet Hired', filters: {index: 2, filter: 'nothired'}},
];

export function StatusFilterButton({filters: {statusFilters}, disabled, onApplyFilter}: ChipProps<'statusFilters'>) {
  const openFilter = useFilterSheet();
  function open() {
    const option: SingleOption = {
      type: 'single',
      options: choices.map(({text}) => text),
      filterType: statusFilters.index,
    };
    openFilter({
      title: 'Filter by Status',
      height: 400,
      options: [option],
      onApply: () => onApplyFilter({statusFilters: choices[option.filterType ?? 0].filters}),
      onClear: () => onApplyFilter({statusFilters: choices[0].filters}),
    });
  }
  return (
    <FilterButton
      title="Status"
      isSelected={statusFilters.index > 0}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'Status'}
    />
  );
}
