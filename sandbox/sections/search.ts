/*
 * Answers the searches for freelancers and for jobs, with the counts and suggestions shown beside
 * them. Both searches read an encoded path, redirect if the text is just a category's name, and
 * then narrow in stages: matches holds what passes the general filters, here adds the place, and
 * found adds the category. Locations are counted from matches and categories from here, so each
 * set of choices still shows the alternatives to the one chosen. The results are sorted, cut to a
 * page and only then turned into rows. Nothing in the state is changed.
 */
import {base64, id, text} from '../frame/fields';
import {Refusal} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {durations, weeklyHours} from '../world/budgets';
import {categories, nameOf, skills, subCategories} from '../world/categories';
import {budgetText, hasHired, isInvited, isOpen, pageOf, quotesOf, standingOf} from '../world/jobRules';
import {
  employerFigures,
  employerOf,
  freelancerFigures,
  freelancerOf,
  matchesSearch,
  placeOf,
  topPlaces,
  withoutMarkup,
} from '../world/people';
import type {Freelancer, Job, Service, Standing} from '../world/records';
import {readSearchPath, readStep, type SearchPath} from '../world/searchPath';

/** A search for a category's name redirects to that category. */
function redirectToCategory({text: words, category}: SearchPath, start: string) {
  // Ignores case and outer spaces, so "Legal" in a job search leads to /d/jobs/c/legal/. With a
  // category already in the path there is no redirect, and the word can be searched for inside
  // that category.
  const named = categories.find(({name}) => name.toLowerCase() === words.trim().toLowerCase());
  if (named && !category) throw new Refusal(301, {Message: `${start}/c/${named.slug}/`});
}

/**
 * Up to 220 characters stay as they are. A text of 221 is cut to 217 and gets an ellipsis, so it
 * ends up with at most 218.
 */
const shorten = (words: string) => (words.length > 220 ? `${words.slice(0, 217).trimEnd()}…` : words);

/** Result counts for each level; the first row is the total. */
function levelCounts(levels: {id: number; name: string; slug: string}[], all: string, count: (id: number) => number) {
  // The total is the sum of these rows and not a count of its own, so an item that falls under two
  // levels adds 2 to it.
  const rows = levels.map((level) => ({Id: level.id, Key: level.name, Value: level.slug, Count: count(level.id)}));
  return {
    Data: [{Id: 0, Key: `All ${all}`, Value: null, Count: rows.reduce((sum, {Count}) => sum + Count, 0)}, ...rows],
  };
}

/**
 * A part that the path leaves out matches everything. Skills are compared by name, because
 * services and jobs store names and not ids.
 */
const isIn = (
  {category, subCategory, skill}: SearchPath,
  item: {categoryId: number; subCategoryId: number; skills: string[]},
) =>
  (!category || item.categoryId === category.id) &&
  (!subCategory || item.subCategoryId === subCategory.id) &&
  (!skill || item.skills.includes(skill.name));

// Freelancers

interface FoundFreelancer {
  freelancer: Freelancer;
  /**
   * The one service that stands for the freelancer in the results, and whose rate and budget are
   * sorted by. Missing when none fits the path.
   */
  service?: Service;
  figures: ReturnType<typeof freelancerFigures>;
}

/**
 * Values for sorting with the largest first; orders that start with the lowest negate theirs.
 * Without a service or an amount, the value is 0 or minus Infinity, which puts the freelancer last
 * either way.
 */
const highest: Record<string, (found: FoundFreelancer) => number> = {
  earn: ({figures}) => figures.lastYear,
  'rv-h': ({figures}) => figures.feedback * 1000 + figures.invoices,
  'rph-h': ({service}) => service?.hourlyRate ?? 0,
  'rph-l': ({service}) => -(service?.hourlyRate ?? Infinity),
  'bud-h': ({service}) => service?.minimumBudget ?? 0,
  'bud-l': ({service}) => -(service?.minimumBudget ?? Infinity),
};

/** Searchable freelancers: those with a service, or at least a name. */
const searchableFreelancers = (state: State) => {
  const withAccount = state.accounts.filter(
    ({edition, isClosed, screenName}) => edition === 'freelancer' && !isClosed && screenName,
  );
  // Compared with all accounts and not just with those kept above. Otherwise a freelancer whose
  // account is closed or has no name would come back in through this list.
  const others = state.freelancers.filter(({ruvoId}) => !state.accounts.some((account) => account.id === ruvoId));
  return [...withAccount.map((account) => freelancerOf(state, account.id)), ...others];
};

function searchFreelancers(state: State, account: Account, encoded: string, onlyFavourites: boolean) {
  const path = readSearchPath(encoded, '/d/freelancers');
  redirectToCategory(path, '/d/freelancers');
  const {values} = path;
  const tagsOf = (ruvoId: number) =>
    state.tags.filter((tag) => tag.employerId === account.id && tag.ruvoIds.includes(ruvoId));
  // The date doubles as the test for being a favourite, and gives the default order of the
  // favourites list.
  const addedOf = (ruvoId: number) =>
    state.favourites.find((one) => one.employerId === account.id && one.ruvoId === ruvoId)?.added;

  const show = values.show ?? [];
  const hired = values.hiredstatus?.[0];
  // The figures are worked out after the simpler filters, so only for freelancers who are still in
  // the running. One of the wanted tags is enough, while every wanted show option has to hold. Any
  // hiredstatus other than "hired" asks for those not hired.
  const matches = searchableFreelancers(state)
    .filter((one) => !onlyFavourites || addedOf(one.ruvoId))
    .filter((one) => !hired || hasHired(state, account.id, one.ruvoId) === (hired === 'hired'))
    .filter((one) => !values.tags || tagsOf(one.ruvoId).some(({name}) => values.tags!.includes(name)))
    .filter((one) => !show.includes('withwhatsapp') || one.allowsWhatsApp)
    .filter((one) => !show.includes('withportfolio') || one.portfolio.length)
    .filter((one) => !show.includes('withmembership') || one.membership !== 'Basic')
    .filter((one) => {
      const services = one.services.flatMap(({name, description}) => [name, description]);
      return matchesSearch([one.name, one.tagline, ...one.skills, ...services].join(' '), path.text);
    })
    .map((freelancer) => ({freelancer, figures: freelancerFigures(state, freelancer)}))
    .filter(
      ({figures}) =>
        figures.allTime >= readStep(values.earnings?.[0]) &&
        figures.employers >= readStep(values.emps?.[0]) &&
        figures.invoices >= readStep(values.trans?.[0]) &&
        figures.highest >= readStep(values.empearn?.[0]),
    );

  const here = matches.filter(({freelancer}) => !path.places.length || path.places.includes(placeOf(freelancer).Value));
  // Prefers a service whose name fits the text, then takes the first one that fits the path, since
  // the text may have matched the tagline or a skill instead. Freelancers without a fitting
  // service drop out only if the path names a category.
  const found: FoundFreelancer[] = here
    .map((one) => ({
      ...one,
      service:
        one.freelancer.services.find((service) => isIn(path, service) && matchesSearch(service.name, path.text)) ??
        one.freelancer.services.find((service) => isIn(path, service)),
    }))
    .filter(({service}) => service || !path.category);

  const order = values.srt?.[0] ?? '';
  const byName = (a: FoundFreelancer, b: FoundFreelancer) => a.freelancer.name.localeCompare(b.freelancer.name);
  // Unknown or missing orders use the latest addition for favourites and last year's earnings
  // otherwise. The "!" holds because the filter on onlyFavourites has already dropped everyone
  // without a date.
  const value = highest[order] ?? (onlyFavourites ? ({freelancer}) => addedOf(freelancer.ruvoId)! : highest.earn);
  // Ties go by name. This also covers two freelancers without a rate under rph-l: minus Infinity
  // less minus Infinity is NaN, which is falsy, so the names decide.
  found.sort(
    order === 'sn-az'
      ? byName
      : order === 'sn-za'
        ? (a, b) => byName(b, a)
        : (a, b) => value(b) - value(a) || byName(a, b),
  );

  // Without a service, the row falls back to the freelancer's tagline and skills, with 0 for the
  // amounts. In CategoryCounts the first number counts people, and someone with services in two
  // categories counts in both, so the others can add up to more than it.
  return {
    Data: {
      Results: pageOf(found, path.page).map(({freelancer, service, figures}) => ({
        RuvoId: freelancer.ruvoId,
        ScreenName: freelancer.name,
        Thumbnail: freelancer.picture,
        City: freelancer.city,
        Country: freelancer.country,
        MembershipType: freelancer.membership,
        Revenue12: figures.lastYear,
        AvgFeedback12: figures.feedback,
        objMyRuvo: addedOf(freelancer.ruvoId)
          ? {Tags: tagsOf(freelancer.ruvoId).map(({id: Value, name: Key}) => ({Key, Value}))}
          : undefined,
        IsDummyService: !service,
        ServiceName: service?.name ?? '',
        ServiceRate: service?.hourlyRate ?? 0,
        ServiceMinBudget: service?.minimumBudget ?? 0,
        ServiceDescriptionShort: shorten(service?.description.replace(/\n+/g, ' ') ?? freelancer.tagline),
        Category: service && {Key: nameOf(categories, service.categoryId)},
        SubCategory: service && {Key: nameOf(subCategories, service.subCategoryId)},
        Skills: service?.skills ?? freelancer.skills,
      })),
      PageData: {
        TopLocations: topPlaces(matches.map(({freelancer}) => placeOf(freelancer))),
        CategoryCounts: [
          here.length,
          ...categories.map(
            ({id: categoryId}) =>
              here.filter(({freelancer}) => freelancer.services.some((one) => one.categoryId === categoryId)).length,
          ),
        ],
      },
    },
  };
}

// Jobs

const leadTypes: Record<string, (standing: Standing) => boolean> = {
  invited: isInvited,
  watchlist: ({watched}) => !!watched,
  matches: ({match}) => !!match,
};

/**
 * Takes the larger end, so a job with only one of the two rates filled in is still ranked by that
 * one.
 */
const rate = ({budget}: Job) => Math.max(budget.minRate, budget.maxRate);
const jobOrders: Record<string, (a: Job, b: Job) => number> = {
  oldest: (a, b) => a.posted - b.posted,
  expiry: (a, b) => a.expires - b.expires,
  ratehigh: (a, b) => rate(b) - rate(a),
  // A rate of 0 is treated as not given and goes last instead of first. Two such jobs give NaN,
  // which sort takes as equal, so they keep their order. budlow does the same with rangeId.
  ratelow: (a, b) => (rate(a) || Infinity) - (rate(b) || Infinity),
  budhigh: (a, b) => b.budget.rangeId - a.budget.rangeId,
  budlow: (a, b) => (a.budget.rangeId || Infinity) - (b.budget.rangeId || Infinity),
};

/**
 * The row depends on who asks: invitation, match and watchlist come from this freelancer's
 * standing on the job. Hours or a duration whose id is not in its table become 0 or an empty
 * string.
 */
function jobHit(state: State, account: Account, job: Job) {
  const employer = employerOf(state, job.employerId);
  const figures = employerFigures(state, job.employerId);
  const standing = standingOf(state, job.id, account.id);
  const {budget} = job;
  return {
    ProjectID: job.id,
    CompanyID: job.employerId,
    Title: job.title,
    DescriptionShort: shorten(withoutMarkup(job.html)),
    Skills: job.skills,
    JobType: job.type,
    DatePosted: job.posted,
    TotalApplied: quotesOf(state, job.id).length,
    CategoryName: nameOf(categories, job.categoryId),
    SubCategory: {Key: nameOf(subCategories, job.subCategoryId)},
    BudgetType: budget.type,
    BudgetAmountShortDescription: budgetText(job),
    Minrate: budget.minRate,
    Maxrate: budget.maxRate,
    HoursPerWeek: weeklyHours.find(({ID}) => ID === budget.hoursId)?.Hours ?? 0,
    Duration: durations.find(({ID}) => ID === budget.durationId)?.Description ?? '',
    IsFreelancerInvited: !!standing.invited,
    TopMatch: standing.match === 'top',
    JobMatch: !!standing.match,
    IsFavorite: !!standing.watched,
    DisplayName: employer.name,
    EmployerCountryName: employer.country,
    ThumbnailMedium: employer.picture,
    Payment: figures.spent,
    Feedbackscore: figures.feedback,
    IDVStatus: employer.isVerified,
    IsVerifiedPayMethod: employer.hasPaymentMethod,
  };
}

function searchJobs(state: State, account: Account, encoded: string, isLeads: boolean) {
  const path = readSearchPath(encoded, '/d/jobs');
  redirectToCategory(path, '/d/jobs');
  const {values} = path;
  const standing = (job: Job) => standingOf(state, job.id, account.id);
  // Leads without a leadType are the invitations. A plain search doesn't use this.
  const isLead = leadTypes[values.leadType?.[0] ?? 'invited'];
  const kind = values.bud?.[0];
  // Tests for the show options, all of which must pass. A name without a test here lets no job
  // through.
  const tests: Record<string, (job: Job) => boolean> = {
    featured: ({type}) => type === 1,
    verified: ({employerId}) => employerOf(state, employerId).isVerified,
    applyto: ({id: jobId}) => quotesOf(state, jobId).some(({ruvoId}) => ruvoId === account.id),
    notviewed: (job) => !standing(job).isViewed,
  };
  // A plain search leaves out jobs with privacy 2, while leads don't look at privacy, so an
  // invited freelancer still sees such a job. A job removed from the leads is gone from all lead
  // types at once. The job's id is part of the searched text, so a job can be found by its number.
  const matches = state.jobs
    .filter((job) => isOpen(state, job))
    .filter((job) => (isLeads ? isLead(standing(job)) && !standing(job).isLeadRemoved : job.privacy !== 2))
    .filter((job) => !kind || job.budget.type === (kind === 'hrly' ? 2 : 1))
    .filter((job) => !values.minspend || employerFigures(state, job.employerId).spent >= Number(values.minspend[0]))
    .filter((job) => !values.maxquotes || quotesOf(state, job.id).length <= Number(values.maxquotes[0]))
    .filter((job) => (values.show ?? []).every((name) => tests[name]?.(job)))
    .filter((job) => matchesSearch([job.title, withoutMarkup(job.html), ...job.skills, job.id].join(' '), path.text));
  const here = matches.filter(
    ({employerId}) => !path.places.length || path.places.includes(placeOf(employerOf(state, employerId)).Value),
  );
  const order = values.srt?.[0] ?? '';
  // filter has made a new array by now, so sorting does not reorder state.jobs. The order
  // "invitation" puts the latest first and jobs without one, counted as 0, last; an unknown order
  // means newest posted first.
  const found = here
    .filter((job) => isIn(path, job))
    .sort(
      order === 'invitation'
        ? (a, b) => (standing(b).invited ?? 0) - (standing(a).invited ?? 0)
        : (jobOrders[order] ?? ((a, b) => b.posted - a.posted)),
    );
  // LastResult is the position of the last row on this page: with 45 jobs found, page 2 gives 40
  // and page 3 gives 45. Its 20 has to equal the page size that pageOf uses when it is given none.
  return {
    Data: {
      Results: pageOf(found, path.page).map((job) => jobHit(state, account, job)),
      PageData: {
        TopLocations: topPlaces(matches.map(({employerId}) => placeOf(employerOf(state, employerId)))),
        CategoryCounts: [
          here.length,
          ...categories.map((category) => here.filter(({categoryId}) => categoryId === category.id).length),
        ],
        LastResult: Math.min(found.length, path.page * 20),
        TotalResults: found.length,
      },
    },
  };
}

const subCategoriesOf = (categoryId: number) => subCategories.filter((one) => one.categoryId === categoryId);
const skillsOf = (subCategoryId: number) => skills.filter((one) => one.subCategoryId === subCategoryId);

/**
 * Same rule as the plain job search, so a level's count leaves out closed jobs and those with
 * privacy 2.
 */
const openJobs = (state: State) => state.jobs.filter((job) => isOpen(state, job) && job.privacy !== 2);
/**
 * One entry for each service, so a freelancer with two services in a subcategory counts twice
 * there.
 */
const servicesOf = (state: State) => state.freelancers.flatMap(({services}) => services);

/** The location of every searchable freelancer and every employer, duplicates included. */
export const knownPlaces = (state: State) =>
  [
    ...searchableFreelancers(state),
    ...state.accounts.filter(({edition}) => edition === 'employer').map((account) => employerOf(state, account.id)),
  ].map(placeOf);

/**
 * Each pair of searches shares one function, and the last argument switches to favourites or
 * leads. Freelancers are searched by employers and jobs by freelancers, while the suggestions for
 * skills and places are open to both. The count routes go down one level at a time, from a
 * category to its subcategories and from a subcategory to its skills. Skills are counted by name,
 * which is why the level's id passes through nameOf first.
 */
export const searchRoutes = [
  route('GET MS/search/services/', {who: 'employer', query: {query: base64}}, ({state, account, query}) =>
    searchFreelancers(state, account, query.query, false),
  ),
  route('GET MS/search/services/myruvo/{path...}', {who: 'employer', path: {path: base64}}, ({state, account, path}) =>
    searchFreelancers(state, account, path.path, true),
  ),
  route('GET MS/search/job', {who: 'freelancer', query: {query: base64}}, ({state, account, query}) =>
    searchJobs(state, account, query.query, false),
  ),
  route('GET MS/search/job/leads', {who: 'freelancer', query: {query: base64}}, ({state, account, query}) =>
    searchJobs(state, account, query.query, true),
  ),

  route('GET MS/search/services/suggestedskills', {who: 'user', query: {query: text}}, ({query}) => ({
    Data: skills
      .filter(({name}) => matchesSearch(name, query.query))
      .slice(0, 10)
      .map(({name}) => ({Key: name, Value: name})),
  })),
  route('GET MS/search/services/locations', {who: 'user', query: {query: text}}, ({state, query}) => ({
    Data: topPlaces(knownPlaces(state).filter(({Key}) => matchesSearch(Key, query.query))),
  })),

  route(
    'GET MS/search/services/subcategorycount/{categoryId}',
    {who: 'employer', path: {categoryId: id}},
    ({state, path}) =>
      levelCounts(
        subCategoriesOf(path.categoryId),
        nameOf(categories, path.categoryId),
        (level) => servicesOf(state).filter(({subCategoryId}) => subCategoryId === level).length,
      ),
  ),
  route(
    'GET MS/search/services/subsubcategorycount/{categoryId}/{subCategoryId}',
    {who: 'employer', path: {categoryId: id, subCategoryId: id}},
    ({state, path}) =>
      levelCounts(
        skillsOf(path.subCategoryId),
        nameOf(subCategories, path.subCategoryId),
        (level) => servicesOf(state).filter((one) => one.skills.includes(nameOf(skills, level))).length,
      ),
  ),
  route(
    'GET MS/search/jobs/subcategorycount/{categoryId}',
    {who: 'freelancer', path: {categoryId: id}},
    ({state, path}) =>
      levelCounts(
        subCategoriesOf(path.categoryId),
        nameOf(categories, path.categoryId),
        (level) => openJobs(state).filter(({subCategoryId}) => subCategoryId === level).length,
      ),
  ),
  route(
    'GET MS/search/jobs/subsubcategorycount/{categoryId}/{subCategoryId}',
    {who: 'freelancer', path: {categoryId: id, subCategoryId: id}},
    ({state, path}) =>
      levelCounts(
        skillsOf(path.subCategoryId),
        nameOf(subCategories, path.subCategoryId),
        (level) => openJobs(state).filter((one) => one.skills.includes(nameOf(skills, level))).length,
      ),
  ),
];
