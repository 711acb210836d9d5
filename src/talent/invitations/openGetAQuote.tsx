import type {BottomSheet} from '@/foundation/overlays/host';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import type {SnackBar} from '../profile/profileContext';
import {GetAQuoteComponent} from './GetAQuoteComponent';
import type {Invitation} from './useGetAQuote';

function confirmationOf({isRehire, freelancerScreenName}: Invitation, isJobApproved: boolean) {
  if (isRehire) return `Success! ${freelancerScreenName} can now accept your job and start working.`;
  if (isJobApproved) return 'Invitation Sent.';
  return "We're looking it over now. We'll invite your selected ruvos once it's approved.";
}

function formTypeOf({isRehire, fromFavorite}: Invitation) {
  if (isRehire) return 'PostJobRehireForm';
  return fromFavorite ? 'PostJobHireMyFavoritesForm' : 'PostJobViewFreelancerProfileForm';
}

export function openGetAQuote(sheet: BottomSheet, snackBar: SnackBar, invitation: Invitation) {
  function onQuoteSent(isJobApproved: boolean) {
    snackBar.show({message: confirmationOf(invitation, isJobApproved)});
    FirebaseAnalytics.logFormSubmission({formType: formTypeOf(invitation), JobSubmit: 'PostExistingJob'});
  }
  sheet.open({
    height: 600,
    avoidKeyboard: true,
    content: <GetAQuoteComponent {...invitation} onQuoteSent={onQuoteSent} />,
  });
}
