import {jwtDecode} from 'jwt-decode';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {failUnless} from '@/api/http/guards';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {setUser} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';

/**
 * Loads the freelancer's own record if it is missing: the thread's request needs their id. After a start without a
 * connection the session asks for it again as well, but the thread would show neither an error nor "Try again".
 */
export function useOwnRecord(isMissing: boolean) {
  const dispatch = useAppDispatch();
  return useRequest(
    async () => {
      // An expired token names the user as well, and the request renews it.
      const token = await TokenKeychain.getInternetCredentials('_accessToken');
      const {SID} = jwtDecode<{SID: string}>(token!);
      return failUnless(AccountService.getFLUserInfo(SID), ({data}) => data?.RuvoID);
    },
    {enabled: isMissing, onLoaded: (user) => dispatch(setUser(user))},
  );
}
