/*
 * Offers the tags in the store as tick rows and reports the ticked names as `tagsFilters`. An
 * empty tag list gives a snack bar message in place of the sheet.
 */
import {useSelector} from 'react-redux';
import {selectFreelancerTags} from '@/shell/store/slices';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {FilterButton} from './FilterButton';
import type {ChipProps} from './searchFilters';
import {tickList} from './tickList';
import {useFilterSheet} from './useFilterSheet';

/** The tags that the employer has put on favourite freelancers. */
export function TagsFilterButton({filters: {tagsFilters}, disabled, onApplyFilter}: ChipProps<'tagsFilters'>) {
  const openFilter = useFilterSheet();
  const snackBar = useSnackBar();
  const tags = useSelector(selectFreelancerTags);

  function open() {
    // Only a list known to be empty stops here; an undefined one goes on and opens a sheet without
    // rows.
    if (tags?.length === 0) {
      snackBar.show({message: 'None of the favorite freelancers are currently tagged'});
      return;
    }
    const rows = (tags ?? []).map(({Key}) => ({text: Key, value: Key}));
    // An applied tag that is no longer in the store has no row, so applying drops it: "Gone" and
    // "Design" with "Fast" ticked become "Design" and "Fast".
    const {option, readTicked} = tickList(rows, tagsFilters);
    openFilter({
      title: 'Tags',
      height: 400,
      options: [option],
      onApply: () => onApplyFilter({tagsFilters: readTicked()}),
      onClear: () => onApplyFilter({tagsFilters: []}),
    });
  }
  return (
    <FilterButton
      title="Tag"
      isSelected={tagsFilters.length > 0}
      badgeCount={tagsFilters.length}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'Tags'}
    />
  );
}
