/*
 * Builds the work rooms and invoices of the seed from the accepted quotes. Rooms come first,
 * because the invoices look up their dates and people there. A few rooms with known job ids then
 * get hand-written contents and bills, and the older ones get three generated invoices each. All
 * invoices go through `bill`, which numbers them in the order of the calls, so moving a call
 * changes the ids after it.
 */
import {day} from '../state/clock';
import {makeRandom} from './random';
import {invoiceLine, newInvoice, soloTime} from './invoiceRules';
import type {Freelancer, Invoice, Job, Quote, WorkRoom} from './records';

/**
 * A function rather than a constant, so that each room gets counters of its own. With a shared
 * object, a new message in one room would show up in all of them.
 */
const noNews = () => ({employer: {messages: 0, tasks: 0, files: 0}, freelancer: {messages: 0, tasks: 0, files: 0}});

/** The work room that an accepted hire opens. */
export const openRoom = (quote: Quote, date: number): WorkRoom => ({
  jobId: quote.jobId,
  ruvoId: quote.ruvoId,
  quoteId: quote.id,
  opened: date,
  touched: date,
  vaultra: 0,
  requested: 0,
  milestones: quote.terms.milestones.map(({MilestoneName, Amount, DueDate}, index) => ({
    id: quote.id * 10 + index,
    name: MilestoneName,
    amount: Amount,
    due: Date.parse(`${DueDate.split(' ')[0]} UTC`),
    percentDone: 0,
  })),
  tasks: [],
  news: noNews(),
  isCompleted: false,
  isDisputed: false,
  archivedBy: [],
});

const texts = [
  'Great to work with, clear and on time.',
  'Quick answers, careful work.',
  'Exactly what we asked for, plus one good idea.',
  'A pleasure, again.',
  'We will be back with the next project.',
];

const answers = [
  'Clear wishes, quick answers, paid on the same day.',
  'Knows what they want and says thank you.',
  'A good brief and good coffee.',
  'Friendly, fair, and open to a better idea.',
];

/**
 * Every accepted quote needs its `accepted` date, and its job has to be in `jobs`, since
 * `employerOf` and the loop over older hires read the job without a check.
 */
export function makeBusiness(today: number, jobs: Job[], quotes: Quote[], freelancers: Freelancer[]) {
  const random = makeRandom(5);
  const rooms = quotes.filter(({status}) => status === 3).map((quote) => openRoom(quote, quote.accepted!));
  const invoices: Invoice[] = [];
  const employerOf = (id: number) => jobs.find((job) => job.id === id)!.employerId;

  function bill(
    jobId: number,
    ruvoId: number,
    kind: Invoice['kind'],
    title: string,
    lines: [text: string, quantity: number, rate: number][],
    daysAgo: number,
    special: Partial<Invoice> = {},
  ) {
    // The id comes from the number of invoices so far: the first is 700001, the next 700002. It
    // stays unique only as long as nothing is removed from the list in between.
    const id = 700001 + invoices.length;
    const sent = today - daysAgo * day;
    const items = lines.map(([text, quantity, rate], index) => invoiceLine(id * 10 + index, text, quantity, rate));
    invoices.push(
      newInvoice({id, jobId, ruvoId, employerId: employerOf(jobId), kind, title, lines: items, sent, ...special}),
    );
  }
  // `amount` is what the employer paid including the fee of 2.5 percent, so an invoice of 1800 is
  // paid with 1845. The caller works it out; nothing here compares it with the lines.
  const paid = (daysAgo: number, amount: number, isAutomatic = false): Partial<Invoice> => ({
    paid: {date: today - daysAgo * day, amount, isAutomatic},
  });
  // Without an answer, the `freelancer` key is left out altogether. Both sides get the same date.
  const praise = (daysAgo: number, comment: string, answer?: string): Partial<Invoice> => {
    const given = {isGood: true, date: today - daysAgo * day, status: 'published' as const};
    return {feedback: {employer: {...given, comment}, ...(answer && {freelancer: {...given, comment: answer}})}};
  };
  // Changes the room in place. Several freelancers may be hired for a job, so the limit of 3000
  // singles out the one with a low id. If there is no such room, Object.assign throws.
  const room = (jobId: number, changes: Partial<WorkRoom>) =>
    Object.assign(
      rooms.find((one) => one.jobId === jobId && one.ruvoId < 3000)!,
      changes,
    );

  room(50009, {
    vaultra: 1800,
    touched: today - 3 * 3_600_000,
    news: {employer: {messages: 2, tasks: 1, files: 2}, freelancer: {messages: 0, tasks: 1, files: 0}},
    tasks: [
      {id: 910001, title: 'Send the napkin', due: today - 30 * day, isDone: true},
      {id: 910002, title: 'Choose a paper for the cards', due: today + 3 * day, isDone: false},
      {id: 910003, title: 'List everything that carries the old logo', due: today + 9 * day, isDone: false},
    ],
  });
  room(50006, {vaultra: 2400, touched: today - 5 * 3_600_000, requested: 2400});
  room(50007, {touched: today - 3 * day});
  room(50107, {vaultra: 480, touched: today - 2 * day});

  bill(50009, 2001, 1, 'First draft', [['First draft', 1, 1800]], 24, {
    ...paid(21, 1845),
    ...praise(
      20,
      'Two directions, and we loved both. Clear, funny and early.',
      'A napkin, a dog and a clear yes. I wish every project began like this.',
    ),
  });
  bill(50009, 2001, 1, 'Logo and colors', [['Logo and colors', 1, 1800]], 2, {
    autopay: today + 5 * day,
    note: 'All files are in the room. Thank you, and greetings to the dog!',
  });
  bill(50006, 2003, 1, 'First draft', [['First draft', 1, 2400]], 45, {
    ...paid(40, 2460),
    ...praise(39, 'The site opens faster than our front door.'),
  });
  bill(50006, 2003, 1, 'Changes', [['Changes', 1, 2400]], 6, {pending: {date: today - day, amount: 2460}});
  // Counts down so that the oldest invoice gets the lowest id. The invoices are 124, 94, 64, 34
  // and 4 days old; the first four were paid four days after they were sent, and the last one
  // waits for its automatic payment in two days.
  for (let month = 4; month >= 0; month--)
    bill(
      50007,
      2006,
      4,
      'Monthly bookkeeping',
      [['Bookkeeping, up to 150 receipts', 1, 240]],
      month * 30 + 4,
      month ? paid(month * 30, 246, true) : {autopay: today + 2 * day},
    );
  bill(50107, 2002, 1, 'First four flowers', [['First four flowers', 1, 320]], 5, paid(3, 328));
  bill(
    50107,
    2002,
    0,
    'Extra: a thistle',
    [
      ['Thistle, two colors', 1, 80],
      ['Corrections to the gentian', 1.5, 55],
    ],
    1,
  );

  // Invoices of older hires, covering every state that an invoice can be in.
  const settled = rooms.filter(({jobId}) => jobId < 50000).flatMap((one) => [one, one, one]);
  settled.forEach((one, index) => {
    const job = jobs.find(({id}) => id === one.jobId)!;
    const freelancer = freelancers.find(({ruvoId}) => ruvoId === one.ruvoId)!;
    // The three invoices of a room lie six days apart: for a room opened 30 days ago they are 26,
    // 20 and 14 days old. A very new room gets an age of at least one day, so no invoice lies in
    // the future.
    const age = Math.max(1, Math.floor((today - one.opened) / day) - 4 - (index % 3) * 6);
    const amount = random.whole(4, 60) * 25;
    // Adds 2.5 percent and rounds to whole cents: 125 becomes 128.13.
    const total = Math.round(amount * 102.5) / 100;
    const specials: Partial<Invoice>[] = [
      paid(Math.max(0, age - 3), total),
      {...paid(Math.max(0, age - 2), total), refunded: 50},
      {isRejected: true},
      {isDisputed: true},
      {...paid(Math.max(0, age - 1), total), isPrivate: true, archivedBy: [job.employerId]},
      {createdBy: 'employer', ...paid(age, total)},
    ];
    // The first invoice of each room takes the next special case, and the other two are simply
    // paid. Index 3 gets the refund and index 6 the rejection, so six rooms are needed to show
    // every case.
    const special = index % 3 ? specials[0] : specials[(index / 3) % specials.length];
    const kind = random.oneOf([0, 1, 2, 5] as const);
    // The amount is a multiple of 25, so an hourly invoice always has whole hours: 400 is 16 hours
    // at 25. Feedback is only given on paid invoices.
    bill(
      one.jobId,
      one.ruvoId,
      kind,
      job.title,
      [kind === 2 ? ['Hours', amount / 25, 25] : [job.title, 1, amount]],
      age,
      {
        ...special,
        ...(kind === 2 && {team: [soloTime(freelancer, job.title, amount / 25, 25)]}),
        ...(special.paid &&
          random.happens(0.7) &&
          praise(Math.max(0, age - 4), random.oneOf(texts), random.oneOf(answers))),
      },
    );
    // All three invoices of a room share the same room object, so the last one, which is always
    // paid, decides whether it is completed and when it was last touched.
    if (special.paid) Object.assign(one, {isCompleted: random.happens(0.5), touched: special.paid.date});
    if (special.isDisputed) one.isDisputed = true;
    if (index % 12 === 1) one.archivedBy = [job.employerId, one.ruvoId];
  });
  return {rooms, invoices};
}
