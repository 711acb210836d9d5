/*
 * Drives the category sheet against a fake server and checks the choice handed to `onApply` or the
 * rows on screen. `server` gives the endpoints a delay, a failure or a null payload, `showSheet`
 * renders the component, and `press` taps texts in order while it moves the clock past the
 * replies. The server has to be set up before a category is pressed, because that tap starts a
 * request.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {fakeServer, lost, ok} from '@/testing/fakeServer';
import {CategoryFilter} from './CategoryFilter';
import {anyCategory, type CategoryChoice} from './searchFilters';

const wholeDesign = {Id: 200, Key: 'All Design', Value: 'design-art', Count: 9};
const graphics = {Id: 201, Key: 'Graphic Design', Value: 'graphic-design', Count: 5};
/**
 * Shares its `Id` with `graphics`, so at the skill level this row is highlighted until a skill is
 * chosen.
 */
const wholeGraphics = {...graphics, Key: 'All Graphic Design'};
const logos = {Id: 2011, Key: 'Logo Design', Value: 'logo-design', Count: 3};
const contracts = {Id: 1501, Key: 'Contracts', Value: 'contracts', Count: 2};

const rows = (...Data: object[]) => ok({Data});
const later = (ms: number, reply: ReturnType<typeof ok>) => () =>
  new Promise<typeof reply>((done) => setTimeout(done, ms, reply));

/**
 * 200 answers slowly and 1500 quickly, so that an answer for 200 can arrive after the user has
 * moved on to 1500.
 */
const server = () =>
  fakeServer({
    'GET search/jobs/subcategorycount/200': later(500, rows(wholeDesign, graphics)),
    'GET search/jobs/subcategorycount/1500': later(100, rows(contracts)),
    'GET search/jobs/subcategorycount/1400': lost,
    'GET search/jobs/subcategorycount/1900': ok(null),
    'GET search/jobs/subsubcategorycount/200/201': rows(wholeGraphics, logos),
  });

const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms));
async function press(...texts: string[]) {
  for (const text of texts) {
    await fireEvent.press(text === 'Back' ? screen.getByTestId('ActionCatHeaderBack') : screen.getByText(text));
    // The rows of "Design & Art" take 500 ms, so 150 ms would not be enough for the next text to
    // appear.
    await wait(text === 'Design & Art' ? 600 : 150);
  }
}
const showSheet = async (categoryFilters = anyCategory()) => {
  const onApply = jest.fn<void, [CategoryChoice]>();
  await render(<CategoryFilter categoryFilters={categoryFilters} onApply={onApply} />);
  return onApply;
};

// `objectContaining` compares just the keys listed in a row. Each row ends with "Apply Filters",
// so the choice is checked after `finishChoice`.
test.each([
  ['a category whose first row stands for all of it', ['Design & Art'], {level: 0, isSelected: true}],
  ['a sub-category', ['Design & Art', 'Graphic Design'], {subCategory: graphics, level: 2, isSelected: true}],
  ['a skill', ['Design & Art', 'Graphic Design', 'Logo Design'], {subSubCategory: logos, level: 2}],
  ['a category again', ['Design & Art', 'Graphic Design', 'Back', 'Back'], {subCategory: undefined, level: 0}],
  ['any category', ['Design & Art', 'Back', 'Any Category'], {level: 0, isSelected: false}],
  ['a category whose rows do not come', ['Business & Finance'], {subCategories: [], level: 0, isSelected: true}],
  ['a category whose answer is `null`', ['Other'], {subCategories: [], level: 0, isSelected: true}],
])('applies %s', async (_, presses, choice) => {
  server();
  const onApply = await showSheet();
  await press(...presses, 'Apply Filters');
  expect(onApply).toHaveBeenCalledWith(expect.objectContaining(choice));
});

test('a late response for a category that the user has left is ignored', async () => {
  server();
  await showSheet();
  await fireEvent.press(screen.getByText('Design & Art'));
  await wait();
  await press('Back');
  expect(screen.queryByTestId('ViewLoader')).toBeNull();
  await fireEvent.press(screen.getByText('Legal'));
  // 200 ms have passed when "Legal" is pressed. Its answer comes at 300 ms and the abandoned one
  // at 500 ms, so this wait covers both.
  await wait(1000);
  expect(screen.getByText('Contracts')).toBeVisible();
  expect(screen.queryByText('Graphic Design')).toBeNull();
});

test('reopens at the level where it was left', async () => {
  server();
  const onApply = await showSheet();
  await press('Design & Art', 'Graphic Design', 'Logo Design', 'Apply Filters');
  await screen.unmount();
  // The first sheet is unmounted, so the level and the rows can come from the applied choice
  // alone.
  await showSheet(onApply.mock.calls[0][0]);
  expect(screen.getByTestId('TextCatHeaderTitle')).toHaveTextContent('Graphic Design');
  expect(screen.getByText('Logo Design')).toBeVisible();
});
