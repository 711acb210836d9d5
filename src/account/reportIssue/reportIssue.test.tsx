import {screen} from '@testing-library/react-native';
import {hasUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {bodiesOf} from '@/testing/account';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {press, showScreen, type} from '@/testing/showScreen';

const report = 'POST accounts/reportanissue';
/** Exactly the minimum length. */
const Message = 'The button does not work.';

test('a report needs 25 characters without its blanks, and survives a refusal', async () => {
  const {requests} = fakeServer({[report]: [refused('Try later'), ok()]});
  await showScreen('ReportIssue');
  await press('Payment');
  await type('Specify the issue', `   ${Message.slice(1)}   `);
  expect(screen.getByText('Please enter a minimum of 25 characters')).toBeVisible();
  expect(screen.getByTestId('ActionReport')).toBeDisabled();

  await type('Specify the issue', ` ${Message} `);
  await press('Report');
  expect(screen.getByText('Try later')).toBeVisible();
  await press('Report');
  expect(bodiesOf(requests, report)[1]).toEqual({
    Phone: '',
    Message,
    IssueCategory: 7,
    DeviceInfo: expect.stringMatching(/^Build ID: /),
  });
  expect(screen.getByText('Issue Reported')).toBeVisible();
  expect(hasUnsavedWork()).toBe(false);
});
