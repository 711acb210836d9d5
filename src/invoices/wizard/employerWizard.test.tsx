import {screen} from '@testing-library/react-native';
import {currentStep, hiredJob, tap, writeLine} from '@/testing/createInvoice';
import {fakeServer, later, ok} from '@/testing/fakeServer';
import {press, showScreen} from '@/testing/showScreen';
import {miscellaneousStart} from './invoiceDraft';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

test.each([
  ['Yes, send an invoice for the next milestone.', 'POST invoice/milestone/3/withdata'],
  ['No, I am billing for additional work outside of the agreement.', 'POST invoice/createmiscinvoice'],
])('"%s" leads to paying the invoice of %s', async (answer, route) => {
  const {requests} = fakeServer({
    'GET invoice/getmilestoneidwithinamountrange/51/400/400/2001': ok(3),
    [route]: ok({InvoiceID: 8}),
    'GET payment/getencryptdata': later().promise,
  });
  await showScreen('CreateInvoice', {
    routeName: 'CreateTaskOrMiscellaneousInvoice',
    selectedJob: hiredJob({FreelancerID: 2001}),
    ...miscellaneousStart(2.9),
  });
  await writeLine('400');
  await press('Continue');
  expect(screen.queryByText('Discount')).toBeNull();
  await press('Continue');
  await press(answer);
  await tap('ActionAnswerMilestone');
  await press('Pay Invoice');
  expect(currentStep()).toBe('PayInvoicesScreen');
  expect(requests.at(-1)?.route).toContain('inputValue=8');
});
