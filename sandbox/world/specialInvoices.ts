/*
 * Builds a fixed list of invoices in unusual states for the seed data. `makeSpecialInvoices` holds
 * the list, and its inner `bill` turns a short description into lines, a title and an id, then
 * appends the invoice. `member` and `makeTeam` supply the tracked time for the invoice that a
 * whole team shares. Ids follow from the order of the `bill` calls, and dates count back or
 * forward from `today`.
 */
import {pictureAddress} from '../state/accounts';
import {day} from '../state/clock';
import {sharedFile} from './freelancers';
import {hourlyLines, invoiceLine, newInvoice} from './invoiceRules';
import type {Invoice, TrackedTime} from './records';

const brochure = 49004;
const lamps = 49013;
const floorPlans = 49031;

/**
 * Adds up the hours in hundredths and divides at the end, so that fractions leave less rounding
 * noise in the total. Tomás has 500 + 250 + 325 + 130 = 1205 hundredths, which makes 12.05 hours.
 */
const member = (
  memberId: number,
  name: string,
  picture: string,
  rate: number,
  tasks: [title: string, weekday: number, hours: number][],
): TrackedTime => ({
  memberId,
  name,
  picture: pictureAddress(`people/${picture}.png`),
  rate,
  hours: tasks.reduce((sum, [, , hours]) => sum + hours * 100, 0) / 100,
  maxHoursPerWeek: 20,
  tasks: tasks.map(([title, weekday, hours]) => ({title, day: weekday, hours})),
});

const makeTeam = () => [
  member(2001, 'Tomás Rivera', 'tomas', 60, [
    ['Ground floor', 1, 5],
    ['Ground floor', 2, 2.5],
    ['First floor', 3, 3.25],
    ['Call with the builder', 4, 1.3],
  ]),
  member(7001, 'Inês Carvalho', 'person2', 40, [['Measurements on site', 1, 1.75]]),
  member(7002, 'Maximiliano Albuquerque de Vasconcelos', 'person4', 45.5, [
    ['Sections and elevations of the staircase, with all its landings', 2, 6],
    ['Attic', 5, 2],
  ]),
  member(7003, 'Rui Matos', 'person6', 32, [['Furniture symbols', 3, 4.5]]),
  member(7004, 'Bea Nunes', 'person8', 28, [['Proofs and prints', 5, 0.25]]),
];

/** Invoices from Tomás to Helena in the states that everyday business does not reach. Their ids begin at 700101. */
export function makeSpecialInvoices(today: number) {
  const invoices: Invoice[] = [];
  const ago = (days: number) => today - days * day;
  const paid = (daysAgo: number, amount: number) => ({date: ago(daysAgo), amount, isAutomatic: false});
  // A function, so that the two invoices under this order get separate objects with the same id
  // and number.
  const order = () => ({
    id: 710001,
    number: 'BI-2041',
    files: [sharedFile(96201, 'Order BI-2041.pdf', 'files/price-list.pdf', 20000)],
  });

  function bill(
    jobId: number,
    kind: Invoice['kind'],
    daysAgo: number,
    items: [text: string, quantity: number, rate: number][],
    special: Partial<Invoice>,
  ) {
    // The list's length gives the next id: the first call gets 700101, the third 700103. A call
    // inserted in between renumbers those after it.
    const id = 700101 + invoices.length;
    // A team takes the place of `items`, which may then be empty. Other lines are numbered from
    // the invoice's id: 7001010 and 7001011 for 700101.
    const lines = special.team ? hourlyLines(special.team) : items.map((item, i) => invoiceLine(id * 10 + i, ...item));
    // Needs at least one line, or this throws.
    const title = lines[0].ItemDescription;
    // `special` is spread last, so it overrides the values before it.
    invoices.push(
      newInvoice({id, jobId, ruvoId: 2001, employerId: 1001, kind, title, lines, sent: ago(daysAgo), ...special}),
    );
  }

  // 700101: a discount, a note, files and a purchase order.
  bill(
    brochure,
    0,
    3,
    [
      ['Photo retouching', 12, 18.5],
      ['Print-ready files for the trade fair', 1.5, 60],
    ],
    {
      discount: 20,
      note: 'I took $20 off for the late proofs. The retouched photos are attached.',
      files: [
        sharedFile(96202, 'Showroom brief.pdf', 'files/showroom-brief.pdf', 21800),
        sharedFile(96203, 'living-room.png', 'work/living-room.png', 9100),
      ],
      purchaseOrder: order(),
    },
  );
  // 700102: a team of five, under the same purchase order.
  bill(floorPlans, 2, 4, [], {team: makeTeam(), from: ago(10), autopay: today + 3 * day, purchaseOrder: order()});
  // 700103 was paid in part, and 700104 carries the rest forward.
  bill(lamps, 0, 12, [['Texts for ten more lamps', 10, 40]], {paid: paid(9, 150)});
  // The parent is a literal id, so it must stay in step with the order of the calls. Ten texts at
  // 40 make 400; with 150 paid, 250 is left.
  bill(lamps, 0, 9, [['Texts for ten more lamps', 10, 40]], {parentId: 700103, previouslyPaid: 150});
  // 700105 to 700107: auto-pay extended, missed, locked.
  bill(brochure, 4, 8, [['Brochure updates', 1, 300]], {autopay: today + 6 * day, hasExtended: true});
  bill(brochure, 4, 11, [['Brochure updates', 1, 300]], {autopay: ago(4), autopayMiss: 1});
  bill(brochure, 4, 7, [['Translation of the updates', 1, 120]], {autopay: today + day, isAutopayLocked: true});
  // 700108: a task.
  bill(lamps, 5, 5, [['Headlines for the lamp catalog', 30, 4]], {autopay: today + 4 * day});
  // 700109: released by arbitration.
  bill(floorPlans, 0, 19, [['Garden plan', 1, 600]], {paid: paid(16, 615), refunded: 205, arbitration: 8});
  // 700110 and 700111 were created by the employer, who deleted the second.
  bill(lamps, 0, 6, [['Bonus for the quick turnaround', 1, 75]], {createdBy: 'employer'});
  bill(lamps, 0, 13, [['Bonus', 1, 750]], {createdBy: 'employer', isDeleted: true});
  // 700112: rejected.
  bill(floorPlans, 0, 14, [['Travel to the site', 2, 45]], {isRejected: true});
  return invoices;
}
