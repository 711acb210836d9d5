/*
 * Ages the seeded world by changing it in place. `seedWorkRooms` puts generated messages in front
 * of one conversation, copies that conversation's files into the job's folder, and marks how rooms
 * of old jobs ended. The filler comes from `earlierMessages`, which cycles through `exchanges`.
 * The world must already hold the conversation, its invoice and the two old rooms that are looked
 * up.
 */
import {day, hour} from '../state/clock';
import {sharedFile} from './freelancers';
import type {Message, World} from './records';

/** Helena and Jack have written to each other about the books for months. */
const bookkeeping = {jobId: 50007, ruvoId: 2006};
const LONG_CONVERSATION = 500;

const exchanges = [
  ['There is a receipt from the lumber yard without a date. Do you remember the day?', 'It rained, so Tuesday.'],
  ['The bank statement and the books agree again.', 'They should talk more often.'],
  ['Is the new sander a tool or a toy? It decides the account.', 'A tool. Luis only looks happy with it.'],
  ['Two customers paid twice. I have drafted the refunds.', 'Please send them, with our thanks for the enthusiasm.'],
  ['Sales tax is due on the 20th. The amount is set aside.', 'Thank you. I would have remembered on the 21st.'],
  ['The van was filled up three times on Friday. Is that right?', 'We delivered a very long table to Houston.'],
  ['Could you photograph the receipts before they go through the wash?', 'I will put up a sign.'],
];

const statement = (week: number) =>
  sharedFile(96200 + week, `Week ${week} statement.pdf`, 'files/price-list.pdf', 20000);

/**
 * Messages lie six hours apart and end six hours before `until`. Even positions are the
 * freelancer's and odd ones the employer's, like the pairs in `exchanges`. 28 messages make a week
 * and two rounds of the seven pairs, so a statement lands on the remark about the bank statement:
 * position 2 carries week 1, position 30 week 2.
 */
function earlierMessages(count: number, until: number, invoiceId: number): Message[] {
  const messages = Array.from({length: count}, (_, i): Message => ({
    date: until - (count - i) * 6 * hour,
    from: i % 2 ? 'employer' : 'freelancer',
    html: `<p>${exchanges[(i >> 1) % exchanges.length][i % 2]}</p>`,
    files: i % 28 === 2 ? [statement((i + 26) / 28)] : [],
  }));
  // Only the text changes, so the finder needs an even position and the answer an odd one.
  messages[40].html = '<p>I found a receipt for a trombone. I have questions.</p>';
  messages[41].html = '<p>The trombone is a lamp now. It hangs in the showroom.</p>';
  Object.assign(messages[count - 1], {
    from: 'admin',
    html:
      `<p>A new invoice was created: <a onclick="viewInvoice(${invoiceId})">view the invoice</a>. ` +
      `If something is wrong with it, <a onclick="viewPage('/contact.aspx')">write to support</a>.</p>`,
  });
  return messages;
}

/** A conversation of 500 messages, more than a page of files in it and in a folder, and old rooms that ended badly. */
export function seedWorkRooms(world: World, today: number) {
  const isBookkeeping = (one: {jobId: number; ruvoId: number}) =>
    one.jobId === bookkeeping.jobId && one.ruvoId === bookkeeping.ruvoId;
  const {messages} = world.conversations.find(isBookkeeping)!;
  const invoice = world.invoices.findLast(isBookkeeping)!;
  // The arguments are worked out before anything is inserted, so the total comes to 500 and the
  // filler ends before the first existing message.
  messages.unshift(...earlierMessages(LONG_CONVERSATION - messages.length, messages[0].date, invoice.id));

  // Runs after the insertion, so that the new statements are filed too.
  messages
    .flatMap(({files}) => files)
    .forEach((file, i) =>
      world.folderFiles.push({id: 920101 + i, jobId: bookkeeping.jobId, ownerId: 0, added: today - 10 * day, file}),
    );

  const oldRooms = world.rooms.filter(({jobId}) => jobId < 50000);
  oldRooms.forEach((room, i) => (room.isRunByColleague = i % 3 === 2));
  oldRooms.find(({jobId}) => jobId === 49013)!.ending = 'arbitration';
  oldRooms.find(({jobId}) => jobId === 49031)!.ending = 'jobRemoved';
}
