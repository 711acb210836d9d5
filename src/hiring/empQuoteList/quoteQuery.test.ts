import {emptyQuery, isFiltered, toQueryString, type QuoteListQuery} from './quoteQuery';

interface Search extends Partial<QuoteListQuery> {
  isArchive?: boolean;
  sortIndex?: number;
}

test.each<[string, Search]>([
  ['', {}],
  ['QuoteType=Archived', {isArchive: true}],
  ['QuoteType=PremiumOnly,ShortListed,Archived', {quoteTypes: ['PremiumOnly', 'ShortListed'], isArchive: true}],
  ['sortType=4', {sortIndex: 2}],
  ['searchTerm=caf%C3%A9%20%26%20bar', {searchTerm: 'café & bar'}],
  [
    'searchTerm=logo&skillIds=7,3&locationIds=5&agreementType=Hourly&allTimeEarnings=25k+&emps=3+' +
      '&freelancerType=Invited,Contacted&verification=1&sortType=6',
    {
      searchTerm: 'logo',
      skills: [7, 3],
      locationFilters: {locations: [{Id: 5, Key: 'Oslo'}]},
      paymentTerms: ['Hourly'],
      statsFilters: {allTimeEarnings: '25k+', emps: '3+'},
      hiringStates: ['Invited', 'Contacted'],
      moreFilters: ['verification=1'],
      sortIndex: 4,
    },
  ],
])('the server is asked for "%s"', (text, {isArchive, sortIndex, ...changes}) => {
  const query = {...emptyQuery, ...changes};
  expect(toQueryString(query, isArchive, sortIndex)).toBe(text);
  expect(isFiltered(query)).toBe(Object.keys(changes).length > 0);
});
