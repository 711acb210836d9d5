import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import type {Enveloped} from './records/answers';

const api = settings.BASE_API_URL;

export interface KycDetails {
  /** 0 not submitted, 1 submitted, 2 revised, 3 verified, 4 rejected, 5 draft, 6 to be submitted again. */
  VerificationStatus: number;
}

/** A country, or a state of one. */
export interface CountryStateItem {
  Id: number;
  Name: string;
}

/** Identity verification, and the country and state lists for address forms. */
export const KycService = {
  getKycDetails: (cancelToken?: CancelToken) =>
    authClient.get<Partial<Enveloped<KycDetails>>>(`${api}kyc/getuserkycdetails`, {cancelToken}),

  getAllCountries: (cancelToken?: CancelToken) =>
    authClient.get<CountryStateItem[]>(`${api}accounts/getcountrylist`, {cancelToken}),

  getStateList: (countryId: number | string) =>
    authClient.get<CountryStateItem[]>(`${api}accounts/getstatelistforcountry?countryId=${countryId}`),
};
