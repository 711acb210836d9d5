import axios from 'axios';
import {settings} from '@/foundation/platform/settings';
import {isIOS} from '@/foundation/theme/constants';
import {authClient} from './http/clients';

const api = settings.BASE_API_URL;

/** Which phones get the account's push messages. */
export const PushTokenService = {
  addFirebaseToken: (Token: string) =>
    authClient.post(`${api}accounts/registeruserdevice`, {Token, DeviceType: isIOS ? 0 : 1}),

  updateFirebaseToken: (NewToken: string, Token: string) =>
    authClient.put(`${api}accounts/updateregistereduserdevice`, {Token, NewToken}),

  /** Sent while the user signs out, with the former token in the caller's headers. Unlike all others it can reject. */
  deleteFirebaseToken: (headers: Record<string, string>, Token: string) =>
    axios.delete(`${api}accounts/deregisteruserdevice`, {headers, data: {Token}}),
};
