import {isRejected, type KycFeePayment, type KycStatus, type KycSubmission} from '@/api/records/kyc';
import {PayMethodType, PayReasonType} from '@/api/records/payments';
import {currency} from '@/foundation/helpers/money';

const fee = 4.95;
export const feeText = currency(fee);

/** An absent `PaymentStatus` means that the status could not be read. */
export const isFeePaid = ({PaymentStatus}: KycStatus) => !!Number(PaymentStatus);

export const isFeeDue = (status: KycStatus) =>
  !isRejected(status.VerificationStatus) && !status.IsKYCRequested && !isFeePaid(status);

export const toFeePayment = (submission: KycSubmission, status: KycStatus, payMethodId: number): KycFeePayment => ({
  VerificationDetail: submission,
  ReasonType: PayReasonType.IdentityFee,
  PaymentModes: [
    {
      PayReasonType: PayReasonType.IdentityFee,
      PayMethodType: PayMethodType.Card,
      PayMethodID: payMethodId,
      PayAmount: fee,
    },
  ],
  KYCID: status.VerificationID,
  KYCAmount: fee,
});
