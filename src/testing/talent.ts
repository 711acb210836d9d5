import type {FreelancerProfileDetails, FreelancerSearchRow} from '@/api/records/freelancers';
import {ok} from './fakeServer';

export const ada: FreelancerSearchRow = {RuvoId: 7, ScreenName: 'Ada', City: 'Porto', Country: 'Portugal'};

export const results = (...Results: FreelancerSearchRow[]) => ok({Data: {Results}});

/** What the profile sheet of `ada` asks for when it opens: a profile with nothing in it. */
export const profileRoutes = (details: Partial<FreelancerProfileDetails> = {}) => ({
  'GET search/services/': results(ada),
  'GET profile/GetFLProfileDetails/7': ok({Data: {IsFavorite: false, CanReport: true, Tags: null, ...details}}),
  'GET profile/GetExpertises/7/50/0': ok({Data: null}),
  'GET profile/getprofileservices/7/1/8': ok({Data: null}),
  'GET profile/getprofileportfolios/7/1/8': ok({Data: {Portfolios: null, TotalPortfolioCount: 0}}),
  'GET search/common/account/reviews/7': ok({Data: {Reviews: null}}),
  'GET profile/getprofiletestimonials/7/1/8': ok({Data: {Testimonials: null, TotalTestimonialCount: 0}}),
  'GET profile/GetProfileOverview/7': ok({Data: {NumServices: 0, Tagline: null, LstTeams: null}}),
});
