/*
 * Serves a freelancer's view of the quotes they have sent: a filtered, sorted and paged list,
 * flags such as priority and archive, the answer to a hire, and private notes. Each handler first
 * finds the quote through a helper that also checks whose it is, then reads or changes that record
 * in place. Status 5 marks a hire that waits for an answer, and both accepting and declining start
 * from it. The note routes also admit the employer of the job, so they use a wider check than the
 * rest.
 */
import {z} from 'zod';
import {choice, filled, id, listOf, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {now} from '../state/clock';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {
  acceptHire,
  nextTimestamp,
  changeStanding,
  findConversation,
  findJob,
  findQuote,
  followedId,
  isOpen,
  pageOf,
  quotesOf,
} from '../world/jobRules';
import {employerFigures, employerOf, freelancerOf, matchesSearch} from '../world/people';
import type {AgreementKind, Quote} from '../world/records';
import {amountOf, rateOf} from '../world/terms';

/**
 * Serves both directions: `sentQuote` reports these numbers, and the `agreementTypes` filter
 * compares against them. The `Record` type makes a new kind of agreement a compile error until it
 * has a number here.
 */
const bidTypes: Record<AgreementKind, number> = {
  fixed_price: 1,
  hrly: 2,
  placeholder_bid: 3,
  recurring_price: 4,
  task_based: 5,
};

const frequencies = {Weekly: 1, BiWeekly: 2, Monthly: 3, Quarterly: 4};

/**
 * A quote without a stored submitter counts as sent by its freelancer. The list filter and the
 * submitter choices both use this, so they agree on the id.
 */
const submitterOf = (state: State, {submitter, ruvoId}: Quote) =>
  submitter ?? {id: ruvoId, name: freelancerOf(state, ruvoId).name};

/**
 * Builds one row of the list from the quote, its job and the employer. `shownStatus` wins over
 * everything else; failing that, status 4 on a closed job is reported as 1, while a status such as
 * 5 passes unchanged. Hourly and task-based quotes show a rate as `BidAmount`, the others a total.
 * `Frequency` looks at the first payment alone and is 0 when there are no payments.
 */
function sentQuote(state: State, quote: Quote) {
  const job = findJob(state, quote.jobId);
  const employer = employerOf(state, job.employerId);
  const {kind, payments, scope} = quote.terms;
  return {
    QuoteId: quote.id,
    ProjectID: job.id,
    CompanyID: job.employerId,
    ProjectTitle: job.title,
    ProjectPostedDate: job.posted,
    TotalQuotesForProject: quotesOf(state, job.id).length,
    IsFeatured: job.type === 1,
    EmployerScreenName: employer.name,
    City: employer.city,
    Province: employer.region,
    Country: employer.country,
    // A quote that is still undecided shows as closed once the job is.
    QuoteStatus: quote.shownStatus ?? (quote.status === 4 && !isOpen(state, job) ? 1 : quote.status),
    QuoteSentDate: quote.sent,
    DateAccepted: quote.accepted ?? '',
    QuoteDeclinedDate: quote.declined ?? '',
    BidAmount: kind === 'hrly' || kind === 'task_based' ? rateOf(quote.terms) : amountOf(quote.terms),
    BidType: bidTypes[kind],
    Frequency: payments[0] ? frequencies[payments[0].Frequency] : 0,
    ProposalType: quote.isPremium ? 2 : 1,
    IsPriority: quote.isPriority,
    IsArchived: quote.isArchivedByFreelancer,
    SubmittedBy: submitterOf(state, quote).name,
    ScopeOfWork: scope,
    IsMessagingAvailable: true,
    NotesCount: quote.notes.length,
  };
}

/**
 * The check for changes: only the freelancer who sent the quote passes, not the employer.
 */
function ownQuote(state: State, account: Account, quoteId: number) {
  const quote = findQuote(state, quoteId);
  return quote.ruvoId === account.id ? quote : refuse('This quote belongs to somebody else.');
}

/**
 * Finds the caller's quote on this job with status 5. Once a decline has changed that status, a
 * repeated request is refused here.
 */
const ownHire = (state: State, account: Account, jobId: number) =>
  quotesOf(state, jobId).find(({ruvoId, status}) => ruvoId === account.id && status === 5) ??
  refuse('There is no hire that waits for your answer.');

/** Notes are visible only to the side that wrote them. */
const note = (state: State, {date, authorId, text: Note}: Quote['notes'][number]) => {
  // The id alone decides where the author is looked up: below 2000 among employers, from 2000
  // among freelancers.
  const author = authorId < 2000 ? employerOf(state, authorId) : freelancerOf(state, authorId);
  return {DatePosted: date, ThumbnailUrl: author.picture, ScreeName: author.name, Note};
};

/**
 * Lets in either side of the deal, the freelancer of the quote or the employer of its job. It does
 * not separate their notes, so the reading route still filters by author.
 */
function readableQuote(state: State, account: Account, quoteId: number) {
  const quote = findQuote(state, quoteId);
  const isOwn = quote.ruvoId === account.id || findJob(state, quote.jobId).employerId === account.id;
  return isOwn ? quote : refuse('This quote belongs to somebody else.');
}

export const sentQuoteRoutes = [
  route(
    'GET freelancer/quotes/filter',
    {
      who: 'freelancer',
      query: {
        pagenumber: id.default(1),
        agreementTypes: listOf(choice(1, 2, 3, 4, 5)).optional(),
        employerSpends: choice(500, 1000, 5000, 50000).optional(),
        QuoteStatus: choice(1, 2, 9, 10).optional(),
        submittedBys: listOf(id).optional(),
        sortType: choice(1, 2, 3).optional(),
        searchTerm: text.optional(),
        quotesFilter: z.enum(['negotiation', 'all']).optional(),
      },
    },
    ({state, account, query}) => {
      // A quote is in negotiation if it is not archived and either waits for an answer to a hire
      // or is undecided with at least one message from the employer. Messages from the freelancer
      // alone do not count, nor does a missing conversation.
      const isInNegotiation = (quote: Quote) =>
        !quote.isArchivedByFreelancer &&
        (quote.status === 5 ||
          (quote.status === 4 &&
            !!findConversation(state, quote.jobId, quote.ruvoId)?.messages.some(({from}) => from === 'employer')));
      const own = state.quotes.filter(({ruvoId}) => ruvoId === account.id);
      // Without an explicit choice, the negotiation list is used if it would have any entry,
      // otherwise the full one. The reply names the list used in `QuotesFilterType`.
      const list = query.quotesFilter ?? (own.some(isInNegotiation) ? 'negotiation' : 'all');
      const found = own
        .filter((quote) => list === 'all' || isInNegotiation(quote))
        .filter((quote) => quote.isArchivedByFreelancer === (query.QuoteStatus === 10))
        .filter((quote) => {
          // Each condition passes when its filter is absent; for `agreementTypes` the default is
          // the quote's own type, which matches itself. The `QuoteStatus` of the query has its own
          // numbering: 1 selects stored status 5, 2 selects stored status 3, and 9 selects
          // priority quotes.
          const job = findJob(state, quote.jobId);
          return (
            (query.agreementTypes ?? [bidTypes[quote.terms.kind]]).includes(bidTypes[quote.terms.kind]) &&
            (!query.employerSpends || employerFigures(state, job.employerId).spent >= query.employerSpends) &&
            (query.QuoteStatus !== 1 || quote.status === 5) &&
            (query.QuoteStatus !== 2 || quote.status === 3) &&
            (query.QuoteStatus !== 9 || quote.isPriority) &&
            (!query.submittedBys || query.submittedBys.includes(submitterOf(state, quote).id)) &&
            matchesSearch(`${job.title} ${job.id} ${employerOf(state, job.employerId).name}`, query.searchTerm ?? '')
          );
        })
        .sort((a, b) => {
          // Odd values swap the operands and so put the oldest first; values above 1 sort by date
          // sent instead of last change. No value means latest change first, 1 oldest change
          // first, 2 latest sent first, 3 oldest sent first.
          const [first, second] = (query.sortType ?? 0) % 2 ? [b, a] : [a, b];
          return (query.sortType ?? 0) > 1 ? second.sent - first.sent : second.touched - first.touched;
        });
      // Collected from all matches before paging, with the map keeping one entry per id.
      // `LastResult` below counts 20 rows a page: with 45 matches, page 2 gives 40 and page 3
      // gives 45.
      const submitters = new Map(found.map((quote) => submitterOf(state, quote)).map(({id, name}) => [id, name]));
      return {
        Data: {
          Results: pageOf(found, query.pagenumber).map((quote) => sentQuote(state, quote)),
          PageData: {
            LastResult: Math.min(found.length, query.pagenumber * 20),
            TotalResults: found.length,
            SubmittedBys: [...submitters].map(([Value, Key]) => ({Key, Value})),
          },
          Query: {QuotesFilterType: list},
        },
      };
    },
  ),

  ...(
    [
      ['POST freelancer/quotes/priority', {isPriority: true}],
      ['POST freelancer/quotes/unpriority', {isPriority: false}],
      ['DELETE freelancer/quotes/archive', {isArchivedByFreelancer: true}],
      ['POST freelancer/quotes/unarchive', {isArchivedByFreelancer: false}],
    ] as const
  ).map(([request, change]) =>
    route(request, {who: 'freelancer', body: z.array(id).min(1)}, ({state, account, body}) => {
      // All ids are resolved before the first change, so one quote of somebody else refuses the
      // whole batch and leaves every quote as it was.
      for (const quote of body.map((quoteId) => ownQuote(state, account, quoteId))) Object.assign(quote, change);
    }),
  ),

  route(
    'PUT freelancer/jobs/{jobId}/accept/',
    {who: 'freelancer', path: {jobId: id}},
    ({market, state, account, path}) => {
      const quote = ownHire(state, account, path.jobId);
      const job = findJob(state, path.jobId);
      // Comes before the push, so that the employer is not told of a hire if accepting it throws.
      acceptHire(state, quote);
      sendPush(market, job.employerId, 'HiringAccepted', `${account.screenName} accepted your hire`, job.title, {
        JobId: job.id,
        FollowedID: followedId(job),
        IsProjectUnderDispute: false,
      });
    },
  ),
  route('PUT freelancer/jobs/{jobId}/decline/', {who: 'freelancer', path: {jobId: id}}, ({state, account, path}) => {
    const quote = ownHire(state, account, path.jobId);
    const date = now(state);
    // `touched` moves along with the decline date because the default sort of the list reads it.
    Object.assign(quote, {status: 17, declined: date, touched: date});
    changeStanding(state, path.jobId, account.id, {hasDeclined: true});
  }),

  route('GET search/common/quotes/{quoteId}/notes/', {who: 'user', path: {quoteId: id}}, ({state, account, path}) => ({
    Data: readableQuote(state, account, path.quoteId)
      .notes.filter(({authorId}) => authorId === account.id)
      .map((one) => note(state, one)),
  })),
  route(
    'POST search/common/quotes/note/add/',
    {who: 'user', body: {quoteid: id, note: filled}},
    ({state, account, body}) => {
      // The new note is stored by pushing into this array, so it must stay the quote's own array
      // and not become a filtered copy.
      const {notes} = readableQuote(state, account, body.quoteid);
      // `slice(-1)` passes the date of the latest note, or an empty list for the first note, where
      // indexing would give undefined.
      const added = {
        date: nextTimestamp(
          state,
          notes.slice(-1).map(({date}) => date),
        ),
        authorId: account.id,
        text: body.note,
      };
      notes.push(added);
      return {Data: note(state, added)};
    },
  ),
];
