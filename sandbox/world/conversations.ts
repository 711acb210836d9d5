/*
 * Provides the messages of the seed: private conversations between an employer and a freelancer,
 * and public questions on the boards of jobs. The texts are kept in short tuples with their age,
 * and the dates are counted back from `today`, so that the seed looks equally fresh whenever it is
 * made. Conversations are returned as a new list, whereas `addQuestions` writes into the jobs that
 * it is given.
 */
import {pictureAddress} from '../state/accounts';
import {day, hour, minute} from '../state/clock';
import {sharedFile} from './freelancers';
import type {Conversation, Job, Message, Quote, SharedFile} from './records';

/**
 * Written oldest first, because the order is kept as it stands and the last line decides who has
 * unread messages. Paragraphs are separated by a blank line.
 */
type Line = [from: 'f' | 'e' | 'm', hoursAgo: number, text: string, files?: SharedFile[]];
/**
 * The constant types keep each name a literal, as the `from` of a message needs it.
 */
const authors = {f: 'freelancer', e: 'employer', m: 'admin'} as const;

/**
 * The size is a fixed number for every picture and is not read from the file.
 */
const picture = (id: number, name: string): SharedFile => ({
  FileID: id,
  FileName: `${name}.png`,
  FileSize: 12000,
  FileURL: pictureAddress(`work/${name}.png`),
});

/** The last writer has read everything; the other side has `unread` unread messages. */
function conversation(
  today: number,
  jobId: number,
  employerId: number,
  ruvoId: number,
  unread: number,
  lines: Line[],
): Conversation {
  // The index adds a millisecond per line, so that two messages of the same hour still have
  // different dates in the right order. A date can then tell exactly up to which message somebody
  // has read.
  const messages: Message[] = lines.map(([from, hoursAgo, text, files = []], index) => ({
    date: today - hoursAgo * hour + index,
    from: authors[from],
    html: text
      .split('\n\n')
      .map((part) => `<p>${part}</p>`)
      .join(''),
    files,
  }));
  // There has to be at least one line, or reading `last.from` below fails.
  const last = messages[messages.length - 1];
  // The date of the newest message that the reader has seen. With ten messages and two unread,
  // that is the one at index 7. If everything is unread, the index falls to -1 and the date
  // becomes 0, which lies before any message.
  const seen = messages[messages.length - 1 - unread]?.date ?? 0;
  // Whoever did not write the last message is the reader. `unread` is therefore never tied to one
  // side: with a last line from the employer, it counts for the freelancer.
  const reader = last.from === 'freelancer' ? employerId : ruvoId;
  const writer = last.from === 'freelancer' ? ruvoId : employerId;
  return {jobId, ruvoId, messages, read: {[reader]: seen, [writer]: last.date}, archivedBy: [], isEnded: false};
}

/**
 * Used in turn, starting again after the eighth, so with 24 conversations each greeting appears
 * three times.
 */
const greetings = [
  'Hello! I sent you a quote just now. One question: is the green of the wall already painted, or can I still have an opinion?',
  'Hi Helena, would Éloïse like the menu in French as well? I could set both on one sheet.',
  'Good morning! Does the sign hang in the sun? Brass is lovely, but it gets hot.',
  'I attached a photo of a menu that I made for a bakery. The paper is the same as in your photo of the room.',
  'Are you in Austin this week? I could bring paper samples.',
  'Quick one: how many dishes are on the menu?',
  'Thank you for reading my quote. If the price is a problem, we can leave out the sticker.',
  'I would love to do this. My grandmother had a café with exactly this wall.',
];

/**
 * Only the conversations about job 50001 at the end depend on `quotes`. The others name their job
 * and people by id, so those ids have to match the rest of the seed.
 */
export function makeConversations(today: number, quotes: Quote[]): Conversation[] {
  // In the first conversation, the employer has read up to the message from 297 hours ago. The two
  // after it, from 50 and 3 hours ago, are her unread ones.
  const known = [
    conversation(today, 50009, 1001, 2001, 2, [
      [
        'e',
        800,
        'Welcome to the room, Tomás! Here is the napkin. Please be gentle with it.',
        [picture(96001, 'living-room')],
      ],
      ['f', 796, 'I printed it and put it over my desk. Your brother can draw.'],
      ['e', 795, 'Please tell him. He sells insurance.'],
      [
        'f',
        610,
        'First sketches are in the files. The left one keeps the three lines of the chair, the right one keeps only two.',
        [picture(96002, 'brand-guide')],
      ],
      ['e', 588, 'The right one. Everybody here said so within a second, even the dog came over.'],
      ['f', 585, 'Then the dog has two rounds of changes included.'],
      ['e', 300, 'Could the orange be a little quieter? On the door it looks like a warning.'],
      ['f', 297, 'Yes. I will bring it closer to terracotta and send you a print, because screens lie.'],
      [
        'f',
        50,
        'The logo is finished, with all files and a short note on how to use them. I sent the invoice for “Logo and colors” too.',
        [picture(96003, 'cafe-identity'), sharedFile(96004, 'How to use the logo.pdf', 'files/logo-guide.pdf', 24000)],
      ],
      ['f', 3, 'Did the print arrive? The post office says yes, but the post office is an optimist.'],
    ]),
    conversation(today, 50001, 1001, 2001, 0, [
      ['f', 22, 'Hello Helena, I quoted for the café as well. No hurry with our own project because of it!'],
      ['e', 20, 'I saw it, thank you. Éloïse wants to look at everything on Friday. She has a lot to look at.'],
    ]),
    conversation(today, 50006, 1001, 2003, 1, [
      [
        'f',
        1300,
        'Hi Helena, the test site is online. Address and password are in the file.',
        [sharedFile(96005, 'Test site.pdf', 'files/test-site.pdf', 20000)],
      ],
      ['e', 1290, 'It opens faster than our front door.'],
      ['f', 170, 'The booking page now talks to your calendar. Please book yourself an hour and see if it shows up.'],
      ['e', 168, 'It did. I am meeting myself on Thursday.'],
      [
        'f',
        5,
        'One thing before launch: the pictures need descriptions for people who cannot see them. I wrote them; could you read over the ones with furniture names?',
      ],
    ]),
    conversation(today, 50007, 1001, 2006, 0, [
      ['f', 260, 'Last month is closed. There is one receipt over $48 from “Bob’s”. Is Bob wood or lunch?'],
      ['e', 255, 'Bob is both. That one was lunch.'],
      ['f', 254, 'Then Bob goes to meals. Thank you!'],
    ]),
    conversation(today, 50008, 1001, 2005, 0, [
      ['f', 200, 'May I see ten minutes of the footage before I promise anything?'],
      ['e', 198, 'Of course. Luis says he is sorry about the singing.'],
      ['f', 190, 'The singing stays in.'],
      ['e', 20, 'We would like you to do it. I sent you the hire, please have a look at the terms.'],
    ]),
    conversation(today, 50010, 1001, 2004, 1, [
      ['f', 26, 'Hello! Which page are you least happy with today? I would begin there.'],
    ]),
    conversation(today, 50004, 1001, 2002, 0, [
      [
        'e',
        18,
        'Dear Aiko, we saw your ferns and thought of our wallpaper. Would you like to have a look at this job?',
      ],
    ]),
    conversation(today, 50102, 1002, 2005, 0, [
      ['f', 100, 'How long is the marmot on screen in the footage?'],
      ['e', 98, 'Eleven minutes. He came back for the camera bag.'],
      ['f', 97, 'Then we have a film.'],
    ]),
    conversation(today, 50107, 1002, 2002, 1, [
      ['e', 210, 'The first four flowers are beautiful. Can the gentian be a bit wider? The mug is round.'],
      ['f', 48, 'Here is the gentian, wider, and the next two.', [picture(96006, 'botanical-prints')]],
    ]),
    conversation(today, 50206, 1003, 2001, 1, [
      ['e', 47, 'Hello Tomás, the fold-out program is exactly what we hoped for. I have sent you a hire.'],
    ]),
    conversation(today, 50201, 1003, 2004, 0, [
      ['f', 40, 'Do you have a patient who would read my draft? That is the only test that counts.'],
      ['e', 36, 'We have a whole waiting room.'],
    ]),
  ];

  // Enough conversations about the café job to fill a second page of the inbox.
  const others = quotes.filter(({jobId, ruvoId}) => jobId === 50001 && ruvoId > 3000).slice(0, 24);
  // The generated conversations only take freelancers with ids above 3000, so they cannot repeat
  // the one about job 50001 that is written out above.
  return [
    ...known,
    ...others.map(({ruvoId}, index) => {
      // Each conversation is five hours older than the one before. Among the first four, numbers
      // 0, 1 and 3 end with the greeting, which the employer has not read. Number 2 also has the
      // employer's reply, so there it is the freelancer who has one unread message.
      const one = conversation(today, 50001, 1001, ruvoId, index < 4 ? 1 : 0, [
        ['f', 30 + index * 5, greetings[index % greetings.length]],
        ...(index % 3 === 2
          ? ([
              ['e', 28 + index * 5, 'Thank you! We are reading everything on Friday and will write to you after that.'],
            ] as Line[])
          : []),
      ]);
      // A few are archived.
      return index > 18 ? {...one, archivedBy: [1001]} : one;
    }),
  ];
}

/**
 * A `ruvoId` of 0 marks the employer's own entry, as the answers show. The entries of a job have
 * to be listed oldest first, because they are added in this order.
 */
const boards: Record<number, [ruvoId: number, minutesAgo: number, text: string][]> = {
  50001: [
    [3002, 11000, 'Is the menu in English only, or in French too?'],
    [0, 10900, 'English with a little French. Éloïse says “croissant” needs no translation.'],
    [2002, 7000, 'How many cups a day? It decides whether we print stickers or stamp the cups.'],
    [0, 6900, 'About 180. A stamp is a lovely idea.'],
    [3005, 300, 'May the sign stick out from the wall, or does the city want it flat?'],
  ],
  50002: [
    [3004, 5000, 'Do you have the furniture as 3D models or as a list?'],
    [0, 4800, 'As a list with links. About half of the makers offer models.'],
  ],
  50009: [
    [2001, 52000, 'Do you still have the napkin?'],
    [0, 51000, 'Framed.'],
  ],
  50102: [
    [2005, 7000, 'Was the sound recorded separately?'],
    [0, 6800, 'Only the interviews. The rest is wind.'],
  ],
};

/**
 * Jobs without an entry in `boards` stay as they are. The questions are appended, so a second call
 * on the same jobs would add them all again.
 */
export function addQuestions(today: number, jobs: Job[]) {
  for (const job of jobs)
    for (const [ruvoId, minutesAgo, text] of boards[job.id] ?? []) {
      // No question may be older than its job, so it comes at least an hour after the posting. For
      // a job posted 7200 minutes ago, the questions from 11000 and 10900 minutes ago both move to
      // that hour, and the one from 7000 minutes ago keeps its time. Adding the number of
      // questions so far keeps the moved ones apart by a millisecond. The dates thus keep rising,
      // and the last one written to `boardRead` is the latest.
      const date = Math.max(job.posted + hour, today - minutesAgo * minute) + job.questions.length;
      job.questions.push({date, ruvoId, html: `<p>${text}</p>`});
      // The participants have read everything older than a day.
      if (date < today - day) for (const reader of [job.employerId, ruvoId]) if (reader) job.boardRead[reader] = date;
    }
}
