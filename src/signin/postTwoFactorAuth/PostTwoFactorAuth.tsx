import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';
import {navigate} from '@/foundation/platform/navigation';
import {VerificationMode} from '@/foundation/tables/codes';
import {selectAccountSecurityDetails, selectBannedCountriesList} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {PIN_TYPE} from '../session/signInRules';
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';
import {tooManyCodes, useTextedCode} from '../shared/useTextedCode';
import {BACKUP_CODE, alternativeMethods} from './alternativeMethods';

/** Other ways to pass the second step, for users without their authenticator app at hand. */
export function PostTwoFactorAuth() {
  const dispatch = useAppDispatch();
  const security = useSelector(selectAccountSecurityDetails);
  const bannedCountries = useSelector(selectBannedCountriesList);
  const {isOpen, startOver} = useChallenge();
  const sendCode = useTextedCode();
  const [chosen, setChosen] = useState(BACKUP_CODE);

  useEffect(() => void dispatch({type: workflowActions.GET_BANNED_COUNTRIES_LIST}), [dispatch]);

  async function confirm() {
    if (chosen === BACKUP_CODE) {
      navigate('BackupCode', {type: PIN_TYPE.BACKUP_CODE, isBackupCode: true, isSMS: false});
      return;
    }
    const isSMS = chosen === VerificationMode.Sms;
    const mayEnterCode = await sendCode({isSMS});
    if (!isOpen()) return;
    if (mayEnterCode) navigate('BackupCode', {type: PIN_TYPE.OTP, isBackupCode: false, isSMS});
    else navigate('IncorrectCode', tooManyCodes);
  }

  return (
    <AuthComponent
      title="Verify Your Identity"
      descriptionText="Choose an alternate two-factor verification method."
      showVerifyIdentitySection
      verifyIdentityOptions={alternativeMethods(security, bannedCountries)}
      selectedOption={chosen}
      handleCheck={({Id}) => setChosen(Id)}
      showSubmitButton
      submitButtonText="Confirm"
      onPressSubmitButton={confirm}
      showBottomView
      showSeparator
      showBottomViewButton1
      bottomViewButton1Title="Login with another account"
      onPressBottomViewButton1={startOver}
    />
  );
}
