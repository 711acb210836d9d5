import {fireEvent, screen} from '@testing-library/react-native';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '2'},
}));

const route = (jobType: number, pageSize = 20) =>
  `GET freelancer/jobs/search?pageNumber=1&pageSize=${pageSize}&sortType=0&jobType=${jobType}`;
const jobs = (...titles: string[]) =>
  ok({JobsList: titles.map((Title) => ({ProjectID: 7, ResponseID: 70, Title})), TotalPages: 1});
const count = (TotalPages: number) => ok({JobsList: [], TotalPages});
const pressLabel = (label: string) => settle(() => fireEvent.press(screen.getByLabelText(label)));

test('an archived job leaves the list and raises the count; a refused one stays', async () => {
  fakeServer({
    [route(0)]: [jobs('Logo'), jobs()],
    [route(1, 1)]: count(2),
    'PUT freelancer/jobs/70/archive/true': [refused('Not now'), ok()],
  });
  await showScreen('Jobs');
  for (const shown of [
    ['Not now', 'Logo', 'Archive (2)'],
    ['Logo has been archived', 'Archive (3)', /^You do not have any active/],
  ]) {
    await pressLabel('Actions');
    await press('Archive');
    for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  }
});

test("the archive's count follows its filter, and outlasts a count that fails", async () => {
  fakeServer({
    [route(0)]: jobs(),
    [route(1)]: jobs('Logo'),
    [route(3)]: jobs('Menu'),
    [route(1, 1)]: [count(5), lost],
    [route(3, 1)]: count(1),
  });
  await showScreen('Jobs');
  await press('Archive (5)');
  expect(screen.getByText('Archive (5)')).toBeVisible();
  await pressLabel('Filter');
  await press('Archived Jobs with Vaultra Funds');
  await press('Apply Filters');
  expect(screen.getByText('Menu')).toBeVisible();
  expect(screen.getByText('Archive (1)')).toBeVisible();
  expect(screen.getByTestId('ViewFilterApplied')).toBeVisible();
  await press('WorkRooms');
  expect(screen.getByText('Archive (5)')).toBeVisible();
  expect(screen.queryByTestId('ViewFilterApplied')).toBeNull();
});
