import {useEffect, useState} from 'react';
import {FreelancersService} from '@/api/FreelancersService';
import {usePagedList} from '@/api/hooks/usePagedList';
import {canceled, hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {sentCount} from '@/api/http/sentCount';
import type {FreelancerSearchRow, Place, Tag} from '@/api/records/freelancers';
import {isSameId} from '@/foundation/helpers/ids';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {setCategoryCounts} from '@/foundation/tables/categories';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {redirectedCategory} from '@/widgets/filters/searchPath';
import {useSkillSearch} from '@/widgets/filters/useSkillSearch';
import {changeTag, hasTag} from '../favorites/tagRules';
import {
  getDefaultFilter,
  getSearchEvent,
  getSearchPath,
  hasFilters,
  TalentTab,
  type SearchFilter,
} from './searchFilter';

/** The server sends no total: a page with fewer rows is the last. */
const PAGE_SIZE = 20;

const tagsOf = (row: FreelancerSearchRow) => row.objMyRuvo?.Tags ?? [];
const withTags = (row: FreelancerSearchRow, Tags: Tag[]) => ({...row, objMyRuvo: {...row.objMyRuvo, Tags}});

export function useFindFreelancers() {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const [filter, setFilter] = useState(getDefaultFilter);
  const [topLocations, setTopLocations] = useState<Place[]>([]);
  const isFavorites = filter.activeTabIndex === TalentTab.Favorites;

  const search = useSkillSearch({
    eventTag: 'FindTalent',
    onSearch: (searchText) => searchText !== filter.searchText && applyFilter({searchText}),
  });

  function applyFilter(change: Partial<SearchFilter>) {
    // A category replaces the search text.
    setFilter((now) => ({...now, ...change, ...(change.categoryFilters && {searchText: ''})}));
    if (change.categoryFilters) search.clear();
    else search.dismiss();
  }

  function chooseTab(tab: TalentTab) {
    if (tab === filter.activeTabIndex) return;
    setFilter(getDefaultFilter(tab));
    search.clear();
    // The route's `isFavorite` can switch the tab under an open sheet.
    sheet.close();
  }

  useEffect(() => {
    if (isFavorites) dispatch({type: workflowActions.GET_FREELANCER_TAGS, forceCallApi: true});
    FirebaseAnalytics.logTrackEvent(isFavorites ? 'HireMyFavorites' : 'SearchForServices');
  }, [isFavorites, dispatch]);

  async function fetchPage(page: number, cancelToken: CancelToken) {
    if (filter.searchText || hasFilters(filter)) FirebaseAnalytics.logEvent('search', getSearchEvent(filter));
    const answer = unwrap(
      await FreelancersService.getFreelancers(getSearchPath(filter, page), isFavorites, cancelToken),
    );
    if (cancelToken.aborted) return canceled();
    const categoryFilters = redirectedCategory(answer, filter);
    if (categoryFilters) {
      applyFilter({categoryFilters});
      return canceled();
    }
    if (hasFailed(answer)) return answer;

    const {Results, PageData} = answer.data;
    setTopLocations(PageData?.TopLocations ?? []);
    setCategoryCounts(PageData?.CategoryCounts ?? []);
    const items = Results ?? [];
    return {items, hasMore: sentCount(items) === PAGE_SIZE};
  }

  const {items, hasMore, listProps, changeItems, restart} = usePagedList<FreelancerSearchRow>(fetchPage, {
    keyOf: (row) => row.RuvoId,
    deps: [filter],
  });

  useAppEvent('RefreshFavoriteFL', 'FindFreelancers', () => isFavorites && restart());

  useAppEvent('UpdateFLAssignedTags', 'FindFreelancers', ({RuvoId, TagIds}) =>
    changeItems((rows) => rows.map((row) => (isSameId(row.RuvoId, RuvoId) ? withTags(row, TagIds) : row))),
  );

  useAppEvent('UpdateFLTags', 'FindFreelancers', ({id, text, previousText}) => {
    changeItems((rows) =>
      rows.map((row) => (hasTag(tagsOf(row), id) ? withTags(row, changeTag(tagsOf(row), id, text)) : row)),
    );
    // The search filters by tag name, so a renamed or deleted tag has to be updated in it.
    if (!filter.tagsFilters.includes(previousText)) return;
    applyFilter({tagsFilters: filter.tagsFilters.flatMap((name) => (name === previousText ? (text ?? []) : name))});
  });

  return {filter, isFavorites, topLocations, search, freelancers: items, hasMore, listProps, applyFilter, chooseTab};
}
