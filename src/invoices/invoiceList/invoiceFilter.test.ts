import {emptyGroups, InvoiceTab, readGroups} from './invoiceFilter';

test('an open-ended date range and a keyword of blanks each count, but send only what they hold', () => {
  const groups = emptyGroups();
  groups.keyword.text = '  ';
  groups.dates.toDate = new Date(2024, 2, 5);
  expect(readGroups(groups, InvoiceTab.All)).toEqual({
    query: {searchTerm: '', fromDate: '', toDate: 'Mar 05, 2024'},
    count: 2,
  });
});
