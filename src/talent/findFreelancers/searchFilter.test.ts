import {categoryOfPath} from '@/foundation/tables/categories';
import {getDefaultFilter, getSearchEvent, getSearchPath, TalentTab, type SearchFilter} from './searchFilter';

const category = categoryOfPath('/c/design-art')!;
const level = (Value: string | null) => ({Id: 1, Key: '', Value, Count: 1});
const locationFilters = {
  locations: [
    {Id: 1, Key: 'Austin, Texas, United States', Value: 'austin'},
    {Id: 2, Key: 'Canada', Value: 'canada'},
  ],
};
const filter = (change: Partial<SearchFilter>) => ({...getDefaultFilter(), ...change});

test.each<[Partial<SearchFilter>, number, string]>([
  [{}, 1, '/d/freelancers/'],
  [
    {
      categoryFilters: {category, subCategory: level('logos')},
      locationFilters,
      statsFilters: {earnings: '25k+', trans: '10+'},
      moreFilters: ['withportfolio', 'withwhatsapp'],
      searchText: 'Art + Design / 3D',
      sortIndex: 1,
    },
    2,
    '/d/freelancers/c/design-art/sc/logos/austin/canada/earnings/25k+/trans/10+/show/withportfolio/show/withwhatsapp/skill/Art-%2B-Design-%252f-3D/pg/2/srt/earn/',
  ],
  [
    {
      activeTabIndex: TalentTab.Favorites,
      statusFilters: {index: 1, filter: 'hired'},
      tagsFilters: ['Web', 'Café 2'],
      sortIndex: 1,
    },
    1,
    '/d/freelancers/hiredstatus/hired/tags/Web/tags/Café 2/srt/d-add/',
  ],
])('search path %#', (change, page, path) => expect(getSearchPath(filter(change), page)).toBe(path));

test('the search event splits places from the country backwards, and skips levels under an open one', () => {
  const categoryFilters = {category, subCategory: level(null), subSubCategory: level('left-over')};
  expect(getSearchEvent(filter({categoryFilters, locationFilters}))).toEqual({
    search_term: null,
    searchMainCategory: 'design-art',
    searchSubCategory: null,
    searchSubSubCategory: null,
    searchCountry: 'United States,Canada',
    searchStateRegion: 'Texas,',
    searchCity: 'Austin,',
  });
});
