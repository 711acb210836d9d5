/*
 * Runs the verification form as a screen of its own and tells the rest of the app about the
 * outcome through an event.
 */
import {fireEvent} from '@/foundation/platform/appEvents';
import {closeScreen, replaceScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {VerificationForm} from '../verification/VerificationForm';

export const PaymentMethodVerification = ({route}: ScreenProps<'PaymentMethodVerification'>) => (
  <VerificationForm
    item={route.params.item}
    onVerified={() => fireEvent('updateAllAvailablePayMethods')}
    onSuccessSheetClosed={() => closeScreen(route.key)}
    onRefused={(item) => {
      // Sends the refused item along with the event. The form stays open for another attempt
      // unless the item is marked as failed.
      fireEvent('updateAllAvailablePayMethods', undefined, {IsReplace: true, item});
      if (item.PaymentVerificationFailed) replaceScreen(route.key, 'PaymentMethodVerificationFailed', {item});
    }}
  />
);
