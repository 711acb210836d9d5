import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {FilterButton} from './FilterButton';
import {LocationFilter} from './LocationFilter';
import type {ChipProps, SearchLocation} from './searchFilters';

interface Props extends ChipProps<'locationFilters'> {
  /** The places with most results in the current search. */
  topLocations?: readonly SearchLocation[];
  /** Passed to the sheet's `Search`. */
  eventTag?: string;
}

export function LocationFilterButton({filters, disabled, topLocations = [], eventTag, onApplyFilter}: Props) {
  const sheet = useBottomSheet();
  const applied = filters.locationFilters.locations;

  function open() {
    const isApplied = ({Id}: SearchLocation) => applied.some((place) => place.Id === Id);
    // Include applied places that are not top locations, or the next "Apply Filters" would drop them.
    const others = applied.filter(({Id}) => !topLocations.some((place) => place.Id === Id));
    const locations = [...others, ...topLocations].map((place) => ({...place, isChecked: isApplied(place)}));
    sheet.open({
      avoidKeyboard: true,
      content: (
        <LocationFilter
          locations={locations}
          eventTag={eventTag}
          setFilters={(change) => {
            sheet.close(true);
            onApplyFilter(change);
          }}
        />
      ),
    });
  }

  return (
    <FilterButton
      title="Location"
      isSelected={applied.length > 0}
      badgeCount={applied.length}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'Location'}
    />
  );
}
