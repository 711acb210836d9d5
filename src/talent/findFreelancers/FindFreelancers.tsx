/*
 * Lets an employer search freelancers or browse their favourites, with filters above the list and
 * a floating sort button over it. `useFindFreelancers` holds the filter, the search box and the
 * pages, and the header, sort button and tabs all report back to it. Pressing a card opens the
 * profile in a bottom sheet, starting from the data already in the row. Another screen can ask for
 * the favourites through a route parameter, which is used once and then cleared.
 */
import {useNavigation, type NavigationProp, type ParamListBase} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import type {FreelancerSearchRow} from '@/api/records/freelancers';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {formatPlace} from '@/foundation/helpers/formatPlace';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/foundation/theme/theme';
import {NoResults} from '@/widgets/filters/NoResults';
import {SkillSuggestions} from '@/widgets/filters/SkillSuggestions';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {FreelancerProfileProvider} from '../profile/FreelancerProfileProvider';
import {FindTalentHeader} from './FindTalentHeader';
import {FreelancerCard} from './FreelancerCard';
import {FreelancerSkeleton} from './FreelancerSkeleton';
import {hasFilters, sortChoices, TalentTab} from './searchFilter';
import {useFindFreelancers} from './useFindFreelancers';

/** The employer's first tab: a search among all freelancers, or among their favourites. */
export function FindFreelancers({route: {params}}: ScreenProps<'Find Talent'>) {
  const {filter, isFavorites, search, freelancers, listProps, ...talent} = useFindFreelancers();
  // Shared with the list, which can hide the filter header. When it is hidden, the search header
  // draws the bottom border in its place.
  const [showHeader, setShowHeader] = useState(true);
  const hasRows = freelancers.length > 0;
  // A single result has nothing to sort. With two or more the button floats over the list, so 60
  // points of padding are added once no more pages remain, to keep the last card clear of it.
  const canSort = freelancers.length > 1;
  const openProfile = useProfileOpener(isFavorites, hasRows);
  // Reads the parameter with `?.` because the tab can be opened without any parameters.
  useFavoritesParam(params?.isFavorite, () => talent.chooseTab(TalentTab.Favorites));

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <RuvoSearchHeader {...search.headerProps} showPostJobButton bottomBorder={!showHeader} />
      <View style={CommonStyles.flex}>
        <RuvoFlatList
          {...listProps}
          header={
            <FindTalentHeader
              filters={filter}
              topLocations={talent.topLocations}
              showsChips={listProps.isLoading || hasRows || hasFilters(filter)}
              disabled={listProps.isLoading}
              onApplyFilter={talent.applyFilter}
              onTabPressed={talent.chooseTab}
            />
          }
          showHeader={showHeader}
          setShowHeader={setShowHeader}
          onScrollBeginDrag={search.dismiss}
          renderItem={({item, index}) => <FreelancerCard freelancer={item} index={index} onItemClicked={openProfile} />}
          skeleton={<FreelancerSkeleton />}
          skeletonCount={3}
          ListEmptyComponent={
            <NoResults
              title={
                isFavorites
                  ? "You haven't added\nany Freelancers in this list."
                  : 'No Freelancers to show for\nyour search criteria'
              }
            />
          }
          paddingBottom={canSort && !talent.hasMore ? 60 : 0}
        />
        {canSort && (
          <SortFloatingButton
            sortArray={sortChoices[filter.activeTabIndex]}
            selectedIndex={filter.sortIndex}
            bottomSheetHeight={isFavorites ? 300 : 450}
            onSelect={(sortIndex) => talent.applyFilter({sortIndex})}
          />
        )}
      </View>
      <SkillSuggestions {...search.suggestionProps} />
    </View>
  );
}

/** Returns a stable callback, so that opening the sheet does not render every card again. */
function useProfileOpener(isFavorites: boolean, hasRows: boolean) {
  const {open} = useBottomSheet();
  // Depends on whether there are rows, not on how many, so loading a further page does not restart
  // the timer. If the rows vanish or the screen unmounts within the second, the preparation is
  // cancelled.
  useEffect(() => {
    if (!hasRows) return;
    // Let the first cards and their photos appear first.
    const timer = setTimeout(FreelancerProfileProvider.prepare, 1000);
    return () => clearTimeout(timer);
  }, [hasRows]);

  // The callback changes only when `open` or `isFavorites` does, so the favourites flag passed to
  // the profile is never out of date.
  return useCallback(
    (row: FreelancerSearchRow) => {
      const {RuvoId, ScreenName, Thumbnail, MembershipType, Revenue12, AvgFeedback12} = row;
      // Copies just the fields that the sheet's card uses, with the place already formatted as one
      // text.
      const card = {
        RuvoId,
        ScreenName,
        Thumbnail,
        Location: formatPlace(row),
        MembershipType,
        Revenue12,
        AvgFeedback12,
      };
      open({content: <FreelancerProfileProvider Freelancer={card} FromFavorite={isFavorites} />});
    },
    [open, isFavorites],
  );
}

const FAVORITES_DELAY = 1000;

function useFavoritesParam(isFavorite: boolean | undefined, showFavorites: () => void) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // Kept in a ref because clearing the parameter makes the effect below run again. A cleanup
  // returned from that effect would then cancel the timer that it had just started.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The timer fires a second later, perhaps after further renders. The effect event calls the
  // newest `showFavorites` and keeps it out of the dependencies, where a new function on each
  // render would rerun the effect.
  const show = useEffectEvent(showFavorites);

  useEffect(() => {
    if (!isFavorite) return;
    // A tab keeps its parameters, so every later visit would jump to the favourites too.
    navigation.setParams({isFavorite: undefined});
    // A second request within the delay replaces the first, so the tab is chosen once, one second
    // after the latest request.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => show(), FAVORITES_DELAY);
  }, [isFavorite, navigation]);
  // A separate effect with no dependencies, so its cleanup runs on unmount and not when the
  // parameter is cleared.
  useEffect(() => () => clearTimeout(timer.current), []);
}
