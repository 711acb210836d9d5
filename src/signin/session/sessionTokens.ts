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

/** Each edition admits only its own kind of account. */
export const isOfThisEdition = (accessToken: string) => isRoleOfThisEdition(getRole(accessToken));

interface Grant {
  access_token: string;
  refresh_token: string;
  client_id: string;
}

let writing: Promise<unknown> = Promise.resolve();

/** Resolves when all three slots are written. */
export async function storeTokens({access_token, refresh_token, client_id}: Grant) {
  const write = Promise.all([
    TokenKeychain.setInternetCredentials('_accessToken', access_token),
    TokenKeychain.setInternetCredentials('_refreshToken', refresh_token),
    TokenKeychain.setInternetCredentials('_clientId', client_id),
  ]);
  writing = write.catch(() => {});
  await write;
}

/** Clearing the slots waits for this, or a pending write would leave a token behind. */
export const tokensAreWritten = () => writing;
