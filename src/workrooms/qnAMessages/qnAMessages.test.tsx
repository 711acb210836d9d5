import {fireEvent, screen} from '@testing-library/react-native';
import {registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {goBack} from '@/foundation/platform/navigation';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {pressTwice, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '2'},
}));

const board = (CanSendProjectMessage: boolean, QuestionBlockedReason: string | null, ...texts: string[]) =>
  ok({
    Data: {
      CanSendProjectMessage,
      QuestionBlockedReason,
      ProjectMessages: texts.map((Message, i) => ({SenderType: 'Freelancer', Message, DatePosted: i})),
    },
  });
const open = () => showScreen('QnAMessages', {JobId: 1, JobTitle: 'Logo', conversionType: 3});

test.each([
  {reply: board(true, null), shown: ['Ask a Question'], canAsk: true},
  {
    reply: board(false, '<a>Upgrade</a> your membership'),
    shown: ['Sorry, Q&A is unavailable', 'Upgrade your membership to ask a question', /^The ability to send questions/],
    canAsk: false,
  },
  {
    reply: board(true, '<b>GOOD NEWS!</b> You have access'),
    shown: [/^Good news! .* Q&A Guidelines moving forward/],
    canAsk: true,
  },
  {
    reply: board(true, 'Unfortunately, we had to remove it'),
    shown: [/^Unfortunately, .* Contact Us in case/],
    canAsk: true,
  },
  {
    reply: board(false, 'This seems to have happened', 'Why?'),
    shown: [/may be restricted/, 'Sorry, Q&A is unavailable'],
    canAsk: false,
  },
  {reply: board(false, '<p>The job is closed.</p>', 'Why?'), shown: ['Why?', 'The job is closed.'], canAsk: false},
])('a freelancer reads $shown', async ({reply, shown, canAsk}) => {
  fakeServer({'GET jobs/1/qna/all/': reply});
  await open();
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  expect(!!screen.queryByPlaceholderText('Type a question')).toBe(canAsk);
});

test('a refused question stays, goes out once at the next try, and the list of conversations hears of it', async () => {
  const update = jest.fn();
  registerEvent('UpdateMessageList', 'Test', update);
  const {requests} = fakeServer({
    'GET jobs/1/qna/all/': [board(true, ''), board(true, '', 'Which colour?')],
    'POST jobs/1/qna': [refused('Try later'), ok()],
  });
  await open();
  await fireEvent.changeText(screen.getByTestId('InputMessage'), 'Which colour?');
  await pressTwice(screen.getByLabelText('Send'));
  expect(screen.getByText('Try later')).toBeVisible();
  await pressTwice(screen.getByLabelText('Send'));
  expect(requests.flatMap(({body}) => body ?? [])).toEqual(Array(2).fill({message: '<p>Which colour?</p>'}));
  expect(screen.getByText('Which colour?')).toBeVisible();
  expect(screen.getByTestId('InputMessage')).toHaveDisplayValue('');

  await settle(goBack);
  expect(update).toHaveBeenCalledTimes(1);
  removeEvent('UpdateMessageList', 'Test');
});

test('a question whose answer was lost shows on the board before it can be sent again', async () => {
  const reload = later();
  fakeServer({'GET jobs/1/qna/all/': [board(true, ''), reload.promise], 'POST jobs/1/qna': lost});
  await open();
  await fireEvent.changeText(screen.getByTestId('InputMessage'), 'Which colour?');
  await pressTwice(screen.getByLabelText('Send'));
  expect(screen.getByLabelText('Send')).toBeDisabled();
  await settle(() => reload.answer(board(true, '', 'Which colour?')));
  expect(screen.getByText('Which colour?')).toBeVisible();
  expect(screen.getByLabelText('Send')).toBeEnabled();
});
