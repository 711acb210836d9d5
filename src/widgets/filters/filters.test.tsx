/*
 * Tests the filter sheet alone, through the option objects it mutates, and then each chip together
 * with its sheet, through the callback the screen would get. The chip tests share one real store
 * and press visible texts in order, waiting after each press. They depend on jest's fake timers.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {act, type ReactNode} from 'react';
import {Provider} from 'react-redux';
import {setUpFreelancerTags} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {OverlayProvider} from '@/foundation/overlays/OverlayProvider';
import {SnackBarProvider} from '@/foundation/overlays/SnackBar';
import {FilterModal} from './FilterModal';
import type {DateRangeOption, FilterOption, MultipleOption, SingleOption} from './filterOptions';
import {LocationFilterButton} from './LocationFilterButton';
import {MoreFiltersButton} from './MoreFiltersButton';
import {anyCategory, type SearchFilters} from './searchFilters';
import {SortFloatingButton} from './SortFloatingButton';
import {StatsFilterButton} from './StatsFilterButton';
import {StatusFilterButton} from './StatusFilterButton';
import {TagsFilterButton} from './TagsFilterButton';

/**
 * Advances the fake clock inside `act`, so timers due within 300 ms, and the state updates they
 * cause, are done before the next step.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(300));
/**
 * Takes the last match, since the same text can be on the chip and in the sheet rendered after it.
 * A text that is not on screen makes `getAllByText` throw, which fails the test at that press.
 */
async function press(...texts: string[]) {
  for (const text of texts) {
    await fireEvent.press(screen.getAllByText(text).at(-1)!);
    await wait();
  }
}

describe("a filter sheet mutates its owner's options", () => {
  // No callback is passed: the tests keep their references to the options and read the choices
  // from them.
  const show = (...options: FilterOption[]) => render(<FilterModal filter={{title: 'Filter', options}} />);

  test('ticks in their order, and a single choice only when it was made', async () => {
    const status: MultipleOption = {type: 'multiple', options: ['Paid', 'Unpaid', 'Cancelled']};
    const type: SingleOption = {type: 'single', options: ['Any', 'Invoice']};
    await show(status, type, {type: 'single', hide: true, title: 'Hidden', options: ['Nothing']});
    expect(screen.queryByText('Nothing')).toBeNull();
    await press('Cancelled', 'Paid');
    // Row numbers in the order of the presses: "Cancelled" is row 2 and "Paid" row 0.
    expect(status.filterType).toEqual([2, 0]);
    await press('Cancelled');
    expect(status.filterType).toEqual([0]);
    // Showing the group must not write the default row into it; only a press does.
    expect(type.filterType).toBeUndefined();
    await press('Invoice');
    expect(type.filterType).toBe(1);
  });

  test('a date range cannot be reversed or reach into the future', async () => {
    // Months count from 0, so this is January 20, 2024. The afternoon hour matters: dates in the
    // range are at midnight, and today must still be selectable.
    jest.setSystemTime(new Date(2024, 0, 20, 15));
    const range: DateRangeOption = {type: 'daterange', toDate: new Date(2024, 0, 10)};
    await show(range);
    // The 11th is after the end date, so the press changes nothing and the calendar stays open for
    // the next one. The 10th is accepted, as both ends may be the same day.
    await press('From Date', '11');
    expect(range.fromDate).toBeUndefined();
    await press('10');
    expect(range.fromDate).toEqual(new Date(2024, 0, 10));

    // Both fields now show this date; the second match is the end date.
    await fireEvent.press(screen.getAllByText('Jan 10, 2024')[1]);
    // The 9th is before the start date and the 21st is after today, so neither is taken.
    await press('9', '21');
    expect(range.toDate).toEqual(new Date(2024, 0, 10));
    await press('20');
    expect(range.toDate).toEqual(new Date(2024, 0, 20));
    expect(screen.getByText('Jan 20, 2024')).toBeVisible();
    expect(screen.queryByTestId('ViewCalendar')).toBeNull();
  });
});

/**
 * The chips need all three: the store for the tags, the snack bar for the message about missing
 * tags, and the overlay for the sheets.
 */
const App = ({children}: {children: ReactNode}) => (
  <Provider store={store}>
    <SnackBarProvider>
      <OverlayProvider>{children}</OverlayProvider>
    </SnackBarProvider>
  </Provider>
);

test('the sort chip shows the order and reports the chosen one', async () => {
  const onSelect = jest.fn();
  const sortArray = [
    {Key: 'Recent Activity', Value: 0, Label: 'Recent'},
    {Key: 'Job Title - A to Z', Value: 2},
  ];
  // The chip shows the short "Recent" while the sheet lists the full keys, so the two presses
  // can't be mixed up.
  await render(<SortFloatingButton sortArray={sortArray} selectedIndex={0} onSelect={onSelect} />, {wrapper: App});
  await press('Recent', 'Job Title - A to Z');
  // Index 1 and value 2 differ, so swapped arguments would fail here.
  expect(onSelect).toHaveBeenCalledWith(1, 2);
  expect(screen.queryByText('Sort By')).toBeNull();
});

/**
 * The ids are the array positions, so Lisbon has id 0, which must not be treated as a missing id.
 */
const places = ['Lisbon', 'Oslo'].map((Key, Id) => ({Id, Key, Value: Key}));
const showOnly = [
  {Key: 'With Portfolio', Value: 'withportfolio'},
  {Key: 'With WhatsApp', Value: 'withwhatsapp'},
];
type Chip = {filters: SearchFilters; onApplyFilter: (change: Partial<SearchFilters>) => void};
/**
 * Functions rather than elements, so that each case can supply its own filters and mock.
 */
const chips = {
  stats: (chip: Chip) => <StatsFilterButton {...chip} />,
  quoteStats: (chip: Chip) => <StatsFilterButton {...chip} fromQuotes />,
  more: (chip: Chip) => <MoreFiltersButton {...chip} showOnlyFilters={showOnly} />,
  tags: (chip: Chip) => <TagsFilterButton {...chip} />,
  status: (chip: Chip) => <StatusFilterButton {...chip} />,
  location: (chip: Chip) => <LocationFilterButton {...chip} topLocations={places} />,
};
/**
 * Applied but not a top location, so it has to be added to the sheet's rows to survive "Apply
 * Filters".
 */
const rome = {Id: 9, Key: 'Rome', Value: 'rome'};

// The columns are the chip, the texts to press, the changes to the starting filters and the
// expected report. The cases also check what was applied before: "7+" stays when earnings are
// chosen, and "withwhatsapp" stays ahead of the newly ticked "withportfolio".
test.each<[keyof typeof chips, string[], Partial<SearchFilters>, Partial<SearchFilters>]>([
  ['stats', ['Stats', 'Above $100,000', 'Apply Filters'], {}, {statsFilters: {earnings: '100k+', emps: '7+'}}],
  [
    'quoteStats',
    ['Stats', 'Above $100,000', 'Apply Filters'],
    {},
    {statsFilters: {allTimeEarnings: '100k+', emps: '7+'}},
  ],
  ['stats', ['Stats', 'Clear'], {}, {statsFilters: {}}],
  ['more', ['More Filters', 'With Portfolio', 'Apply Filters'], {}, {moreFilters: ['withwhatsapp', 'withportfolio']}],
  ['tags', ['Tag', 'Fast', 'Apply Filters'], {tagsFilters: ['Gone', 'Design']}, {tagsFilters: ['Design', 'Fast']}],
  ['status', ['Status', 'Not Yet Hired', 'Apply Filters'], {}, {statusFilters: {index: 2, filter: 'nothired'}}],
  ['location', ['Location', 'Rome', 'Clear'], {}, {locationFilters: {locations: []}}],
  [
    'location',
    ['Location', 'Oslo', 'Apply Filters'],
    {},
    {locationFilters: {locations: [rome, places[1]].map((place) => ({...place, isChecked: true}))}},
  ],
])('the chip "%s" after %j', async (name, presses, changed, result) => {
  store.dispatch(setUpFreelancerTags(['Design', 'Fast'].map((Key, Value) => ({Key, Value}))));
  // `changed` comes last and replaces whole keys: the tags case swaps the empty list for its own.
  const filters: SearchFilters = {
    categoryFilters: anyCategory(),
    locationFilters: {locations: [rome]},
    statsFilters: {emps: '7+'},
    moreFilters: ['withwhatsapp'],
    tagsFilters: [],
    statusFilters: {index: 0},
    ...changed,
  };
  const onApplyFilter = jest.fn();
  await render(chips[name]({filters, onApplyFilter}), {wrapper: App});
  await press(...presses);
  // Comparing the whole call list also proves that there was exactly one call, carrying only this
  // chip's key.
  expect(onApplyFilter.mock.calls).toEqual([[result]]);
  expect(screen.queryByText('Apply Filters')).toBeNull();
});

test('without any tags the chip says so', async () => {
  // Overwrites the tags that earlier cases left in the shared store.
  store.dispatch(setUpFreelancerTags([]));
  const chip = {filters: {tagsFilters: []}, onApplyFilter: jest.fn()};
  await render(<TagsFilterButton {...chip} />, {wrapper: App});
  await press('Tag');
  expect(screen.getByText('None of the favorite freelancers are currently tagged')).toBeVisible();
});
