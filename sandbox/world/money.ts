import {refuse} from '../frame/refuse';
import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import type {State} from '../state/state';
import type {Booking, Receipt} from './moneyRecords';

export const roundToCents = (amount: number) => Math.round(amount * 100) / 100;
export const total = (amounts: number[]) => roundToCents(amounts.reduce((all, amount) => all + amount, 0));

/** Credited on what is paid by bank account or wire transfer. */
export const cashbackPercent = 3;

export const cashAccountId = (account: Account) => 500_000 + account.id;

export const nextBookingId = (state: State) => 600_001 + state.bookings.length;

/** The id that the apps know as `BatchID`. */
export const batchOf = ({id, batchId = id}: Booking) => batchId;

/**
 * The one way in which a cash balance changes: moves it by `amount` and writes the history row. Many freelancers of
 * the seed have no account; nothing is booked for them.
 */
export function book(
  state: State,
  accountId: number,
  entry: Omit<Booking, 'id' | 'accountId' | 'balance' | 'date'> & {date?: number},
) {
  const account = state.accounts.find(({id}) => id === accountId);
  if (!account) return undefined;
  account.cash = total([account.cash, entry.amount]);
  const booking: Booking = {
    ...entry,
    id: nextBookingId(state),
    accountId,
    date: entry.date ?? now(state),
    balance: account.cash,
  };
  state.bookings.push(booking);
  return booking;
}

export const newReceipt = (given: Partial<Receipt>): Receipt => ({
  isExternal: false,
  items: {},
  handlingPercent: 0,
  vaultra: 0,
  cash: 0,
  cashback: 0,
  ...given,
});

/** Money from a card, a bank or a wire transfer arrives in the cash account, with a receipt of its own. */
export const deposit = (
  state: State,
  accountId: number,
  method: NonNullable<Receipt['method']>,
  shared: {date?: number; batchId?: number},
) =>
  book(state, accountId, {
    kind: 'deposit',
    amount: method.amount,
    description: 'Funds added to Cash Account',
    otherParty: `${method.name} ${method.lastFour}`.trim(),
    reason: 22,
    receipt: newReceipt({isExternal: true, method}),
    ...shared,
  });

export const roomsOf = (state: State, account: Account) =>
  state.rooms.filter(({jobId, ruvoId}) =>
    account.edition === 'freelancer'
      ? ruvoId === account.id
      : state.jobs.some(({id, employerId}) => id === jobId && employerId === account.id),
  );

/** What is set aside in all of the account's work rooms. */
export const vaultraOf = (state: State, account: Account) =>
  total([account.otherVaultra, ...roomsOf(state, account).map(({vaultra}) => vaultra)]);

/** For tests: puts the whole amount into the account's first work room, if it has one. */
export function setVaultra(state: State, account: Account, amount: number) {
  const rooms = roomsOf(state, account);
  rooms.forEach((room, index) => (room.vaultra = index ? 0 : amount));
  account.otherVaultra = rooms.length ? 0 : amount;
}

/** The apps show the text of a 412 to the user. */
export function refusePayment(reason: string): never {
  refuse(reason, 412);
}
