import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {closeScreen, navigate} from '@/foundation/platform/navigation';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {selectUserDetail, setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {toMethod} from './securityMethods';

async function loadSecurity(cancelToken: CancelToken) {
  const details = await AuthService.getAccountSecurityDetails(cancelToken);
  if (hasFailed(details)) return details;
  const method = toMethod(details.data.SecurityType);
  // The rest of the screen works without the codes.
  const codes = method === 'twoFactor' ? await AccountService.get2FABackupCodes() : undefined;
  const backupCodes = codes && !hasFailed(codes) && Array.isArray(codes.data) ? codes.data : [];
  return {data: {method, backupCodes, isPhoneVerified: !!details.data.IsUserHasVerifiedPhoneNumber}};
}

/** The account's security; undefined while it loads or reloads, so that no outdated backup code is shown. */
export function useEditAccountSecurity(screenKey: string) {
  const dispatch = useAppDispatch();
  const showError = useShowError();
  const {IsFromIncorrectSecurityAnswers} = useSelector(selectUserDetail);

  const {data, isReloading, reload} = useRequest(loadSecurity, {
    onFailed(failure) {
      showError(failure);
      // Not `goBack`: the questions may be open above this screen.
      closeScreen(screenKey);
    },
  });
  useAppEvent('PhoneVerified', 'EditAccountSecurity', reload);
  useAppEvent('RefreshEditAccountSecurity', 'EditAccountSecurity', reload);

  useEffect(() => {
    if (!IsFromIncorrectSecurityAnswers) return;
    dispatch(setUserDetail({IsFromIncorrectSecurityAnswers: false}));
    navigate('SetupSecurityQuestions', {IsEditAccount: true, IsFromIncorrectSecurityAnswers: true});
  }, [IsFromIncorrectSecurityAnswers, dispatch]);

  return isReloading ? undefined : data;
}
