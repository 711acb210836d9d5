import {jwtDecode} from 'jwt-decode';
import {getRoleNumberFromDecodedToken} from '@/foundation/helpers/roles';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {isRoleOfThisEdition} from './signInRules';

export interface Claims {
  /** The user's id. */
  SID: string;
  role?: string | string[];
}

export const getRole = (accessToken: string) => getRoleNumberFromDecodedToken(jwtDecode<Claims>(accessToken));

/** Employers have no use for the freelancers' app, and the other way round. */
export const isOfThisEdition = (accessToken: string) => isRoleOfThisEdition(getRole(accessToken));

interface Grant {
  access_token: string;
  refresh_token: string;
  client_id: string;
}

let writing: Promise<unknown> = Promise.resolve();

/** Settles when all three are kept. */
export async function storeTokens({access_token, refresh_token, client_id}: Grant) {
  const write = Promise.all([
    TokenKeychain.setInternetCredentials('_accessToken', access_token),
    TokenKeychain.setInternetCredentials('_refreshToken', refresh_token),
    TokenKeychain.setInternetCredentials('_clientId', client_id),
  ]);
  writing = write.catch(() => {});
  await write;
}

/** Signing out waits, or a token that is just being written would stay behind. */
export const tokensAreWritten = () => writing;
