import {fireEvent, screen} from '@testing-library/react-native';
import {fireEvent as fireAppEvent} from '@/foundation/platform/appEvents';
import {navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, later, ok} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '2'},
}));

const row = (JobId: number, UnviewedMessageCount: number, more = {}) => ({
  JobId,
  JobTitle: `Job ${JobId}`,
  SenderId: 5,
  SenderName: 'Helena',
  ConversationType: 2,
  IsMessageRead: !UnviewedMessageCount,
  UnviewedMessageCount,
  ...more,
});
const rows = (...Data: (object | null)[]) => ok({Data});
const inbox = (page: number) => `GET freelancer/jobs/messages/inboxsent/internal/${page}/20`;
const badges = () => screen.queryAllByTestId('TextNewCount').map(({props}) => props.children);
const markRead = (JobId: number) => settle(() => fireAppEvent('MarkConversationRead', undefined, {JobId, SenderId: 5}));
const scrollToEnd = () => settle(() => fireEvent(screen.getByTestId('ListRuvo'), 'endReached'));

test("a read mark clears its conversation, also one on the next page, but not the same job's board", async () => {
  const others = Array.from({length: 18}, (_, i) => row(100 + i, 0));
  const {requests} = fakeServer({
    [inbox(1)]: rows(row(1, 100, {ConversationType: 3}), row(1, 2, {SenderId: '5'}), ...others),
    [inbox(2)]: rows(row(2, 3), row(3, 4)),
  });
  await showScreen('Messages');
  expect(badges()).toEqual(['99+', 2]);
  await markRead(1);
  await markRead(2);
  await scrollToEnd();
  await scrollToEnd();
  expect(badges()).toEqual(['99+', 4]);
  expect(requests.filter(({route}) => route.includes('inboxsent'))).toHaveLength(2);
});

test('a page with a null is still a full one, and the next may bring the same job and sender for another company', async () => {
  const others = Array.from({length: 18}, (_, i) => row(100 + i, 0));
  fakeServer({
    [inbox(1)]: rows(row(1, 1, {CompanyID: 6}), null, ...others),
    [inbox(2)]: rows(row(1, 1, {CompanyID: 6}), row(1, 2, {CompanyID: 7})),
  });
  await showScreen('Messages');
  await scrollToEnd();
  expect(badges()).toEqual([1, 2]);
});

test('a message that arrives after its conversation was read is unread', async () => {
  fakeServer({[inbox(1)]: [rows(row(1, 0)), rows(row(1, 1))]});
  await showScreen('Messages');
  await markRead(1);
  await settle(() => fireAppEvent('UpdateMessageList'));
  expect(badges()).toEqual([1]);
});

test('a conversation that is read while the list reloads stays read', async () => {
  const answer = later();
  fakeServer({[inbox(1)]: [rows(row(1, 1)), answer.promise]});
  await showScreen('Messages');
  await settle(() => fireAppEvent('UpdateMessageList'));
  await markRead(1);
  await settle(() => answer.answer(rows(row(1, 1))));
  expect(badges()).toEqual([]);
});

test('a row lays out only the start of an endless message', async () => {
  fakeServer({[inbox(1)]: rows(row(1, 0, {MessageSnippet: 'aא'.repeat(50_000)}))});
  await showScreen('Messages');
  expect(screen.getByText(/^aא/).props.children.length).toBeLessThan(1000);
});

test('a search on the archive lists each matching message, and opens its thread as archived', async () => {
  const hit = (DatePosted: number, MessageSnippet: string) => row(1, 0, {CompanyID: 6, DatePosted, MessageSnippet});
  fakeServer({
    [inbox(1)]: rows(),
    'GET messages/getarchivedmessagesummary/1/20': ok({Data: null}),
    'GET messages/getsearchmessages/true/1/20?searchText=R%26D%20%231': rows(
      hit(1, 'About r&d #1'),
      hit(2, 'R&D #1 again'),
    ),
    'GET files/getgroupid': ok({Data: 1}),
    // The thread first has to learn the freelancer's own id.
    'GET accounts/freelancer/getfreelancerdetails/1001': ok({RuvoID: 9}),
    'GET employer/jobs/1/messages/freelancer/9/-1': ok({Data: {}}),
  });
  await showScreen('Messages');
  await press('Archive');
  expect(screen.getByText('You do not have any archived messages')).toBeVisible();
  await fireEvent.changeText(screen.getByTestId('InputSearch'), 'R&D #1');
  await settle(() => fireEvent(screen.getByTestId('InputSearch'), 'submitEditing'));
  expect(screen.getByText('About r&d #1')).toBeVisible();
  await press('R&D #1 again');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'MessageThread',
    params: {JobId: 1, SenderId: 6, isArchived: true},
  });
  expect(screen.getByText('Send a message to start this conversation')).toBeVisible();
});
