import {jwtDecode} from 'jwt-decode';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {getAccessToken} from '@/api/http/clients';
import {failUnless} from '@/api/http/guards';
import {setUser} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';

/**
 * Loads the freelancer's own record if it is missing: the thread's request needs their id. The session requests the
 * record only once, so after a start without a connection the thread would wait for ever.
 */
export function useOwnRecord(isMissing: boolean) {
  const dispatch = useAppDispatch();
  return useRequest(
    async () => {
      const {SID} = jwtDecode<{SID: string}>(await getAccessToken());
      return failUnless(AccountService.getFLUserInfo(SID), ({data}) => data?.RuvoID);
    },
    {enabled: isMissing, onLoaded: (user) => dispatch(setUser(user))},
  );
}
