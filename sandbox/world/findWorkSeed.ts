/*
 * Adds jobs and quotes that give the freelancer's search and lists more to show. Open jobs become
 * plain postings without quotes; each ended job becomes a closed posting together with one quote,
 * which shows one way of ending. The new records are returned for the caller to add, but one of
 * the quotes passed in is changed directly. Ids are counted from fixed starting numbers, which
 * must not meet those of other seeds.
 */
import {day, hour} from '../state/clock';
import {fixed, hourly, makeJob, unsure} from './jobs';
import {makeTerms, newQuote} from './quotes';
import type {Job, Quote} from './records';

const paul = 1102;
const olga = 1103;
const simon = 1106;
const wanda = 1107;
const tomas = 2001;

/**
 * The skills are names separated by a comma and a space, spelled as in the category tree.
 */
type Posting = [employerId: number, title: string, skills: string, text: string];

/** Open jobs without quotes, so that the search has a third page. */
const openJobs: Posting[] = [
  [
    paul,
    'Labels for six hot sauces',
    'Packaging',
    'From “mild” to “sign here first”. They stand in one row on a shelf.',
  ],
  [paul, 'Photos of tamales', 'Product Photography', 'They taste better than they look. Please close the gap.'],
  [
    paul,
    'Shop for gift boxes',
    'Shopify, Online Payments',
    'Twelve products, three box sizes, no delivery on Sundays.',
  ],
  [paul, 'Prices for a food truck', 'Pricing, Spreadsheets', 'We sell out every day and earn nothing. Find the hole.'],
  [
    olga,
    'Newsletter about night trains',
    'Newsletters',
    'One route a month, for people who like to wake up elsewhere.',
  ],
  [
    olga,
    'Subtitles for travel films',
    'Subtitles, French Translation',
    'Nine films of five minutes, with a fast guide.',
  ],
  [olga, 'Booking figures on one page', 'Market Research', 'What sells, when, and to whom. It has to fit a phone.'],
  [olga, 'Plan a walking tour of Lisbon', 'Travel Planning', 'Five days for twelve people, as few stairs as possible.'],
  [simon, 'Proofread a client guide', 'Proofreading', 'Thirty pages about renting. Every comma may end up in court.'],
  [simon, 'Type up old case notes', 'Transcription', 'Forty hours of dictation by a partner who eats while he talks.'],
  [
    simon,
    'Make our site accessible',
    'Web Accessibility, HTML',
    'We advise on this law and would like to obey it too.',
  ],
  [wanda, 'Seating plans for a gala', 'Space Planning', 'Four hundred guests, two of whom must not see each other.'],
  [wanda, 'Teaser for a jazz weekend', 'Video Editing', 'Thirty seconds from last year’s footage, without the rain.'],
  [
    wanda,
    'Press release for a kite festival',
    'Press Releases',
    'One page that gets us a photographer from the paper.',
  ],
];

/** Closed jobs on which Tomás's studio has quoted, one for each way in which a quote can end without a hire. */
const endedJobs: [Quote['shownStatus'], ...Posting][] = [
  [2, paul, 'Mascot for a salsa brand', 'Character Design', 'A pepper with a moustache, unless you know better.'],
  [7, olga, 'Luggage tags for our guests', 'Print Design', 'Easy to spot on a belt, pleasant to keep afterwards.'],
  [20, wanda, 'Tickets for a winter ball', 'Print Design', 'Two colors, a number, and a corner to tear off.'],
  [22, simon, 'Letterhead for a law firm', 'Brand Identity', 'Serious, but not so serious that people stop reading.'],
];

/**
 * The open jobs take these in turn, so the sixth has the same budget as the first.
 */
const budgets = [fixed(2), hourly(20, 0, 1, 2), fixed(3), unsure, hourly(0, 45, 2, 1)];
/**
 * Stands as the submitter of all four quotes, and the name also goes into their terms.
 */
const assistant = {id: 200101, name: 'Inês Duarte'};

/** More jobs and quotes for the freelancer's lists. It also marks one of `known` as accepted automatically. */
export function makeFindWorkSeed(today: number, known: Quote[]) {
  // Takes the last accepted quote in the order of the list, not by date. It is changed in place,
  // so the caller sees the new status in its own list. Without an accepted quote, nothing is
  // marked.
  const accepted = known.findLast(({ruvoId, status}) => ruvoId === tomas && status === 3);
  if (accepted) accepted.shownStatus = 21;

  // These get the ids 50301 to 50314. The ended jobs start at 50351, so there is room for 36 more
  // postings before the two ranges meet.
  const jobs: Job[] = openJobs.map(([employerId, title, skills, text], index) =>
    makeJob(today, 50301 + index, employerId, 13 + index, title, skills, budgets[index % 5], text, {openFor: 60}),
  );
  // Besides returning the quotes, this adds each closed job to `jobs`, since a quote needs its job
  // to be found by id.
  const quotes = endedJobs.map(([shownStatus, employerId, title, skills, text], index) => {
    const job = makeJob(today, 50351 + index, employerId, 40 + index, title, skills, fixed(2), text, {isClosed: true});
    jobs.push(job);
    // Counted from the posting, so that a quote cannot be older than its job.
    const sent = job.posted + 5 * hour;
    // The quotes get the ids 610001 to 610004 and amounts of 320, 380, 440 and 500. Only the one
    // with status 7 has a date of refusal, three days after it was sent.
    return newQuote({
      id: 610001 + index,
      jobId: job.id,
      ruvoId: tomas,
      sent,
      terms: makeTerms(
        'fixed_price',
        320 + index * 60,
        sent,
        assistant.name,
        'Two drafts within a week, then the files.',
      ),
      shownStatus,
      declined: shownStatus === 7 ? sent + 3 * day : undefined,
      submitter: assistant,
      isNew: false,
    });
  });
  return {jobs, quotes};
}
