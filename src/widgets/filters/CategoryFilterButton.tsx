/*
 * Shows a chip that opens the category sheet with the current choice and, once a choice is
 * applied, reports it to `onApplyFilter` and closes the sheet.
 */
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CategoryFilter} from './CategoryFilter';
import {FilterButton} from './FilterButton';
import type {CategoryChoice, ChipProps} from './searchFilters';

export function CategoryFilterButton({filters, disabled, onApplyFilter}: ChipProps<'categoryFilters'>) {
  const sheet = useBottomSheet();
  const {categoryFilters} = filters;
  // "Clear" ends up here too, with the choice from `anyCategory()`.
  function apply(choice: CategoryChoice) {
    onApplyFilter({categoryFilters: choice});
    sheet.close();
  }
  return (
    <FilterButton
      title="Skill"
      isSelected={categoryFilters.isSelected}
      disabled={disabled}
      openBottomSheet={() => sheet.open({content: <CategoryFilter {...{categoryFilters}} onApply={apply} />})}
      testID={TestIDType.Action + 'Category'}
    />
  );
}
