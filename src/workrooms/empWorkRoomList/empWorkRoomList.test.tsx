import {fireEvent, screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {fakeServer, ok} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const route = (state: number, query = '') => `GET manage/workrooms/getworkroomslist/${state}/0/1/20${query}`;
const room = (ProjectId: number, FormattedVaultraBalance = '$0') => ({
  ProjectId,
  ProjectTitle: `Job ${ProjectId}`,
  FormattedVaultraBalance,
});
const rooms = (...Projects: (object | null)[]) => ok({Projects, TotalProjects: Projects.length});

test("after a visit a room's row is the answer's entry with its id, under the current filter", async () => {
  fakeServer({
    [route(2)]: rooms(),
    [route(0, '?onlyWithVaultra=true')]: rooms(room(7), room(8), room(7)),
    [route(0, '?onlyWithVaultra=true&searchText=7')]: rooms(room(77, '$1'), null, room(7, '$2'), room(7, '$4')),
    [route(0, '?onlyWithVaultra=true&searchText=8')]: rooms(room(88, '$3')),
  });
  await showScreen('Manage', {jobType: 2});
  for (const JobId of [7, 8]) await settle(() => fireAppEvent('ResetWorkRoomActivity', undefined, {JobId}));
  expect(screen.getByTestId('ViewWorkRoom0')).toHaveTextContent(/^Job 7Vaultra Balance: \$2/);
  expect(screen.getByTestId('ViewWorkRoom1')).toHaveTextContent(/^Job 8Vaultra Balance: \$0/);
  expect(screen.getByTestId('ViewWorkRoom2')).toHaveTextContent(/^Job 7Vaultra Balance: \$4/);
});

test('the archive counts the matches of a search, and all its rooms again after a press on a tab', async () => {
  fakeServer({
    [route(0)]: rooms(),
    [route(2)]: rooms(room(1), room(2)),
    [route(2, '?searchText=a%20%26%20b')]: rooms(room(1)),
  });
  await showScreen('Manage');
  await press('Archive (2)');
  await fireEvent.changeText(screen.getByTestId('InputSearch'), 'a & b');
  await settle(() => fireEvent(screen.getByTestId('InputSearch'), 'submitEditing'));
  expect(screen.getByText('Archive (1)')).toBeVisible();
  await press('WorkRooms');
  expect(screen.getByText('Archive (2)')).toBeVisible();
  expect(screen.getByTestId('InputSearch')).toHaveDisplayValue('');
});
