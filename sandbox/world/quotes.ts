/*
 * Builds the seeded quotes for all jobs, with terms, texts, dates and outcomes. Hand-written
 * quotes are added first, then generated ones fill up the jobs, and at last closed jobs without a
 * hire get one. makeTerms turns a kind and one amount into full terms, and newQuote supplies the
 * defaults. Everything goes into one growing list whose length sets ids and send times, so the
 * order of the calls shapes the result.
 */
import {day, hour} from '../state/clock';
import {makeRandom} from './random';
import {sharedFile} from './freelancers';
import {toHtml} from './jobs';
import type {AgreementKind, Freelancer, Job, Quote, Terms} from './records';

/** The date format of agreements. */
const formatDay = (date: number) => {
  // Reads the date in UTC, so the result does not depend on the machine's time zone. 5 March 2024
  // becomes "3/5/2024 12:00:00 AM", whatever the hour.
  const value = new Date(date);
  return `${value.getUTCMonth() + 1}/${value.getUTCDate()}/${value.getUTCFullYear()} 12:00:00 AM`;
};

/**
 * Copies made with a spread share these arrays. Replace a list in a copy, as the code below does
 * with files; pushing to it would change the terms of other quotes.
 */
export const noTerms: Terms = {
  kind: 'placeholder_bid',
  fees: 'fairSplit',
  isVaultraRequired: false,
  vaultraMinimum: 0,
  autopayDays: 0,
  milestones: [],
  team: [],
  payments: [],
  scope: '',
  workIds: [],
  files: [],
  isPrivate: false,
};

/** Builds terms of the given kind from one amount: the whole price, or the cost of a week or month. */
export function makeTerms(kind: AgreementKind, amount: number, start: number, name: string, scope: string): Terms {
  // Starts from the defaults, so each branch below names only what differs for its kind.
  const terms = {...noTerms, kind, scope: toHtml(scope)};
  // Due dates count from the start, which is the time the quote was sent.
  const due = (days: number) => ({DueDate: formatDay(start + days * day), BillingEndDate: ''});
  if (kind === 'fixed_price') {
    // From 600 up the work is split into three milestones and needs Vaultra; below that it is one
    // part without it.
    const parts = amount >= 600 ? ['First draft', 'Changes', 'Final files'] : ['Everything'];
    // Rounded down, and the first milestone takes what is left over. 1850 gives a share of 616, so
    // the parts are 618, 616 and 616 and add up exactly.
    const share = Math.floor(amount / parts.length);
    // The Vaultra minimum equals the first milestone, by the same formula. Three parts fall due
    // after 14, 24 and 34 days.
    return {
      ...terms,
      isVaultraRequired: amount >= 600,
      vaultraMinimum: amount >= 600 ? amount - share * (parts.length - 1) : 0,
      autopayDays: 7,
      milestones: parts.map((MilestoneName, index) => ({
        MilestoneName,
        Amount: index ? share : amount - share * (parts.length - 1),
        ...due(14 + index * 10),
      })),
    };
  }
  if (kind === 'hrly' || kind === 'task_based') {
    // Never below 15 an hour: an amount of 1100 gives 44, while 240 would give 10 and is raised to
    // 15.
    const RatePerHour = Math.max(15, Math.round(amount / 25));
    const member = {TeamMemberName: name, HoursPerWeek: 20, RatePerHour, DueDate: 'Ongoing', BillingEndDate: 'Ongoing'};
    // Ten hours' pay is half of the 20-hour week: at 44 an hour the minimum is 440.
    return {...terms, isVaultraRequired: true, vaultraMinimum: RatePerHour * 10, autopayDays: 5, team: [member]};
  }
  if (kind === 'recurring_price') {
    // Exactly 800 is still paid every two weeks. The const assertions keep the literal types that
    // the terms ask for.
    const Frequency = amount > 800 ? ('Monthly' as const) : ('BiWeekly' as const);
    // BillingEndDate has to follow the spread, since due sets it to an empty string.
    const payment = {Description: 'All of the above', Frequency, Amount: amount, ...due(30), BillingEndDate: 'Ongoing'};
    return {...terms, autopayDays: 3, payments: [payment]};
  }
  // A placeholder bid keeps the defaults and the amount is not used.
  return terms;
}

/**
 * Sentences for the café job alone. fill joins one opening, one plan and one ending, so each
 * sentence must make sense beside any from the other two lists.
 */
const cafe = {
  openings: [
    'A café with oak, brass and a green wall: I could draw this one with my eyes closed, but I promise to keep them open.',
    'I had breakfast on East 6th Street last spring, so I know the light there.',
    'Menus are my favorite kind of job. People hold them, spill on them and take them home.',
    'Thank you for the photo of the room. The green wall should decide the colors, not the other way round.',
    'Your list is clear, so my quote can be short.',
    'I have made menus for eleven places where people eat. Two are attached to my profile.',
    'Bonjour Éloïse! And hello to everyone at the studio.',
    'The sign is the difficult part, so I would begin there.',
  ],
  plans: [
    'First a sketch of the menu on real paper, then the sign at full size, taped to a wall, so we see it from across the street.',
    'You get two directions after a week. We choose one and I finish menu, sign and sticker together.',
    'I would cut the letters from brass and leave a small gap to the wall. The shadow does the rest.',
    'The menu gets a fixed frame and a loose inside, so prices can change without a new print run.',
    'For the sticker I suggest the É alone: one letter, one accent, easy to recognize on a cup.',
    'I work with a metal shop that cuts signs up to two meters, and I can handle them for you.',
  ],
  endings: [
    'I can start on Monday.',
    'Shall we talk for ten minutes this week?',
    'The price includes two rounds of changes and all files.',
    'If you like, I will send a paper sample by mail.',
    'Either way: good luck with the opening!',
  ],
};

/**
 * Has the same three lists, for all other jobs. Some code below picks openings and plans by index,
 * so there must be at least five openings and four plans, or a text would read "undefined".
 */
const anyJob = {
  openings: [
    'This is close to a job I finished last month, so I know where the time goes.',
    'I read your description twice and have only one question, which can wait until we talk.',
    'Good brief, thank you. It saves both of us a week.',
    'I like that you say what you do not want. That helps more than most people think.',
    'My calendar has a gap that fits your dates.',
  ],
  plans: [
    'I would send a small part first, so that you can correct my course before it gets expensive.',
    'I work in three steps and you see each of them. If the first one is wrong, you pay only for that one.',
    'Most of the work is preparation. Once we agree on that, the rest goes quickly.',
    'I will need your files and half an hour of your time, then you will not hear from me until there is something to see.',
  ],
  endings: [
    'The price is fixed; surprises are on me.',
    'You will find similar work in my profile.',
    'I answer on the same day, weekends excluded.',
    'Happy to talk whenever it suits you.',
  ],
};

/** A quote with default values. */
export const newQuote = (given: Pick<Quote, 'id' | 'jobId' | 'ruvoId' | 'sent' | 'terms'> & Partial<Quote>): Quote => ({
  status: 4,
  touched: given.sent,
  isPremium: false,
  isNew: true,
  isShortlisted: false,
  isArchivedByEmployer: false,
  isPriority: false,
  isArchivedByFreelancer: false,
  notes: [],
  ...given,
});

/**
 * The order counts: amounts and freelancers are matched to it by index below, and the placeholder
 * bid stands last so that a remainder by 4 leaves it out.
 */
const kinds: AgreementKind[] = ['fixed_price', 'hrly', 'task_based', 'recurring_price', 'placeholder_bid'];

export function makeQuotes(today: number, jobs: Job[], freelancers: Freelancer[]): Quote[] {
  // All random choices draw from this one generator, so adding or moving a draw can change the
  // quotes that come after it.
  const random = makeRandom(11);
  const quotes: Quote[] = [];
  // The job must exist. A missing one is not noticed here but throws as soon as add or fill reads
  // it.
  const find = (id: number) => jobs.find((job) => job.id === id)!;

  function add(
    job: Job,
    ruvoId: number,
    kind: AgreementKind,
    amount: number,
    scope: string,
    daysAgo: number,
    special: Partial<Quote> = {},
  ) {
    // Each quote is sent 61 seconds earlier for every quote already in the list, so that those of
    // the same day differ in time; after 100 quotes that is about an hour and 42 minutes. None is
    // sent earlier than an hour after the job was posted.
    const sent = Math.max(job.posted + hour, today - daysAgo * day - quotes.length * 61_000);
    const {name, portfolio} = freelancers.find((one) => one.ruvoId === ruvoId)!;
    // Ids stay unique and without gaps because quotes are only ever appended.
    const id = 600001 + quotes.length;
    // Every piece in the freelancer's portfolio is attached, in place of the empty default list.
    const terms = {...makeTerms(kind, amount, sent, name, scope), workIds: portfolio.map((work) => work.id)};
    // The special values come last and can override any default, including the status.
    quotes.push(newQuote({id, jobId: job.id, ruvoId, sent, terms, ...special}));
  }

  /** Adds a job's remaining quotes, from freelancers with matching skills. */
  function fill(job: Job, count: number, texts: typeof anyJob) {
    // Counts the shared skills, but only whether there is at least one matters below.
    const fits = (one: Freelancer) => one.skills.filter((skill) => job.skills.includes(skill)).length;
    // Collected at the time of the call, so hand-written quotes have to be added before fill to
    // keep a freelancer from quoting twice on a job.
    const taken = new Set(quotes.filter(({jobId}) => jobId === job.id).map(({ruvoId}) => ruvoId));
    // Ids up to 3000 are left out, which keeps the freelancers with hand-written quotes from
    // getting generated ones.
    const able = freelancers.filter((one) => one.ruvoId > 3000 && fits(one) && !taken.has(one.ruvoId));
    // At least one day, even for a job posted today.
    const age = Math.max(1, Math.floor((today - job.posted) / day));
    for (const {ruvoId} of random.some(able, count)) {
      // The blank line between the parts separates them before toHtml receives the text.
      const scope = [texts.openings, texts.plans, texts.endings].map((part) => random.oneOf(part)).join('\n\n');
      // Only jobs younger than 12 days get unread quotes. A new quote is never shortlisted or
      // archived, since those need the employer to have seen it.
      const isNew = age < 12 && random.happens(0.3);
      // About 70% are fixed price, and the rest draw from all kinds, fixed price included.
      // Multiplying by 25 keeps the amounts round.
      add(
        job,
        ruvoId,
        random.happens(0.7) ? 'fixed_price' : random.oneOf(kinds),
        random.whole(6, 90) * 25,
        scope,
        random.whole(0, age),
        {
          isNew,
          isPremium: random.happens(0.08),
          isShortlisted: !isNew && random.happens(0.06),
          isArchivedByEmployer: !isNew && random.happens(0.04),
        },
      );
    }
  }

  const cafeJob = find(50001);
  // Must be the very first quote added, because the next statement reaches it as quotes[0].
  add(
    cafeJob,
    2001,
    'fixed_price',
    1850,
    'Café Aurora in Porto has a green wall too, and a menu that the owner has reprinted four times without calling me. That is the idea here.\n\n- Menu on 300 g paper with a loose inside\n- Sign in brass, drawn at full size for the workshop\n- Sticker with the É\n\nI would love to hear how Éloïse found the name.',
    1,
    {isPremium: true, isShortlisted: true},
  );
  // Assigns a new files list instead of pushing to it, as the default list is shared by other
  // terms.
  Object.assign(quotes[0].terms, {
    files: [sharedFile(95004, 'Paper and prices.pdf', 'files/price-list.pdf', 30100)],
    isPrivate: true,
  });
  add(
    cafeJob,
    2002,
    'fixed_price',
    1200,
    'I would paint the plants that Éloïse cooks with, very small, along the edge of the menu. For the sign you need a sign maker; I know a good one.',
    2,
    {isNew: false},
  );
  // Follows the two written quotes, so with enough matching freelancers the job reaches 200.
  fill(cafeJob, 198, cafe);

  const rendering = find(50002);
  const views =
    'Four views by day and one in the evening, with the lake where it really is. I place the sun for the day of your meeting.';
  // One quote of each kind, with freelancers and amounts matched by position; a new kind needs an
  // entry in both lists. The index is also the age in days, so the first two, from today and
  // yesterday, are unread.
  kinds.forEach((kind, index) =>
    add(
      rendering,
      [3001, 3004, 3007, 3010, 3013][index],
      kind,
      [3200, 1750, 1500, 900, 0][index],
      `${anyJob.openings[index]}\n\n${views}`,
      index,
      {
        isNew: index < 2,
        isShortlisted: index === 2,
      },
    ),
  );
  // The freelancers above have ids over 3000 but already count as taken, so none of them quotes
  // again.
  fill(rendering, 7, anyJob);

  fill(find(50003), 1, anyJob);
  add(
    find(50005),
    2006,
    'hrly',
    1100,
    'Six hundred samples, eleven boxes: that is my idea of a good week. I would start with a list that your staff can search on the first day, and photograph as I go.',
    3,
  );
  fill(find(50005), 4, anyJob);

  // Selected a day before it was accepted. The quote must be older still: sent 36 days ago with
  // hired(33), it is selected 34 and accepted 33 days ago.
  const hired = (daysAgo: number): Partial<Quote> => ({
    status: 3,
    selected: today - (daysAgo + 1) * day,
    accepted: today - daysAgo * day,
    touched: today - daysAgo * day,
    isNew: false,
  });
  add(
    find(50009),
    2001,
    'fixed_price',
    5400,
    'I would keep the napkin. Your brother drew a chair with three lines; I will draw it with two.\n\n- Logo and colors\n- Cards, letterhead, invoice\n- Guide of twelve pages',
    36,
    hired(33),
  );
  add(
    find(50006),
    2003,
    'fixed_price',
    7200,
    'A fast site of nine pages with a booking page that talks to your calendar. You can change everything except my sense of spacing.',
    62,
    hired(58),
  );
  add(
    find(50007),
    2006,
    'recurring_price',
    240,
    'One fixed price a month for up to 150 receipts. You get one page on the tenth: what came in, what went out, what the tax office will want.',
    138,
    hired(133),
  );
  // Selected 20 hours ago but with no accepted date, so the freelancer's answer is still open.
  add(
    find(50008),
    2005,
    'fixed_price',
    1650,
    'Nine hours of footage is a gift. I would look for the moments when Luis forgets the camera, and let the saw be the music.',
    13,
    {status: 5, selected: today - 20 * hour, touched: today - 20 * hour, isNew: false},
  );
  add(
    find(50010),
    2004,
    'fixed_price',
    420,
    'Friendly, a little dry, and “room” when you mean room. I can do that. I read everything aloud before I send it, so your pages will sound like a person.',
    1,
  );
  add(
    find(50022),
    2003,
    'hrly',
    2100,
    'Eight lessons with exercises that work on a phone. I would build one lesson first and let two of your Saturday people try it.',
    6,
    {isNew: false},
  );
  // Selected and then called off a day later, so it has a cancelled date and no accepted one. A
  // placeholder bid carries no price, hence the 0.
  add(
    find(50020),
    2004,
    'placeholder_bid',
    0,
    'I would like to understand the week better before I name a price. Can we talk?',
    25,
    {status: 15, selected: today - 22 * day, cancelled: today - 21 * day, touched: today - 21 * day, isNew: false},
  );

  add(
    find(50103),
    2001,
    'fixed_price',
    480,
    'Twenty-two icons on a grid that survives rain. I would test them printed, wet and folded.',
    2,
  );
  add(
    find(50107),
    2002,
    'fixed_price',
    960,
    'Twelve flowers, two colors, lines of half a millimeter. Edelweiss included.',
    12,
    hired(9),
  );
  add(
    find(50102),
    2005,
    'fixed_price',
    2900,
    'The marmot is the star; everybody else is supporting cast. One film of ninety seconds and three upright ones.',
    5,
    {isShortlisted: true, isNew: false},
  );
  add(
    find(50104),
    2003,
    'hrly',
    2200,
    'I would measure first, on a phone, on a mountain if needed. My guess is that half of the page can go.',
    10,
    {isNew: false},
  );
  add(
    find(50101),
    2004,
    'fixed_price',
    750,
    'I have slept outside, badly, so I know what people want to read about sleeping bags.',
    3,
  );
  add(
    find(50206),
    2001,
    'fixed_price',
    650,
    'One large sheet that folds into a program and unfolds into a poster.',
    27,
    {status: 5, selected: today - 2 * day, touched: today - 2 * day, isNew: false},
  );
  // Turned down two days after it was selected, so it ends with a declined date.
  add(
    find(50204),
    2006,
    'recurring_price',
    180,
    'Nine people, two states, never late. I close payroll two days before payday.',
    14,
    {status: 17, selected: today - 6 * day, declined: today - 4 * day, touched: today - 4 * day, isNew: false},
  );
  add(
    find(50201),
    2004,
    'fixed_price',
    300,
    'High blood pressure in the language of a good newspaper: four pages, no Latin.',
    2,
  );
  add(
    find(50203),
    2005,
    'fixed_price',
    2100,
    'Three films in which the blood cells are friendly and the needle stays out of the picture.',
    1,
  );

  // Give Tomás more than one page of sent quotes.
  const design = jobs.filter(
    ({id, categoryId, isSystemArchived}) =>
      id < 50000 && [200, 500, 1200, 1700].includes(categoryId) && !isSystemArchived,
  );
  // Amounts rise by 85 from 200 to at most 2325, and the kinds take turns without the placeholder
  // bid. Each quote is sent roughly a day after its job was posted.
  design.slice(0, 26).forEach((job, index) => {
    const age = Math.floor((today - job.posted) / day);
    // True for positions 3, 10, 17 and 24. The hire is applied only when the job is over four days
    // old, because it was accepted three days after posting and that must lie in the past.
    const isHired = index % 7 === 3;
    const accepted = job.posted + 3 * day;
    add(
      job,
      2001,
      kinds[index % 4],
      200 + index * 85,
      `${anyJob.openings[index % 5]}\n\n${anyJob.plans[index % 4]}`,
      Math.max(1, age - 1),
      {
        isNew: false,
        isPriority: index === 2,
        isArchivedByFreelancer: index % 9 === 5,
        ...(isHired && age > 4 && {status: 3, selected: accepted - day, accepted, touched: accepted}),
      },
    );
  });

  for (const job of jobs) {
    // Looked up after the hand-written quotes are in, so that it can tell which jobs still have
    // none.
    const hasQuotes = quotes.some(({jobId}) => jobId === job.id);
    // The listed jobs keep exactly what they got above; for 50004 and 50011 that is no quotes at
    // all.
    if (
      job.review !== 'approved' ||
      job.isSystemArchived ||
      [50001, 50002, 50003, 50004, 50005, 50011].includes(job.id)
    )
      continue;
    // A job without quotes asks for at least one, while a job that has some may get no more.
    fill(job, random.whole(hasQuotes ? 0 : 1, 8), anyJob);
  }

  // Most closed jobs ended with a hire.
  for (const job of jobs.filter(
    ({id, isClosed, posted}) => isClosed && (id < 50000 || id > 50100) && posted < today - 20 * day,
  )) {
    // Takes the first generated quote, so the outcomes of hand-written ones are not changed.
    const quote = quotes.find(({jobId, ruvoId}) => jobId === job.id && ruvoId > 3000);
    // A job keeps at most one hire: one that already has a quote with status 3 is skipped.
    if (!quote || quotes.some(({jobId, status}) => jobId === job.id && status === 3)) continue;
    // Two days after sending, but at least an hour before now, so a late quote is not accepted in
    // the future.
    const accepted = Math.min(today - hour, quote.sent + 2 * day);
    // Also clears the unread and archived marks that fill may have set, which would not fit a
    // hired quote.
    Object.assign(quote, {
      status: 3,
      selected: quote.sent + hour,
      accepted,
      touched: accepted,
      isNew: false,
      isArchivedByEmployer: false,
    });
  }
  return quotes;
}
