/*
 * Puts the feedback form into a bottom sheet and reports the outcome. The hook returns a function
 * that opens the sheet for one invoice; when the form calls back, the caller's onSent runs first,
 * then an app event goes out with the invoice id and the verdict, then the snack bar shows.
 */
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {fireEvent} from '@/foundation/platform/appEvents';
import {isEmployer} from '@/foundation/theme/constants';
import {LeaveFeedbackComponent} from './LeaveFeedbackComponent';

/**
 * The role is picked once, when the module loads: an employer reads "The freelancer can publish…",
 * anyone else "The employer can publish…".
 */
const praised = `The ${isEmployer ? 'freelancer' : 'employer'} can publish your comment to their profile`;
const criticised = 'Your comments have been forwarded to our staff.';

interface Options {
  invoiceId: number;
  /** The other party. */
  screenName?: string | null;
  height: number;
  onSent: () => void;
}

/** Opens the feedback sheet. Once the feedback is sent, it says so and tells the invoice list. */
export function useLeaveFeedback() {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();

  return function leaveFeedback({invoiceId, screenName, height, onSent}: Options) {
    // isPositive comes from the form and picks the second sentence of the message: true adds
    // `praised`, false adds `criticised`.
    function announce(isPositive: boolean) {
      onSent();
      fireEvent('InvoiceFeedbackGiven', undefined, {invoiceId, isPositive});
      snackBar.show({message: `Feedback was left successfully. ${isPositive ? praised : criticised}`});
    }
    sheet.open({
      height,
      avoidKeyboard: true,
      content: (
        <LeaveFeedbackComponent
          feedbackInvoiceID={invoiceId}
          freelancerScreenName={screenName ?? ''}
          onSent={announce}
        />
      ),
    });
  };
}
