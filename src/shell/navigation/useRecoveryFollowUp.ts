import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {canNavigateTo, navigate} from '@/foundation/platform/navigation';
import {selectUserDetail} from '../store/slices';

/** Lets the first screens render first. */
const FIRST_DELAY = 500;
const RETRY_DELAY = 100;

/** Leads a user who got in with a mailed code to new security questions. `EditAccountSecurity` clears the flag. */
export function useRecoveryFollowUp(isUnderMaintenance: boolean) {
  const {IsFromIncorrectSecurityAnswers} = useSelector(selectUserDetail);

  useEffect(() => {
    if (!IsFromIncorrectSecurityAnswers || isUnderMaintenance) return;
    // The app stack may mount later than the drawer, and a navigation before that would be lost.
    function open() {
      if (canNavigateTo('EditAccountSecurity')) navigate('EditAccountSecurity');
      else timer = setTimeout(open, RETRY_DELAY);
    }
    let timer = setTimeout(open, FIRST_DELAY);
    return () => clearTimeout(timer);
  }, [IsFromIncorrectSecurityAnswers, isUnderMaintenance]);
}
