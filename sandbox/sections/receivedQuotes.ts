/*
 * Serves the quotes an employer received on a job: a filtered and sorted list, the full terms of
 * one quote, the freelancer's profile text, and bulk changes to the shortlist and the archive. For
 * the list, each quote is turned into the row that is sent out, and most filters then test that
 * row, so what is filtered is what the employer sees. Access runs through ownJob, and quotes named
 * by id are also checked against the job. The details route is open to the freelancer who wrote
 * the quote as well.
 */
import {z} from 'zod';
import {choice, id, listOf, steps, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {findSkill} from '../world/categories';
import {findConversation, findJob, findQuote, hasHired, ownJob, quotesOf, standingOf} from '../world/jobRules';
import {
  countBy,
  freelancerFigures,
  freelancerOf,
  matchesSearch,
  placeOf,
  topPlaces,
  withoutMarkup,
} from '../world/people';
import type {Job, Quote} from '../world/records';
import {amountOf, proposalTypes, rateOf} from '../world/terms';

/**
 * Joins the quote with the freelancer's profile and figures. The freelancer's skills are split in
 * two lists without overlap: those the job asks for in MatchedSkills and the rest in Skills. The
 * list route joins them again for searching, so a skill left out of both would no longer be found.
 */
function receivedQuote(state: State, job: Job, quote: Quote) {
  const freelancer = freelancerOf(state, quote.ruvoId);
  const figures = freelancerFigures(state, freelancer);
  // A freelancer may have no account in the state; phone and email are then empty strings.
  const account = state.accounts.find(({id}) => id === quote.ruvoId);
  return {
    QuoteId: quote.id,
    RuvoId: quote.ruvoId,
    ScreenName: freelancer.name,
    Thumbnail: freelancer.picture,
    City: freelancer.city,
    Country: freelancer.country,
    MembershipType: freelancer.membership,
    EarningsLastYear: figures.lastYear,
    FeedbackLastYear: figures.feedback,
    EarningsAllTime: figures.allTime,
    NoOfPaidInvoices: figures.invoices,
    NoOfEmployerWorkedFor: figures.employers,
    HighestEarningFromEmployer: figures.highest,
    IDVStatus: freelancer.isVerified,
    IsWhatsAppConnectAllowed: freelancer.allowsWhatsApp,
    PhoneNumber: account?.phone ?? '',
    Email: account?.email ?? '',
    WebsiteURL: freelancer.website,
    ProfileVideoURL: freelancer.video,
    MatchedSkills: freelancer.skills.filter((skill) => job.skills.includes(skill)),
    Skills: freelancer.skills.filter((skill) => !job.skills.includes(skill)),
    ProposalType: proposalTypes[quote.terms.kind],
    QuoteAmount: amountOf(quote.terms),
    QuoteRate: rateOf(quote.terms),
    VaultraMinimumAmount: quote.terms.vaultraMinimum,
    QuoteStatus: quote.status,
    HiredDate: quote.accepted ?? '',
    SelectedDate: quote.selected ?? '',
    AwardCanceledDate: quote.cancelled ?? '',
    AwardDeclinedDate: quote.declined ?? '',
    IsNew: quote.isNew,
    IsPremium: quote.isPremium,
    IsCompanyFavorite: quote.isShortlisted,
    IsArchived: quote.isArchivedByEmployer,
  };
}

/**
 * The terms as the details page needs them, the same for the employer and the freelancer.
 */
const quoteTerms = (state: State, quote: Quote) => {
  const {terms} = quote;
  const job = findJob(state, quote.jobId);
  const works = freelancerOf(state, quote.ruvoId).portfolio.filter((work) => terms.workIds.includes(work.id));
  // One stored minimum is sent under two names, depending on the kind of agreement. A
  // vaultraMinimum of 500 gives MinimumVaultraBalanceAmount 500 and VaultraMinimumAmount 0 for
  // hrly or task_based, and the reverse for the other kinds.
  const isWeekly = terms.kind === 'hrly' || terms.kind === 'task_based';
  return {
    AgreementType: terms.kind,
    SelectedFeeStructure: terms.fees,
    VaultraRequired: terms.isVaultraRequired,
    MinimumVaultraBalanceAmount: isWeekly ? terms.vaultraMinimum : 0,
    VaultraMinimumAmount: isWeekly ? 0 : terms.vaultraMinimum,
    AutopayDuration: terms.autopayDays,
    Milestones: terms.milestones,
    TeamMembers: terms.team,
    RecurringPayments: terms.payments,
    QuoteSentDate: quote.sent,
    ScopeOfWork: terms.scope,
    WorkCollections: works.map((item) => ({
      PortfolioID: item.id,
      PortfolioName: item.name,
      PortfolioCoverImage: item.cover,
    })),
    Attachments: terms.files,
    PrivateTransactions: terms.isPrivate,
    IsPremium: quote.isPremium,
    IsFeatured: job.type === 1,
    IsPriorityQuote: quote.isPriority,
    ProjectPostedDate: job.posted,
    NumQuotes: quotesOf(state, job.id).length,
  };
};

/** Quotes that the employer received on one job. */
function receivedQuotes(state: State, account: Account, jobId: number, quoteIds: number[]) {
  const job = ownJob(state, account, jobId);
  // The whole list is checked before the caller gets it. One quote of another job therefore
  // refuses the request before any quote has been changed.
  return quoteIds.map((quoteId) => {
    const quote = findQuote(state, quoteId);
    return quote.jobId === job.id ? quote : refuse('This quote belongs to another job.');
  });
}

export const receivedQuoteRoutes = [
  route(
    'GET employer/jobs/{jobId}/quotes/filter/',
    {
      who: 'employer',
      path: {jobId: id},
      query: {
        searchTerm: text.optional(),
        skillIds: listOf(id).optional(),
        locationIds: listOf(id).optional(),
        QuoteType: listOf(z.enum(['PremiumOnly', 'Shortlisted', 'ShortListed', 'Archived'])).default([]),
        agreementType: listOf(z.enum(Object.values(proposalTypes))).optional(),
        allTimeEarnings: steps('25k+', '50k+', '100k+', '250k+').optional(),
        emps: steps('3+', '7+', '15+', '25+').optional(),
        empearn: steps('5k+', '10k+', '25k+', '50k+').optional(),
        freelancerType: listOf(z.enum(['PreviouslyHired', 'NeverHired', 'Contacted', 'Invited'])).optional(),
        verification: choice(1).optional(),
        WhatsappConnectAllowedStatus: choice(1).optional(),
        sortType: choice(1, 4, 5, 6).optional(),
      },
    },
    ({state, account, path, query}) => {
      const job = ownJob(state, account, path.jobId);
      // Archived quotes and the others are never listed together: without Archived in QuoteType,
      // which defaults to an empty list, only quotes that are not archived remain.
      const isArchive = query.QuoteType.includes('Archived');
      const rows = quotesOf(state, job.id)
        .filter((quote) => quote.isArchivedByEmployer === isArchive)
        .map((quote) => ({
          quote,
          row: receivedQuote(state, job, quote),
          place: placeOf(freelancerOf(state, quote.ruvoId)),
        }));

      // One test for each freelancerType. Hiring is looked up across the employer, while contact
      // and invitation concern this job alone. Contacted needs a message from the employer; a
      // conversation in which only the freelancer wrote doesn't count.
      const relations = {
        PreviouslyHired: (ruvoId: number) => hasHired(state, account.id, ruvoId),
        NeverHired: (ruvoId: number) => !hasHired(state, account.id, ruvoId),
        Contacted: (ruvoId: number) =>
          !!findConversation(state, job.id, ruvoId)?.messages.some(({from}) => from === 'employer'),
        Invited: (ruvoId: number) => !!standingOf(state, job.id, ruvoId).invited,
      };
      // A filter that was not sent lets everything pass. Otherwise one fitting value is enough:
      // with skill ids 3 and 8, a freelancer who has only 8 is kept. An empty list would match
      // nothing.
      const wants = <T>(wanted: T[] | undefined, test: (value: T) => boolean) => !wanted || wanted.some(test);
      // The different filters are combined with "and", while the values inside one filter are
      // alternatives. Lower bounds include the bound itself, and a missing one counts as 0.
      const found = rows.filter(({quote, row, place}) => {
        const skills = [...row.MatchedSkills, ...row.Skills];
        return (
          matchesSearch(
            [row.ScreenName, withoutMarkup(quote.terms.scope), ...skills].join(' '),
            query.searchTerm ?? '',
          ) &&
          wants(query.skillIds, (skill) => skills.some((name) => findSkill(name)?.id === skill)) &&
          wants(query.locationIds, (wanted) => place.Id === wanted) &&
          (!query.QuoteType.includes('PremiumOnly') || quote.isPremium) &&
          (!query.QuoteType.some((type) => /shortlisted/i.test(type)) || quote.isShortlisted) &&
          wants(query.agreementType, (type) => type === row.ProposalType) &&
          row.EarningsAllTime >= (query.allTimeEarnings ?? 0) &&
          row.NoOfEmployerWorkedFor >= (query.emps ?? 0) &&
          row.HighestEarningFromEmployer >= (query.empearn ?? 0) &&
          wants(query.freelancerType, (relation) => relations[relation](quote.ruvoId)) &&
          (!query.verification || row.IDVStatus) &&
          (!query.WhatsappConnectAllowedStatus || row.IsWhatsAppConnectAllowed)
        );
      });

      type Row = (typeof rows)[number];
      // Larger values come first, so the plain sent date means newest first and the negated one,
      // sort type 1, oldest first. Each number that sortType accepts needs an entry here, as does
      // 0, which is used when none was sent.
      const value = {
        0: ({quote}: Row) => quote.sent,
        1: ({quote}: Row) => -quote.sent,
        4: ({row}: Row) => row.MatchedSkills.length,
        5: ({row}: Row) => row.FeedbackLastYear,
        6: ({row}: Row) => row.EarningsAllTime,
      }[query.sortType ?? 0];
      // Equal values fall back to the newest quote first, for example two freelancers with three
      // matched skills each.
      found.sort((a, b) => value(b) - value(a) || b.quote.sent - a.quote.sent);

      // Counted over rows, not found, so the suggested skills and locations don't shrink as the
      // employer narrows the list. Only the choice between archived and other quotes affects them.
      const skills = rows.flatMap(({row}) => [...row.MatchedSkills, ...row.Skills]);
      return {
        Data: {
          Results: found.map(({row}) => row),
          PageData: {
            TopSkills: countBy(skills, (name) => name)
              .slice(0, 10)
              .map(({item}) => ({Key: item, Value: findSkill(item)?.id ?? 0})),
            TopLocations: topPlaces(rows.map(({place}) => place)).map(({Id, Key, Count}) => ({Id, Key, Count})),
          },
        },
      };
    },
  ),

  route('GET freelancer/quotedetails/{quoteId}', {who: 'user', path: {quoteId: id}}, ({state, account, path}) => {
    const quote = findQuote(state, path.quoteId);
    if (account.edition === 'employer') {
      // Called for its ownership check; the job it returns is not needed here.
      ownJob(state, account, quote.jobId);
      // Opening the details as the employer marks the quote as seen, although the request is a
      // GET. A freelancer reading their own quote leaves the mark as it is.
      quote.isNew = false;
    } else if (quote.ruvoId !== account.id) refuse('This quote belongs to somebody else.');
    return quoteTerms(state, quote);
  }),

  route('GET search/common/service/aboutus/{ruvoId}', {who: 'employer', path: {ruvoId: id}}, ({state, path}) => {
    const {name, tagline, bio, workTerms} = freelancerOf(state, path.ruvoId);
    return {Data: {Screenname: name, Tagline: tagline, BioOrHistory: bio, WorkTerms: workTerms}};
  }),

  ...(
    [
      ['POST employer/jobs/{jobId}/quotes/favorite', {isShortlisted: true}],
      ['DELETE employer/jobs/{jobId}/quotes/favorite', {isShortlisted: false}],
      ['DELETE employer/jobs/{jobId}/quotes/archive', {isArchivedByEmployer: true}],
      ['POST employer/jobs/{jobId}/quotes/unarchive', {isArchivedByEmployer: false}],
    ] as const
  ).map(([request, change]) =>
    route(request, {who: 'employer', path: {jobId: id}, body: z.array(id).min(1)}, ({state, account, path, body}) => {
      // The change is copied onto the quote objects in the state. Repeating a request, or naming
      // the same quote twice, gives the same result, because the flags are set and not toggled.
      for (const quote of receivedQuotes(state, account, path.jobId, body)) Object.assign(quote, change);
    }),
  ),
];
