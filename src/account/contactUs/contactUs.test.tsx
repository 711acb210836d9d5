import {fireEvent, screen} from '@testing-library/react-native';
import {navigate} from '@/foundation/platform/navigation';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

const known = {Name: 'Helena Brandt', Email: 'helena@mail.test', Phone: '202 555 0143'};
/** Exactly the minimum length. */
const question = 'How can I get to my page?';

beforeEach(async () => {
  fakeServer({});
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
});

test('what the user typed stays when the account arrives later, and is what the support team gets', async () => {
  const {requests} = fakeServer({'POST contactus/sendmessage': [refused('Try later'), ok(48213)]});
  await showScreen('IncorrectCode', {descriptionText: 'Locked', isAccountLocked: true});
  await press('Contact Support Team');
  await type('Name', 'Helena B.');
  await type('Phone', '');
  await settle(() => store.dispatch(setUserDetail(known as never)));
  await type('Message', ` ${question} `);
  await press('Send Message');
  expect(screen.getByText('Try later')).toBeVisible();
  expect(screen.getByDisplayValue('Helena B.')).toBeVisible();

  await press('Send Message');
  expect(requests[1].body).toEqual({...known, Name: 'Helena B.', Phone: '', Message: ` ${question} `});
  expect(screen.getByText('Your case number is : 48213')).toBeVisible();
  expect(screen.queryByText('Send us a Message')).toBeNull();
});

test('a message that nobody could answer is not sent', async () => {
  const {requests} = fakeServer({'POST contactus/sendmessage': ok(1)});
  await showScreen('ContactUs');
  await type('Message', ` ${question.slice(1)} `);
  await press('Send Message');
  for (const text of ['Please enter name', 'Please enter a valid email address.', 'Minimum 25 characters'])
    expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Please enter a valid phone number.')).toBeNull();

  await type('Name', 'Mia');
  await type('Email', 'mia@mail.test');
  await type('Message', question);
  await press('Send Message');
  expect(requests.map(({body}) => body)).toEqual([{Name: 'Mia', Email: 'mia@mail.test', Message: question}]);
});

test('a form that was left while it was sent closes no other screen', async () => {
  const reply = later();
  fakeServer({'POST contactus/sendmessage': reply.promise});
  await showScreen('LoginWithCred');
  await settle(() => store.dispatch(setUserDetail(known as never)));
  await settle(() => navigate('ContactUs'));
  await type('Message', question);
  await press('Send Message');
  await settle(() => fireEvent.press(screen.getByTestId('ActionHeaderCross')));
  await settle(() => reply.answer(ok(48213)));
  expect(screen.getByText('Your case number is : 48213')).toBeVisible();
  expect(screen.getByLabelText('Email or Username')).toBeVisible();
});
