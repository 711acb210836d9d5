import type {Nullable} from './answers';
import type {PaymentMode} from './payments';

export const IDVStatus = {
  NotSubmitted: 0,
  Submitted: 1,
  Revised: 2,
  Verified: 3,
  Rejected: 4,
  Draft: 5,
  ResubmitRequested: 6,
} as const;

type Status = number | null | undefined;

export const isRejected = (status: Status) => status === IDVStatus.Rejected || status === IDVStatus.ResubmitRequested;
export const isUnderReview = (status: Status) => status === IDVStatus.Submitted || status === IDVStatus.Revised;
/** Under review or verified: nothing is left for the user to do. */
export const isSubmitted = (status: Status) => isUnderReview(status) || status === IDVStatus.Verified;

export const AccountType = {Individual: 0, Company: 1} as const;

/** The slot of a document in the verification record. */
export const KycAttachmentKinds = {Selfie: 0, IdFront: 1, IdBack: 2, AddressProof: 3} as const;
export type KycAttachmentKind = (typeof KycAttachmentKinds)[keyof typeof KycAttachmentKinds];

/** What the user types or chooses, as opposed to uploads. */
export type KycDraft = Nullable<{
  AccountType: number;
  FirstName: string;
  LastName: string;
  StreetAddress: string;
  City: string;
  CountryID: number;
  Country: string;
  StateID: number;
  State: string;
  Zip: string;
  GIDDocumentType: string;
  APDocumentType: string;
  /** The user's description of an address proof of the type "Other". */
  APDocumentTypeDetail: string;
}>;

/** The user's verification record. GID is the government ID, AP the address proof. */
export type KycDetails = KycDraft &
  Nullable<{
    VerificationStatus: number;
    SelfiePhotoFileGroupID: number;
    SelfiePhotoFileURL: string;
    GIDFrontFileGroupID: number;
    GIDFrontFileURL: string;
    GIDFrontFileName: string;
    GIDBackFileGroupID: number;
    GIDBackFileURL: string;
    GIDBackFileName: string;
    APFileGroupID: number;
    APFileURL: string;
    APFileName: string;
    /** In a draft: the step is done. After a review: the reviewer accepted it. */
    IsPersonalDetailAccepted: boolean;
    IsSelfieAccepted: boolean;
    IsGIDAccepted: boolean;
    IsAPAccepted: boolean;
  }> &
  /** The reviewer's messages. One that reads "Other" stands for its `OtherDetail`. */
  Nullable<Record<`${'PD' | 'SP' | 'GID' | 'AP'}StatusMessage${'' | 'OtherDetail'}`, string>>;

/** A missing group is 0. */
export interface KycSubmission extends KycDraft {
  SelfiePhotoFileGroupID: number;
  GIDFrontFileGroupID: number;
  GIDBackFileGroupID: number;
  APFileGroupID: number;
}

/** A freelancer's card and fee. */
export type KycStatus = Nullable<{
  VerificationStatus: number;
  VerificationID: number;
  /** The card that is linked to the verification. */
  PayMethodId: number;
  PayMethodStatus: number;
  /** 0 while the fee is unpaid. */
  PaymentStatus: number;
  /** The marketplace asked for this verification, so it is free. */
  IsKYCRequested: boolean;
}>;

export interface KycFeePayment {
  VerificationDetail: KycSubmission;
  ReasonType: number;
  PaymentModes: PaymentMode[];
  KYCID: KycStatus['VerificationID'];
  KYCAmount: number;
}

/** Any other number: the limit is reached and only support can help. */
export const AddCardPermission = {Allowed: 0, RemoveOneFirst: 1} as const;

/** What a move to another country would undo. */
export type AddressChangeFlags = Nullable<{
  /** Forbids the move. */
  IsProcessingNonUSBankTransactions: boolean;
  IsKYCSubmitted: boolean;
  IsKYCVerified: boolean;
  IsNonUSBankAccountExists: boolean;
  IsPaypalAccountExists: boolean;
  IsWireTransferExists: boolean;
  /** Each of these three is true while withdrawals to that kind of account are pending. */
  IsNonUSBankTransactionsExists: boolean;
  IsPaypalTransactionsExists: boolean;
  IsWireTransferTransactionsExists: boolean;
}>;
