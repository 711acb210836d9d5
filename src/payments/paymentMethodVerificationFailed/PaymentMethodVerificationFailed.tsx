/*
 * Shows the common failure page for the payment method in the route, without a title action.
 */
import type {ScreenProps} from '@/foundation/platform/navigation';
import {VerificationFailed} from '../verification/VerificationFailed';

export const PaymentMethodVerificationFailed = ({route}: ScreenProps<'PaymentMethodVerificationFailed'>) => (
  <VerificationFailed item={route.params.item} />
);
