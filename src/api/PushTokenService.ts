import axios from 'axios';
import {settings} from '@/foundation/platform/settings';
import {isIOS} from '@/foundation/theme/constants';
import {authClient} from './http/clients';

const api = settings.BASE_API_URL;

/** Registers the devices that get the account's push messages. */
export const PushTokenService = {
  addFirebaseToken: (Token: string) =>
    authClient.post(`${api}accounts/registeruserdevice`, {Token, DeviceType: isIOS ? 0 : 1}),

  updateFirebaseToken: (NewToken: string, Token: string) =>
    authClient.put(`${api}accounts/updateregistereduserdevice`, {Token, NewToken}),

  /** Sent during sign-out, so the caller passes the old token in `headers`. Unlike other requests, it can reject. */
  deleteFirebaseToken: (headers: Record<string, string>, Token: string) =>
    axios.delete(`${api}accounts/deregisteruserdevice`, {headers, data: {Token}}),
};
