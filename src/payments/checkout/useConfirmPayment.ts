import {Keyboard} from 'react-native';
import {useForm} from '@/foundation/controls/useForm';
import {useRuvoPayment} from './RuvoPaymentProvider';
import type {PaymentSuccess} from './sendPayment';

/** The last press of a checkout: asks for the terms first, and pays once however often it is pressed. */
export function useConfirmPayment(onPaid: (payment: PaymentSuccess) => void) {
  const {canPay, processPayment} = useRuvoPayment();
  const form = useForm({
    values: {hasAgreed: false},
    checks: {hasAgreed: (hasAgreed) => !hasAgreed && 'Please acknowledge the terms.'},
    async submit() {
      // A field that keeps the focus could change the amount on screen while the request runs.
      Keyboard.dismiss();
      const payment = await processPayment();
      if (payment) onPaid(payment);
    },
  });
  const {hasAgreed} = form.values;

  return {
    hasAgreed,
    toggleAgreement: () => form.set({hasAgreed: !hasAgreed}),
    reminder: form.messages.hasAgreed,
    /** For the `RuvoLoadingButton`. */
    button: {disabled: !canPay, isLoading: form.isSubmitting, onPress: form.submit},
  };
}
