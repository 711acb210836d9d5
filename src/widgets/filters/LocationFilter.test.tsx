/*
 * Renders the location sheet against a fake server and checks which places are listed, ticked and
 * applied. `later` delays an answer on the fake clock, and `type` enters a text and waits until
 * its search has started. `showSheet` returns `applied`, which presses the apply button and reads
 * the keys that were handed over.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {fakeServer, lost, ok} from '@/testing/fakeServer';
import {LocationFilter} from './LocationFilter';

/**
 * The array index becomes the `Id`, so Lisbon has 0 and London 3.
 */
const [lisbon, oslo, rome, london] = ['Lisbon', 'Oslo', 'Rome', 'London'].map((Key, Id) => ({Id, Key, Value: Key}));
const later =
  (ms: number, ...Data: object[]) =>
  () =>
    new Promise<ReturnType<typeof ok>>((done) => setTimeout(done, ms, ok({Data})));

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
async function type(text: string) {
  await fireEvent.changeText(screen.getByTestId('InputSearch'), text);
  await wait(300);
}

async function showSheet(...locations: object[]) {
  const setFilters = jest.fn();
  await render(<LocationFilter locations={locations as never} eventTag="Places" setFilters={setFilters} />);
  const applied = async () => {
    await fireEvent.press(screen.getByText('Apply Filters'));
    // Reads the last call, so that a test can apply more than once.
    return setFilters.mock.lastCall[0].locationFilters.locations.map(({Key}: typeof rome) => Key);
  };
  return {applied};
}

test('a place found by search is ticked, comes to the top and empties the search', async () => {
  fakeServer({'GET search/services/locations?query=Ro': later(0, rome)});
  const {applied} = await showSheet({...lisbon, isChecked: true}, oslo);
  await type('Ro');
  expect(screen.queryByText('Lisbon')).toBeNull();
  await fireEvent.press(screen.getByText('Rome'));
  await wait(200);
  expect(screen.getByTestId('InputSearch')).toHaveDisplayValue('');
  expect(screen.getByText('Oslo')).toBeVisible();
  // Rome was not in the list and was put in front of it; Lisbon kept its tick during the search.
  expect(await applied()).toEqual(['Rome', 'Lisbon']);
});

test("only the latest search's response is shown, and none after the search was cleared", async () => {
  fakeServer({
    'GET search/services/locations?query=Lo': later(1000, london),
    'GET search/services/locations?query=Rom': later(10, rome),
  });
  await showSheet(lisbon);
  await type('Lo');
  await type('Rom');
  // Long enough for both answers. The one for "Lo" takes 1000 ms and comes after the one for
  // "Rom", so it would win if answers were shown as they arrive.
  await wait(2000);
  expect(screen.getByText('Rome')).toBeVisible();
  expect(screen.queryByText('London')).toBeNull();

  await type('Lo');
  // The answer to "Lo" is due at most 1300 ms after typing. The text changes at 1150 ms and the
  // check follows at 1350 ms, so an answer that was not discarded would be visible.
  await wait(850);
  await fireEvent.changeText(screen.getByTestId('InputSearch'), 'Lond');
  await wait(200);
  expect(screen.queryByText('London')).toBeNull();

  await type('Lo');
  await fireEvent.press(screen.getByTestId('ActionSearch'));
  await wait(2000);
  expect(screen.getByText('Lisbon')).toBeVisible();
  expect(screen.queryByText('London')).toBeNull();
});

test('the submit key retries a failed search', async () => {
  // The first request for "Os" fails and the second succeeds, so Oslo can appear only if
  // submitting the unchanged text sends it again.
  fakeServer({
    'GET search/services/locations?query=Ro': later(0, rome),
    'GET search/services/locations?query=Os': [lost, later(0, oslo)],
  });
  await showSheet(lisbon);
  await type('Ro');
  await type('Os');
  await fireEvent(screen.getByTestId('InputSearch'), 'submitEditing');
  await wait(100);
  expect(screen.getByText('Oslo')).toBeVisible();
});

test('says when there is no such place, and keeps the list', async () => {
  fakeServer({'GET search/services/locations?query=Xyz': later(0)});
  await showSheet(lisbon);
  await type('Xyz');
  expect(screen.getByText('This location can not be found')).toBeVisible();
  // An empty answer shows the notice but does not replace the rows.
  expect(screen.getByText('Lisbon')).toBeVisible();
});

test('with three places ticked, a fourth is disabled until one is unticked', async () => {
  const ticked = [lisbon, oslo, rome].map((place) => ({...place, isChecked: true}));
  const {applied} = await showSheet(...ticked, london);
  // London's row is disabled at this point, so the press must leave the three ticks as they are.
  await fireEvent.press(screen.getByText('London'));
  expect(await applied()).toEqual(['Lisbon', 'Oslo', 'Rome']);
  await fireEvent.press(screen.getByText('Oslo'));
  await fireEvent.press(screen.getByText('London'));
  expect(await applied()).toEqual(['Lisbon', 'Rome', 'London']);
});
