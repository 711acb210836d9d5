/*
 * Answers the requests behind a freelancer's profile page: overview, services, portfolio,
 * testimonials and reviews. Routes that carry a ruvoId go through readableProfile, which decides
 * whether the account may read that profile, and then reshape parts of the record for the client.
 * Reviews are put together from published invoice feedback and earlier reviews, and two routes
 * present them differently. Nothing here changes the state.
 */
import {id} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import type {State} from '../state/state';
import {categories, nameOf, subCategories} from '../world/categories';
import {attachedPortfolio} from '../world/freelancers';
import {findJob, pageOf} from '../world/jobRules';
import {toHtml} from '../world/jobs';
import {employerOf, freelancerExists, freelancerFigures, freelancerOf, placeOf} from '../world/people';
import type {Freelancer, PortfolioItem} from '../world/records';

/**
 * Gives for example 'Mar 01, 2099'. No time zone is set, so the day is the one in the server's
 * local zone.
 */
const formatDate = (date: number) =>
  new Date(date).toLocaleDateString('en-US', {month: 'short', day: '2-digit', year: 'numeric'});

/** Employers can read any profile, freelancers only their own. */
function readableProfile(state: State, account: Account, ruvoId: number) {
  // Existence is tested first, so a freelancer who asks for an unknown id hears that it does not
  // exist, not that it belongs to somebody else.
  if (!freelancerExists(state, ruvoId)) refuse('This freelancer does not exist.');
  if (account.edition === 'freelancer' && ruvoId !== account.id) refuse('This profile belongs to somebody else.');
  return freelancerOf(state, ruvoId);
}

/**
 * Collects a freelancer's reviews, newest first. Invoice feedback is brought into the same shape
 * as earlierReviews by adding the employer's name and picture and the job title. A freelancer
 * without earlier reviews gets an empty list for them.
 */
function reviewsOf(state: State, {ruvoId, earlierReviews = []}: Freelancer) {
  const onInvoices = state.invoices.flatMap((invoice) => {
    const feedback = invoice.feedback.employer;
    // Returning an empty array makes flatMap drop the invoice. That covers other freelancers'
    // invoices, invoices without employer feedback and feedback that is not published.
    if (invoice.ruvoId !== ruvoId || feedback?.status !== 'published') return [];
    const employer = employerOf(state, invoice.employerId);
    return [
      {...feedback, employer: employer.name, picture: employer.picture, job: findJob(state, invoice.jobId).title},
    ];
  });
  // The spread builds a new array, so sorting does not reorder the stored earlierReviews.
  return [...onInvoices, ...earlierReviews].sort((a, b) => b.date - a.date);
}

/**
 * Short form of a portfolio item, shared by the portfolio list and the service description.
 */
const cover = ({id: PortfolioId, name: PortfolioName, cover: CoverImage}: PortfolioItem) => ({
  PortfolioId,
  PortfolioName,
  CoverImage,
});

/**
 * Path fields of the paged routes. The page size is fixed in each URL and passed to pageOf
 * separately.
 */
const Page = {ruvoId: id, page: id};

export const profileRoutes = [
  route('GET profile/GetFLProfileDetails/{ruvoId}', {who: 'user', path: {ruvoId: id}}, ({state, account, path}) => {
    const freelancer = readableProfile(state, account, path.ruvoId);
    const figures = freelancerFigures(state, freelancer);
    const {ruvoId, membership} = freelancer;
    // The most recently opened room between this freelancer and a job of the asking account.
    // Without one the result is undefined, and the answer falls back to job 0 with an empty name.
    const lastHire = state.rooms
      .filter((room) => room.ruvoId === ruvoId && findJob(state, room.jobId).employerId === account.id)
      .sort((a, b) => b.opened - a.opened)[0];
    // IsFavorite, Tags and CanReport describe the asking account's relation to the freelancer, so
    // two employers can get different answers for one profile. CanReport turns false once that
    // account has reported the profile. MembershipTypeId is 1 for Basic, 2 for Basic+ and 3 for
    // any other membership.
    return {
      Data: {
        FreelancerScreenName: freelancer.name,
        FreelancerLocation: placeOf(freelancer).Key,
        FreelancerSeoURL: `/freelancers/${ruvoId}`,
        MembershipType: membership,
        MembershipTypeId: {Basic: 1, 'Basic+': 2}[membership] ?? 3,
        YearlyEarning: figures.lastYear,
        YearlyRating: figures.feedback,
        OverAllEarning: figures.allTime,
        IDVStatus: freelancer.isVerified,
        IsIDVNotRequired: false,
        IsWhatsAppConnectAllowed: freelancer.allowsWhatsApp,
        ProfileVideoURL: freelancer.video,
        LinkedInLink: freelancer.linkedIn ?? '',
        FacebookLink: freelancer.facebook ?? '',
        WebsiteURL: freelancer.website,
        IsFavorite: state.favourites.some((one) => one.employerId === account.id && one.ruvoId === ruvoId),
        Tags: state.tags
          .filter(({employerId, ruvoIds}) => employerId === account.id && ruvoIds.includes(ruvoId))
          .map(({id: Value, name: Key}) => ({Key, Value})),
        CanReport: !state.profileReports.some((one) => one.employerId === account.id && one.ruvoId === ruvoId),
        LastHiredJobId: lastHire?.jobId ?? 0,
        LastHiredJobName: lastHire ? findJob(state, lastHire.jobId).title : '',
      },
    };
  }),

  route('GET profile/GetProfileOverview/{ruvoId}', {who: 'employer', path: {ruvoId: id}}, ({state, account, path}) => {
    const freelancer = readableProfile(state, account, path.ruvoId);
    // The bio is stored with plain line breaks and sent with `<br />` in their place. Of the
    // attached files the client gets just the name and the address.
    return {
      Data: {
        NumServices: freelancer.services.length,
        Tagline: freelancer.tagline,
        BioOrAboutCompany: freelancer.bio.replaceAll('\n', '<br />'),
        WorkTerms: freelancer.workTerms,
        IsCompany: freelancer.isCompany,
        OperatingSince: freelancer.since,
        LstTeams: freelancer.team,
        LstAttachedFiles: freelancer.files.map(({FileName, FileURL}) => ({FileName, FileAccessDetails: FileURL})),
        EmbeddedVideo: freelancer.video,
      },
    };
  }),

  ...([8, 6] as const).map((size) =>
    route(
      `GET profile/getprofiletestimonials/{ruvoId}/{page}/${size}`,
      {who: 'user', path: Page},
      ({state, account, path}) => {
        // Runs for both page sizes, 8 and 6, which exist as separate routes because the size is a
        // fixed part of the URL. The total counts all testimonials, not those on the page.
        const {testimonials} = readableProfile(state, account, path.ruvoId);
        return {
          Data: {
            Testimonials: pageOf(testimonials, path.page, size).map((one) => ({
              TestimonialId: one.id,
              ReviewerName: one.name,
              TestimonialMessage: one.message,
            })),
            TotalTestimonialCount: testimonials.length,
          },
        };
      },
    ),
  ),

  route('GET profile/GetExpertises/{ruvoId}/50/0', {who: 'employer', path: {ruvoId: id}}, ({state, account, path}) => ({
    Data: readableProfile(state, account, path.ruvoId).skills,
  })),

  route(
    'GET profile/getprofileservices/{ruvoId}/{page}/8',
    {who: 'employer', path: Page},
    ({state, account, path}) => ({
      Data: pageOf(readableProfile(state, account, path.ruvoId).services, path.page, 8).map((service) => ({
        ServiceId: service.id,
        ServiceName: service.name,
        ServiceRate: service.hourlyRate,
        ServiceMinBudget: service.minimumBudget,
        CoverImage: service.cover,
        LstSkills: service.skills.join(','),
      })),
    }),
  ),

  route(
    'GET profile/GetServiceDescription/{ruvoId}/{serviceId}',
    {who: 'employer', path: {ruvoId: id, serviceId: id}},
    ({state, account, path}) => {
      const profile = readableProfile(state, account, path.ruvoId);
      // The search stays within this profile, so the id of another freelancer's service is refused
      // too.
      const service =
        profile.services.find((one) => one.id === path.serviceId) ?? refuse('This service does not exist.');
      // Services without their own html get it from the plain description through toHtml. The
      // portfolio covers are those that attachedPortfolio finds for this service within the
      // profile.
      return {
        Data: {
          ServiceName: service.name,
          ServiceDescription: service.description,
          ServiceDescriptionHtml: service.html ?? toHtml(service.description),
          ServiceCategory: nameOf(categories, service.categoryId),
          ServiceSubCategory: nameOf(subCategories, service.subCategoryId),
          LstSkills: service.skills.join(','),
          LstPortfolios: attachedPortfolio(profile, service).map(cover),
        },
      };
    },
  ),

  route(
    'GET profile/getprofileportfolios/{ruvoId}/{page}/8',
    {who: 'employer', path: Page},
    ({state, account, path}) => {
      const {portfolio} = readableProfile(state, account, path.ruvoId);
      // The count comes from the whole portfolio, so the client can work out how many pages there
      // are.
      return {Data: {Portfolios: pageOf(portfolio, path.page, 8).map(cover), TotalPortfolioCount: portfolio.length}};
    },
  ),

  route(
    'GET profile/GetPortfolioDescription/{portfolioId}',
    {who: 'user', path: {portfolioId: id}},
    ({state, path}) => {
      // The URL has no freelancer id, so the owner is found by searching the portfolios for the
      // item.
      const owner = state.freelancers.find(({portfolio}) => portfolio.some((one) => one.id === path.portfolioId));
      const item = owner?.portfolio.find((one) => one.id === path.portfolioId);
      // Testing both values also tells the compiler that they are defined from here on.
      if (!owner || !item) return refuse('This piece of work does not exist.');
      // Services lists those of the owner that show this item. `includes` compares by identity, so
      // it depends on attachedPortfolio returning the very objects of owner.portfolio and not
      // copies. DisplayIndex counts the files from 0.
      return {
        Data: {
          Files: item.files.map((file, DisplayIndex) => ({...file, DisplayIndex})),
          Skills: item.skills.join(','),
          Services: owner.services
            .filter((service) => attachedPortfolio(owner, service).includes(item))
            .map(({name: ServiceName}) => ({ServiceName})),
        },
      };
    },
  ),

  route(
    'GET profile/getprofilefeedbacks/{ruvoId}/{page}/8',
    {who: 'employer', path: Page},
    ({state, account, path}) => {
      // readableProfile runs first and can refuse. Paging is applied to the merged list, so a page
      // can mix invoice feedback with earlier reviews, and the total covers both.
      const reviews = reviewsOf(state, readableProfile(state, account, path.ruvoId));
      return {
        Data: {
          LstFeedbacks: pageOf(reviews, path.page, 8).map((review) => ({
            EmployerImage: review.picture,
            EmployerScreenName: review.employer,
            FeedbackDate: formatDate(review.date),
            FeedbackComments: review.comment,
            JobTitle: review.job,
          })),
          TotalFeedbackCount: reviews.length,
        },
      };
    },
  ),

  route(
    'GET search/common/account/reviews/{ruvoId}',
    {who: 'employer', path: {ruvoId: id}},
    ({state, account, path}) => {
      const freelancer = readableProfile(state, account, path.ruvoId);
      const figures = freelancerFigures(state, freelancer);
      // Sends the full list of reviews without paging. Their dates go out as stored numbers here,
      // while getprofilefeedbacks formats them; MemberSince is formatted in both senses of the
      // page's style, as text like 'Mar 01, 2099'.
      return {
        Data: {
          MemberSince: formatDate(freelancer.joined),
          Earning12Month: figures.lastYear,
          EarningAllTime: figures.allTime,
          NoOfEmployerWorkedFor: figures.employers,
          NoOfPaidInvoices: figures.invoices,
          HighestEarningFromEmployer: figures.highest,
          IDVStatus: freelancer.isVerified,
          Reviews: reviewsOf(state, freelancer).map((review) => ({
            ImageUrl: review.picture,
            EmployerName: review.employer,
            DatePosted: review.date,
            ReviewComment: review.comment,
            JobName: review.job,
          })),
        },
      };
    },
  ),
];
