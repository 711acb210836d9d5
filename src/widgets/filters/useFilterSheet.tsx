import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {FilterModal} from './FilterModal';
import type {FilterOption} from './filterOptions';

interface FilterSheet {
  title: string;
  options: FilterOption[];
  /** By default the sheet fills the window. */
  height?: number;
  onApply: () => void;
  onClear: () => void;
}

/** Opens a filter sheet that closes with either of its buttons. */
export function useFilterSheet() {
  const sheet = useBottomSheet();
  return ({title, options, height, onApply, onClear}: FilterSheet) => {
    const closeAnd = (then: () => void) => () => {
      sheet.close();
      then();
    };
    sheet.open({
      height,
      avoidKeyboard: true,
      content: (
        <FilterModal filter={{title, options}} onApplyFilter={closeAnd(onApply)} onClearFilter={closeAnd(onClear)} />
      ),
    });
  };
}
