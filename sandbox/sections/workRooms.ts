/*
 * Lists work rooms for employers and hired jobs for freelancers, and lets either a freelancer
 * archive a job or a test change its rooms. The employer's list has one entry per job with its
 * rooms grouped inside, the freelancer's one row per quote, whether or not a room exists yet. Both
 * lists filter first, then sort by a table that the request's sort number indexes, and cut out the
 * page last. Archiving is kept per person in a room's `archivedBy`, or on the quote while there is
 * no room.
 */
import {z} from 'zod';
import {choice, flag, flagText, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {findJob, findQuote, pageOf} from '../world/jobRules';
import {employerOf, freelancerOf, matchesSearch} from '../world/people';
import type {Job, WorkRoom} from '../world/records';

/**
 * 1234.5 becomes "$1,234.50".
 */
const dollars = (amount: number) => amount.toLocaleString('en-US', {style: 'currency', currency: 'USD'});
const sum = (rooms: WorkRoom[], value: (room: WorkRoom) => number) =>
  rooms.reduce((total, room) => total + value(room), 0);

/** A row of the freelancer's hired jobs: a hire that is pending, declined or accepted. */
function hiredJob(state: State, account: Account, quoteId: number) {
  const quote = findQuote(state, quoteId);
  const job = findJob(state, quote.jobId);
  // There may be no room for this quote. The row then shows zeros and false for what a room would
  // know, and the archive flag comes from the quote.
  const room = state.rooms.find((one) => one.quoteId === quoteId);
  const employer = employerOf(state, job.employerId);
  // The fields beside `row` serve for filtering and sorting and are not sent. `touched` is the
  // later of the two dates, so news in the room moves a job up even when its quote has not
  // changed.
  return {
    job,
    room,
    hired: quote.selected ?? quote.touched,
    touched: Math.max(room?.touched ?? 0, quote.touched),
    isArchived: room ? room.archivedBy.includes(account.id) : quote.isArchivedByFreelancer,
    row: {
      ProjectID: job.id,
      Title: job.title,
      ResponseID: quote.id,
      CompanyID: job.employerId,
      CompanyScreenName: employer.name,
      JobThumbnail: employer.picture,
      VaultraBalance: room?.vaultra ?? 0,
      RequestAmount: room?.requested ?? 0,
      ProAccepted: Number(quote.status === 3),
      DateAccepted: quote.accepted ?? quote.declined ?? '',
      CompanyCanceled: quote.status === 15,
      Deleted: room?.ending === 'jobRemoved',
      IsCompanyDeleted:
        room?.ending === 'employerLeft' || state.accounts.some(({id, isClosed}) => id === job.employerId && isClosed),
      Dispute: room?.isDisputed ?? false,
      JobStatus: Number(room?.isCompleted ?? false),
      RefundStatus: room?.ending === 'arbitration' ? 7 : 0,
      CompanyAlerts: room?.news.freelancer.messages ?? 0,
      PendingAgreementCount: 0,
      WorkRoomAlertsCount: room?.news.freelancer.tasks ?? 0,
      WorkRoomFileAlertsCount: room?.news.freelancer.files ?? 0,
    },
  };
}

/**
 * A job with those of its rooms that the list shows, which need not be all of them.
 */
interface JobRooms {
  job: Job;
  rooms: WorkRoom[];
}
/**
 * `Math.max` of nothing is -Infinity, so jobs without rooms must be filtered out before sorting.
 */
const latest = ({rooms}: JobRooms, date: 'touched' | 'opened') => Math.max(...rooms.map((room) => room[date]));
/**
 * The position is the `sort` number of the request: 0 last touched, 1 last opened, 2 title, 3
 * title backwards. Keep the order, and extend the route's `choice` together with the table.
 */
const roomOrders: ((a: JobRooms, b: JobRooms) => number)[] = [
  (a, b) => latest(b, 'touched') - latest(a, 'touched'),
  (a, b) => latest(b, 'opened') - latest(a, 'opened'),
  (a, b) => a.job.title.localeCompare(b.job.title),
  (a, b) => b.job.title.localeCompare(a.job.title),
];

type HiredJob = ReturnType<typeof hiredJob>;
/**
 * Indexed by `sortType`, 0 to 4. Entries 1 and 2 both sort by the hiring date, newest first and
 * oldest first.
 */
const hiredOrders: ((a: HiredJob, b: HiredJob) => number)[] = [
  (a, b) => b.touched - a.touched,
  (a, b) => b.hired - a.hired,
  (a, b) => a.hired - b.hired,
  (a, b) => a.job.title.localeCompare(b.job.title),
  (a, b) => b.job.title.localeCompare(a.job.title),
];

export const workRoomRoutes = [
  route(
    'GET manage/workrooms/getworkroomslist/{archive}/{sort}/{page}/20',
    {
      who: 'employer',
      path: {archive: choice(0, 2), sort: choice(0, 1, 2, 3), page: id},
      query: {
        onlyMyWorkrooms: z.literal('true').optional(),
        onlyWithVaultra: z.literal('true').optional(),
        searchText: text.optional(),
      },
    },
    ({state, account, path, query}) => {
      const own = state.rooms.filter((room) => findJob(state, room.jobId).employerId === account.id);
      // The set leaves each job once, however many rooms it has. Archive 2 keeps the rooms that
      // this employer archived, 0 the others, so a job with one of each appears in both lists with
      // a different room. The balance filter adds up just the rooms that are left.
      const found = [...new Set(own.map(({jobId}) => jobId))]
        .map((jobId) => ({
          job: findJob(state, jobId),
          rooms: own.filter(
            (room) => room.jobId === jobId && room.archivedBy.includes(account.id) === (path.archive === 2),
          ),
        }))
        .filter(({rooms}) => rooms.length && (!query.onlyWithVaultra || sum(rooms, ({vaultra}) => vaultra) > 0))
        .filter(({rooms}) => !query.onlyMyWorkrooms || rooms.some((room) => !room.isRunByColleague))
        .filter(({job, rooms}) => {
          // Names of the freelancers in the listed rooms are searched along with the job's title
          // and number.
          const names = rooms.map(({ruvoId}) => freelancerOf(state, ruvoId).name);
          return matchesSearch([job.title, job.id, ...names].join(' '), query.searchText ?? '');
        })
        .sort(roomOrders[path.sort]);
      // `TotalProjects` counts everything found, not just the page.
      return {
        Projects: pageOf(found, path.page).map(({job, rooms}) => ({
          ProjectId: job.id,
          ProjectTitle: job.title,
          FormattedVaultraBalance: dollars(sum(rooms, ({vaultra}) => vaultra)),
          Freealancers: rooms.map(({ruvoId, news}) => ({
            ThumbnailSmallUrl: freelancerOf(state, ruvoId).picture,
            ActivityCount: news.employer.messages + news.employer.tasks + news.employer.files,
          })),
          WorkRoomTaskAlertsCount: sum(rooms, ({news}) => news.employer.tasks),
          WorkRoomFileAlertsCount: sum(rooms, ({news}) => news.employer.files),
        })),
        TotalProjects: found.length,
      };
    },
  ),

  route(
    'GET freelancer/jobs/search',
    {
      who: 'freelancer',
      query: {
        pageNumber: id,
        pageSize: choice(1, 20),
        sortType: choice(0, 1, 2, 3, 4),
        jobType: choice(0, 1, 2, 3, 4),
        searchTerm: text.optional(),
      },
    },
    ({state, account, query: {pageNumber, pageSize, sortType, jobType, searchTerm = ''}}) => {
      // `jobType` combines two questions. 1 and 3 ask for archived jobs, 0, 2 and 4 for the rest;
      // 2 and 3 also want money in the vaultra, and 4 a completed room. A job without a room
      // therefore shows up under 0 or 1 only.
      const found = state.quotes
        .filter(({ruvoId, status}) => ruvoId === account.id && status !== 4)
        .map((quote) => hiredJob(state, account, quote.id))
        .filter(({isArchived}) => isArchived === (jobType === 1 || jobType === 3))
        .filter(({room}) => (jobType !== 2 && jobType !== 3) || !!room?.vaultra)
        .filter(({room}) => jobType !== 4 || room?.isCompleted)
        .filter(({job, row}) => matchesSearch(`${job.title} ${job.id} ${row.CompanyScreenName}`, searchTerm))
        .sort(hiredOrders[sortType]);
      // Rounded up, so 41 jobs at 20 a page make 3 pages, and no jobs make 0.
      return {
        JobsList: pageOf(found, pageNumber, pageSize).map(({row}) => row),
        TotalPages: Math.ceil(found.length / pageSize),
      };
    },
  ),

  route(
    'PUT freelancer/jobs/{quoteId}/archive/{archive}',
    {who: 'freelancer', path: {quoteId: id, archive: flagText}},
    ({state, account, path}) => {
      const quote = findQuote(state, path.quoteId);
      if (quote.ruvoId !== account.id) refuse('This work room belongs to somebody else.');
      const room = state.rooms.find((one) => one.quoteId === quote.id);
      // This is the same choice that `hiredJob` makes when it reads the flag. In a room the
      // freelancer's id is taken out before it is added again, so archiving twice leaves one
      // entry, and the ids of others stay.
      if (!room) quote.isArchivedByFreelancer = path.archive;
      else
        room.archivedBy = [
          ...room.archivedBy.filter((one) => one !== account.id),
          ...(path.archive ? [account.id] : []),
        ];
    },
  ),

  route(
    'POST __test/workroom',
    {
      who: 'open',
      body: {
        job: id,
        ending: z.enum(['jobRemoved', 'arbitration', 'employerLeft']).optional(),
        isCompleted: flag.optional(),
        isDisputed: flag.optional(),
      },
    },
    ({state, body: {job, ...changes}}) => {
      // A job can have several rooms and the changes go to each. `job` is split off so that it is
      // not written into them, and fields missing from the request leave the rooms as they are.
      const rooms = state.rooms.filter(({jobId}) => jobId === job);
      if (!rooms.length) refuse('job: has no work room');
      for (const room of rooms) Object.assign(room, changes);
    },
  ),
];
