import {fireEvent, screen} from '@testing-library/react-native';
import {fakeServer, ok} from '@/testing/fakeServer';
import {settle, showScreen} from '@/testing/showScreen';

const history = (page: number) => `GET payments/getcashaccounthistory/0/2024-2-5/2024-3-6/${page}/20`;
const entries = (...History: object[]) => ok({Data: {History, CashAccountID: 55, TotalBalance: 0, TotalItems: 4}});

test('the entries of one batch all show, also across pages; one that has moved to the next page shows once', async () => {
  const entry = {BatchID: 1, Date: 0, TransactionCategory: 1, Amount: 5};
  const payment = {...entry, Description: 'Entry: payment', TransactionCategory: 0, Amount: 10, Balance: 0};
  const deposit = {...entry, Description: 'Entry: deposit', Balance: 10};
  const release = {...entry, Description: 'Entry: release', Balance: 5};
  jest.setSystemTime(new Date(2024, 2, 5));
  fakeServer({[history(1)]: entries(payment, deposit), [history(2)]: entries(deposit, release)});
  await showScreen('CashAccountHistory');
  await settle(() => fireEvent(screen.getByTestId('ListCashAcc'), 'endReached'));
  const shown = screen.getAllByText(/^Entry/).map(({props}) => props.children);
  expect(shown).toEqual(['Entry: payment', 'Entry: deposit', 'Entry: release']);
});
