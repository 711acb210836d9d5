/*
 * Fills the money part of a state whose accounts, jobs, rooms and invoices are already there.
 * Payment methods come first, because the bookings name the method that paid. Movements of cash
 * are then collected as dated functions and run from oldest to newest, since `book` derives each
 * row's id and balance from what has been booked before. Last come the Vaultra fundings that wait
 * for Marcus.
 */
import type {Account} from '../state/accounts';
import {day, hour} from '../state/clock';
import type {State} from '../state/state';
import {book, deposit, newReceipt, nextBookingId, roomsOf} from './money';
import type {Money, PayMethod} from './moneyRecords';
import {bookPayment, creditFreelancer, withHandlingFee, withoutJobFee} from './payments';
import {describeMethod} from './payMethods';

/**
 * Makes new arrays on each call, so that two states never push into the same lists.
 */
export const noMoney = (): Money => ({
  bookings: [],
  wireTransfers: [],
  payMethods: [],
  addedMethods: [],
  declines: [],
  autoFunds: [],
  payPalAgreements: [],
});

type Kind = Pick<PayMethod, 'type'> & Partial<PayMethod>;

function seedMethods(state: State, today: number) {
  const thisYear = new Date(today).getFullYear();
  const holder = ({firstName, lastName}: Account) => `${firstName} ${lastName}`;
  // Takes the card's own facts first and the account later, so the table below can list cards
  // before the account is known; holder and address come from that account.
  const card =
    (brand: 1 | 2 | 3, lastFour: string, status: PayMethod['status'] = 6, year = thisYear + 3) =>
    (account: Account): Kind => {
      const {street, city, stateId, countryId, postalCode, phone} = account;
      const billing = {name: holder(account), street, city, stateId, countryId, postalCode, phone};
      const details = {brand, lastFour, month: 8, year, company: '', currency: 'USD', isFailed: false};
      return {type: 1, status, attempts: status === 7 ? 2 : 0, card: {...details, ...billing}};
    };
  const bank =
    (name: string, routingNumber: string, lastFour: string, status: PayMethod['status'] = 6) =>
    (account: Account): Kind => ({
      type: 10,
      status,
      bank: {name, routingNumber, lastFour, holder: holder(account), isVirtual: account.countryId !== 1},
    });
  const payPal = ({email}: Account): Kind => ({type: 22, payPalAccount: email});
  const payoneer = (): Kind => ({type: 23});

  // The first of each account is its primary method. Priya has one in every state.
  const kinds: Record<string, ((account: Account) => Kind)[]> = {
    helena: [card(3, '4821'), bank('Lone Star Community Bank', '111900011', '7730'), card(2, '0593')],
    marcus: [card(2, '6617')],
    priya: [
      card(3, '1904'),
      card(1, '3008', 5),
      card(2, '2275', 4),
      card(3, '8146', 7),
      card(2, '5530', 10),
      card(3, '9012', 11),
      card(1, '7001', 6, thisYear - 1),
      bank('First Commonwealth Savings and Trust Company of New England', '011400071', '4419', 5),
      payPal,
      payoneer,
    ],
    tomas: [bank('Harbor Virtual Bank', '026070011', '2058'), payPal, card(3, '3350')],
    aiko: [payPal, card(3, '7264')],
    lena: [card(2, '1187')],
    jack: [card(3, '9436')],
  };
  for (const account of state.accounts)
    kinds[account.userName]?.forEach((kind, index) => {
      const added = today - (300 - index * 20) * day;
      const given = kind(account);
      // `given` is spread last, so a kind's own status and attempts replace the defaults of 6 and
      // 0.
      state.payMethods.push({
        id: 800_001 + state.payMethods.length,
        accountId: account.id,
        status: 6,
        isPrimary: !index,
        added,
        verified: added + 3 * day,
        attempts: 0,
        proof: {date: added, amounts: given.bank ? [0.12, 0.67] : [4.37], code: '482913'},
        ...given,
      });
    });
}

/** Each account opens with its balance, and whatever happened since came in and went out again. */
function seedBookings(state: State, today: number) {
  // Sorting keeps entries with equal dates in the order they were pushed, so an invoice's payment
  // still runs before the freelancer's credit.
  const events: [date: number, run: (date: number) => unknown][] = [];
  const paysWith = (accountId: number, amount: number) => {
    // Finds the account's first method, which `seedMethods` made the primary one.
    const method = state.payMethods.find((one) => one.accountId === accountId);
    return {...(method ? describeMethod(method) : {name: 'Check', lastFour: ''}), amount};
  };
  const move = (
    accountId: number,
    date: number,
    kind: 'withdrawal' | 'cancelled' | 'hold',
    amount: number,
    description: string,
  ) => events.push([date, () => book(state, accountId, {kind, amount, description, otherParty: 'Cash Account', date})]);

  for (const account of state.accounts.filter(({cash}) => cash)) {
    const amount = account.cash;
    // `book` adds to the current balance. Without this reset, an account with 500 would end up
    // with 1000 after its opening deposit.
    account.cash = 0;
    deposit(state, account.id, paysWith(account.id, amount), {date: account.joined});
  }

  for (const invoice of state.invoices) {
    const employer = state.accounts.find(({id}) => id === invoice.employerId)!;
    const amount = withHandlingFee(invoice, (invoice.paid ?? invoice.pending)?.amount ?? 0);
    const payment = {reason: 16 as const, items: {[invoice.id]: amount}};
    if (invoice.pending)
      state.wireTransfers.push({...payment, referenceId: `RV${invoice.id}`, accountId: employer.id, amount});
    if (!invoice.paid) continue;
    const {date} = invoice.paid;
    events.push([date, () => bookPayment(state, employer, payment, {method: paysWith(employer.id, amount)}, date)]);
    events.push([date, () => creditFreelancer(state, invoice)]);
    const earned = withoutJobFee(invoice, invoice.paid.amount);
    // The withdrawal follows a day after the payment but never later than `today`. It is negative
    // because it leaves the account.
    move(invoice.ruvoId, Math.min(date + day, today), 'withdrawal', -earned, 'Withdrawal');
  }

  // Helena's last month fills three pages, and has rows of every kind.
  const helena = 1001;
  for (const [index, job] of state.jobs
    .filter(({employerId}) => employerId === helena)
    .slice(0, 18)
    .entries())
    events.push([
      today - (30 + index * 34) * hour,
      (date) => {
        const method = paysWith(helena, 29.95);
        // The id is read when the event runs, just before the deposit takes it. With 40 rows
        // booked, the deposit becomes 600041 and the payment 600042, both in batch 600041, and the
        // balance ends where it was.
        const shared = {date, batchId: nextBookingId(state)};
        deposit(state, helena, method, shared);
        book(state, helena, {
          kind: 'payment',
          amount: -method.amount,
          description: `Advantage upgrade (${job.title})`,
          otherParty: 'Cash Account',
          reason: 120,
          receipt: newReceipt({items: {[job.id]: method.amount}, method}),
          ...shared,
        });
      },
    ]);
  move(helena, today - 12 * day, 'withdrawal', -400, 'Withdrawal');
  move(helena, today - 11 * day, 'cancelled', 400, 'Withdrawal cancelled');
  move(helena, today - 8 * day, 'hold', -150, 'On hold while a dispute is reviewed');
  move(helena, today - 6 * day, 'hold', 150, 'Hold released');

  for (const [date, run] of events.sort(([one], [other]) => one - other)) run(date);
}

export function seedMoney(state: State, today: number) {
  seedMethods(state, today);
  seedBookings(state, today);
  // Marcus sees these once he has removed his card.
  const marcus = state.accounts.find(({userName}) => userName === 'marcus')!;
  // Up to three rooms, with 320, 475.25 and 630.50, dated one, two and three days back.
  state.autoFunds = roomsOf(state, marcus)
    .slice(0, 3)
    .map(({jobId, ruvoId}, index) => ({jobId, ruvoId, amount: 320 + index * 155.25, date: today - (index + 1) * day}));
}
