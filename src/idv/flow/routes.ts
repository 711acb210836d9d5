import type {RouteEntry} from '@/foundation/platform/navigation';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import type {PhoneCodeRequest} from '@/api/records/signIn';

declare module '@/foundation/platform/navigation' {
  interface Routes {
    IDVIntro: undefined;
    IDVVerifyPhone: undefined;
    IDVVerifyPhoneOTP: {payload: PhoneCodeRequest};
    IDVPhoneVerified: undefined;
    IDVPersonalInformation: undefined;
    IDVCurrentPhoto: undefined;
    IDVGovId: undefined;
    IDVAddressProof: undefined;
    IDVReviewSubmission: undefined;
    IDVAddCreditCard: undefined;
    IDVPaymentMethodVerification: {item: PaymentMethod};
    IDVPaymentMethodVerificationFailed: {item: PaymentMethod};
    IDVSelectCreditCards: {creditCardList: PaymentMethod[]; IsAddCreditCardPermitted: number};
    IDVCardVerified: undefined;
    IDVReviewSubmissionByFL: undefined;
  }
}

const documentSteps = [
  'IDVPhoneVerified',
  'IDVPersonalInformation',
  'IDVCurrentPhoto',
  'IDVGovId',
  'IDVAddressProof',
] as const;

/** For `resetStack`: this step with the earlier ones beneath it, so that going back walks through them. */
export const stepsUpTo = (step: (typeof documentSteps)[number]): RouteEntry[] =>
  documentSteps.slice(0, documentSteps.indexOf(step) + 1).map((name) => ({name}));
