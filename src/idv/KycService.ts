import {settings} from '../foundation/platform/settings';
import {authClient, type CancelToken} from '../shell/http/clients';
import type {Enveloped} from '../shell/services/records/answers';

const api = settings.BASE_API_URL;

export interface KycDetails {
  /** 0 not submitted, 1 submitted, 2 revised, 3 verified, 4 rejected, 5 draft, 6 to be submitted again. */
  VerificationStatus: number;
}

/** The check of the user's identity. */
export const KycService = {
  getKycDetails: (cancelToken?: CancelToken) =>
    authClient.get<Partial<Enveloped<KycDetails>>>(`${api}kyc/getuserkycdetails`, {cancelToken}),
};
