/*
 * Assembles the whole seed world as one plain object. `makeWorld` calls the makers in order of
 * dependency: quotes need jobs and freelancers, and the business needs all three. Extra
 * freelancers, jobs, quotes and invoices are appended only in the returned object, and short
 * hand-written lists complete it. The dates written here count back from `today`.
 */
import {day} from '../state/clock';
import {makeBusiness} from './business';
import {makeFindWorkSeed} from './findWorkSeed';
import {makeFreelancers, sharedFile} from './freelancers';
import {makeJobs} from './jobs';
import {makeQuotes} from './quotes';
import type {Standing, World} from './records';
import {makeSpecialFreelancers} from './specialFreelancers';
import {makeSpecialInvoices} from './specialInvoices';
import {addQuestions, makeConversations} from './conversations';

/**
 * `more` is spread last, so it can add a flag such as `hasDeclined` or replace a value set before
 * it.
 */
const invited = (jobId: number, ruvoId: number, date: number, more: Partial<Standing> = {}): Standing => ({
  jobId,
  ruvoId,
  invited: date,
  ...more,
});

/** The seed data: a marketplace that has been running for years up to `today`. */
export function makeWorld(today: number): World {
  const freelancers = makeFreelancers(today);
  const jobs = makeJobs(today);
  const quotes = makeQuotes(today, jobs, freelancers);
  // The result is dropped, so this call matters only for what it does to its arguments.
  addQuestions(today, jobs);
  const {rooms, invoices} = makeBusiness(today, jobs, quotes, freelancers);
  // These jobs and quotes join the others only below, so `makeBusiness` and `makeConversations` do
  // not receive them.
  const findWork = makeFindWorkSeed(today, quotes);
  // Ids tie these lists together, so a changed job or freelancer id must be changed here too.
  // Favourites lie nine days apart: the third, 2006, was added 18 days ago. Of the folder files,
  // the first belongs to employer 1001 and the others have owner 0.
  return {
    freelancers: [...freelancers, ...makeSpecialFreelancers(today)],
    jobs: [...jobs, ...findWork.jobs],
    quotes: [...quotes, ...findWork.quotes],
    conversations: makeConversations(today, quotes),
    rooms,
    invoices: [...invoices, ...makeSpecialInvoices(today)],
    standings: [
      invited(50011, 2001, today - 2 * day),
      invited(50011, 2002, today - 2 * day, {hasDeclined: true}),
      invited(50004, 2002, today - 18 * 3_600_000),
      invited(50105, 2004, today - day),
      invited(50202, 2003, today - 6 * day),
      {jobId: 50103, ruvoId: 2001, watched: today - 2 * day},
      {jobId: 50021, ruvoId: 2001, watched: today - day, match: 'top'},
      {jobId: 50004, ruvoId: 2001, match: 'good'},
      {jobId: 50104, ruvoId: 2003, match: 'top'},
      {jobId: 50203, ruvoId: 2005, match: 'top'},
      {jobId: 50108, ruvoId: 2006, match: 'top'},
      {jobId: 50101, ruvoId: 2004, match: 'top'},
      {jobId: 50107, ruvoId: 2002, match: 'good'},
    ],
    favourites: [2001, 2003, 2006, 2002, 3001, 3004, 3010].map((ruvoId, index) => ({
      employerId: 1001,
      ruvoId,
      added: today - index * 9 * day,
    })),
    tags: [
      {id: 1, employerId: 1001, name: 'Café projects', ruvoIds: [2001, 3001]},
      {id: 2, employerId: 1001, name: 'Fast', ruvoIds: [2003, 2006]},
      {id: 3, employerId: 1001, name: 'Renderings', ruvoIds: [3004]},
      {id: 4, employerId: 1002, name: 'Outdoor people', ruvoIds: []},
    ],
    folderFiles: [
      sharedFile(96101, 'Showroom brief.pdf', 'files/showroom-brief.pdf', 21800),
      sharedFile(96102, 'Price list.pdf', 'files/price-list.pdf', 20000),
      sharedFile(96103, 'brand-guide.png', 'work/brand-guide.png', 9100),
    ].map((file, index) => ({
      id: 920001 + index,
      jobId: 50009,
      ownerId: index ? 0 : 1001,
      added: today - 20 * day,
      file,
    })),
    profileReports: [],
    unqualified: [1162],
    approvedAtOnce: [1161],
  };
}
