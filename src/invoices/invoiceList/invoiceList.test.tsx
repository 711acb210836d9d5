import {fireEvent as user, screen} from '@testing-library/react-native';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigationRef} from '@/foundation/platform/navigation';
import {selectWorkRoomJobId, setWorkRoomJobId} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer} from '@/testing/fakeServer';
import {invoicePage, invoiceSummary, march} from '@/testing/invoices';
import {press, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const list = 'GET invoices/filter/?pageNumber=1&pageSize=20';
const archive = `${list}&invoiceStatus=archived`;
const paid = {Status: 1, PaidAmount: 100, DatePaid: march(8)};

const tap = (testID: string) => settle(() => user.press(screen.getByTestId(testID)));
const pull = () => settle(() => screen.getByTestId('ListRuvo').props.refreshControl.props.onRefresh());

beforeEach(() => settle(() => store.dispatch(setWorkRoomJobId(0))));

test('the filter is sent encoded, and a new tab clears it and restores the archive count', async () => {
  const {requests} = fakeServer({
    [list]: invoicePage(invoiceSummary(1)),
    [archive]: invoicePage(invoiceSummary(2, paid), invoiceSummary(3, paid)),
    'GET invoices/filter/': invoicePage(),
  });
  await showScreen('Payment');
  await tap('ActionInvoiceFilter');
  await user.changeText(screen.getByTestId('InputOption0'), ' R&D plan ');
  await press('Hourly Invoices');
  await press('Not Paid');
  await press('Apply Filters');
  expect(requests.at(-1)?.route).toBe(`${list}&invoiceType=hourly&invoiceStatus=not-paid&searchTerm=R%26D%20plan`);
  // Without the button there would be no way out of a filter that matches nothing.
  expect(screen.getByLabelText('Filter, 3')).toBeVisible();

  await press('Archive (2)');
  expect(requests.at(-1)?.route).toBe(archive);
  await tap('ActionInvoiceFilter');
  expect(screen.queryByText('Invoice Status')).toBeNull();
  await press('Task Invoices');
  await press('Apply Filters');
  expect(requests.at(-1)?.route).toBe(`${list}&invoiceType=task&invoiceStatus=archived`);
  expect(screen.getByText('Archive (0)')).toBeVisible();

  await press('All Invoices');
  expect(screen.getByText('Archive (2)')).toBeVisible();
  expect(screen.getByText('Invoice ID: 1')).toBeVisible();
});

test("a work room's job is the keyword on both tabs, until the filter is cleared", async () => {
  const {requests} = fakeServer({'GET invoices/filter/': invoicePage(invoiceSummary(1))});
  await settle(() => store.dispatch(setWorkRoomJobId(5123)));
  await showScreen('Payment');
  const sent = () => requests.splice(0).map(({route}) => route);
  expect(sent().sort()).toEqual([archive, `${list}&searchTerm=5123`]);

  await press('Archive (1)');
  expect(sent()).toEqual([`${archive}&searchTerm=5123`]);

  await tap('ActionInvoiceFilter');
  await press('Clear');
  expect(sent()).toEqual([archive]);
  expect(selectWorkRoomJobId(store.getState())).toBe(0);
});

test('only payable invoices can be selected, and one that was paid or withdrawn meanwhile leaves the selection', async () => {
  const [first, second, rejected] = [invoiceSummary(1), invoiceSummary(2), invoiceSummary(3, {DeletedBy: 1})];
  fakeServer({
    [list]: [
      invoicePage(first, second, rejected, invoiceSummary(4)),
      invoicePage({...first, ...paid}, second, rejected),
    ],
    [archive]: invoicePage(),
  });
  await showScreen('Payment');
  await tap('ActionInvoicesMore');
  await press('Pay Multiple Invoices');
  for (const id of [1, 2, 3, 4]) await press(`Invoice ID: ${id}`);
  expect(screen.getByText('3 Selected')).toBeVisible();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Payment');

  await pull();
  expect(screen.getByText('Paid Mar 08, 2024')).toBeVisible();
  expect(screen.getByText('1 Selected')).toBeVisible();

  await settle(() => fireEvent('InvoicePayment'));
  expect(screen.queryByText('Pay Selected Invoices')).toBeNull();
  expect(screen.getByTestId('TabPayments')).toBeVisible();
});

test('feedback marks its row; with nothing payable the menu offers no payment', async () => {
  fakeServer({[list]: invoicePage(invoiceSummary(1, paid), invoiceSummary(2, paid)), [archive]: invoicePage()});
  await showScreen('Payment');
  await settle(() => fireEvent('InvoiceFeedbackGiven', undefined, {invoiceId: 2, isPositive: false}));
  expect(screen.getAllByTestId(/^IconThumb/, {includeHiddenElements: true}).map(({props}) => props.testID)).toEqual([
    'IconThumbDown',
  ]);
  await tap('ActionInvoicesMore');
  expect(screen.getByText('View Cash Account')).toBeVisible();
  expect(screen.queryByText('Pay Multiple Invoices')).toBeNull();
});
