import {Base64} from 'js-base64';
import {withoutBrokenCharacters} from '@/foundation/helpers/displayText';
import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {failUnless, requireBody, sendOnce} from './http/guards';
import type {Enveloped} from './records/answers';
import type {ProfileOverviewUpdate, PublishedPortfolioPage, ServiceDetails, ServiceSave} from './records/profile';

const profile = `${settings.BASE_API_URL}profile/`;

const percentEncode = (text: string) => encodeURIComponent(withoutBrokenCharacters(text));

/** What a freelancer changes on their own profile. */
export const ProfileService = {
  getProfileCoverImages: () => authClient.get(`${profile}profilecovergalleryimages/`),

  getServiceDetails: (serviceId: number, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<ServiceDetails>>(`${profile}getservicedetails/${serviceId}`, {cancelToken}),

  getPortfolioList: (ruvoId: number, page: number, pageSize: number, cancelToken?: CancelToken) =>
    requireBody(
      authClient.get<PublishedPortfolioPage>(`${profile}portfolios/${ruvoId}/${page}/${pageSize}?visibility=1`, {
        cancelToken,
      }),
    ),

  /** `Key` is a job title. */
  getDedicatedResourceNameSuggestions: (text: string, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<{Key: string}[]>>(
      `${profile}getresourcetitles?query=${percentEncode(text).replaceAll('*', '%2A')}`,
      {cancelToken},
    ),

  updateProfile: (update: ProfileOverviewUpdate) =>
    requireBody(authClient.put(`${profile}updateprofile`, update, {noRetry: true})),

  /** Answers with the flagged words, separated by commas, or with nothing. `noRetry`, because a save follows. */
  findDisallowedWords: (text: string) =>
    failUnless(
      authClient.post<string | null>(
        `${profile}finddisallowedwords`,
        JSON.stringify(Base64.encode(percentEncode(text))),
        {noRetry: true},
      ),
      ({status, data}) => status === 200 && (!data || typeof data === 'string'),
    ),

  addService: (service: ServiceSave) =>
    sendOnce((once) => requireBody(authClient.post(`${profile}saveservice`, service, once))),

  editService: (service: ServiceSave) =>
    requireBody(authClient.post(`${profile}updateservice`, service, {noRetry: true})),

  /** Takes a link or an embed code. */
  updateEmbedVideo: (text: string) =>
    failUnless(
      authClient.put(`${profile}updateembeddedvideo`, JSON.stringify(text)),
      ({status}) => status === 200,
      'Unknown error',
    ),
};
