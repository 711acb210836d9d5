import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {settings} from '@/foundation/platform/settings';
import {isEmployer} from '@/foundation/theme/constants';

/** Locations, categories and uploads need a signed-in user. */
export async function signIn() {
  const endpoint = new URL('/__test/signin', settings.BASE_API_URL);
  const user = isEmployer ? 'helena' : 'tomas';
  const answer = await fetch(endpoint, {method: 'POST', body: JSON.stringify({user})});
  const {access_token, refresh_token, client_id} = await answer.json();
  await TokenKeychain.setInternetCredentials('_accessToken', access_token);
  await TokenKeychain.setInternetCredentials('_refreshToken', refresh_token);
  await TokenKeychain.setInternetCredentials('_clientId', client_id);
}
