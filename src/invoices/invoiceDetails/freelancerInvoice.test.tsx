import {screen} from '@testing-library/react-native';
import {Alert} from 'react-native';
import {selectCashAccountBalance} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {invoiceRecord, paid} from '@/testing/invoices';
import {press, pressTwice, settle, showScreen, type} from '@/testing/showScreen';

const details = 'GET Payment/invoices/7/GetInvoiceDetails';

describe('a refund', () => {
  const refund = 'PUT invoice/7/issueinvoicerefund/150/';
  const routes = (balance: number) => ({
    [details]: [
      ok(invoiceRecord({...paid, IsRefundAvailable: true})),
      ok(invoiceRecord({...paid, Refunded: true, RefundAmount: 150})),
    ],
    'GET invoice/7/getinvoicerefunddetails': ok({
      MaxAvailableAmount: 150,
      MaxAmountFromCashAccount: 146.34,
      projectFeeAmount: 3.66,
    }),
    'GET payments/getcashaccountbalance': ok({Data: {CashAccountBalance: balance}}),
  });

  async function openSheet() {
    await showScreen('InvoiceDetails', {invoiceId: 7});
    await press('Issue Refund');
  }
  async function enter(amount: string) {
    await type('Amount in dollars', amount);
    await press('Issue Refund');
  }

  test('may be anything up to the balance; a refusal keeps the amount for another try', async () => {
    fakeServer({...routes(1), [refund]: [refused('Your balance is on hold'), ok()]});
    await openSheet();
    await enter('.');
    expect(screen.getByText('Amount must be greater than 0.')).toBeVisible();
    await enter('150.01');
    expect(screen.getByText("Amount can't be more than $150.00.")).toBeVisible();
    await enter('150');
    await press('Confirm Refund');
    expect(screen.getByText('Your balance is on hold')).toBeVisible();
    expect(screen.getByText('$150.00')).toBeVisible();
    await press('Confirm Refund');
    expect(screen.getByText('Refund Issued!')).toBeVisible();
  });

  test.each([
    {answer: ok(), message: 'Refund Issued!', balance: 2},
    {answer: lost, message: /^No answer/, balance: 3},
    {answer: refused('Timeout', 500), message: 'Timeout', balance: 4},
    {answer: refused('Down', 503), message: 'Site under maintenance', balance: 5},
  ])('is sent once, and after $message the invoice and the balance are read again', async (expected) => {
    const {requests} = fakeServer({...routes(expected.balance), [refund]: expected.answer});
    await openSheet();
    await enter('150');
    await pressTwice(screen.getByText('Confirm Refund'));
    await settle();
    expect(screen.getByTestId('TextSnackBar')).toHaveTextContent(expected.message);
    expect(screen.queryByText('Confirm Refund')).toBeNull();
    expect(screen.getByTestId('ViewInvoiceAmount')).toHaveTextContent(/Refunded \$150\.00/);
    expect(selectCashAccountBalance(store.getState())).toBe(expected.balance);

    await settle(() => jest.advanceTimersByTimeAsync(61_000));
    expect(requests.filter(({route}) => route === refund)).toHaveLength(1);
  });
});

test('refused feedback keeps verdict and comment, which is sent as a JSON text', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const {requests} = fakeServer({
    [details]: [ok(invoiceRecord(paid)), ok(invoiceRecord({...paid, FeedbackGiven: -1}))],
    'POST feedback/LeaveFeedback/7/false/': [refused('Please try later'), ok()],
  });
  await showScreen('InvoiceDetails', {invoiceId: 7});
  await press('Leave Feedback');
  await press('I am not Satisfied');
  await type('Please describe your experience of working with Tomás', 'Paid "soon"');
  await press('Submit');
  expect(alert).toHaveBeenCalledWith('Please try later');

  await press('Submit');
  expect(requests.at(-2)?.text).toBe('"Paid \\"soon\\""');
  expect(screen.getByTestId('TextSnackBar')).toHaveTextContent(/forwarded to our staff/);
  expect(screen.getByText('Feedback given')).toBeVisible();
});
