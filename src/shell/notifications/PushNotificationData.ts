/** What the marketplace tells with a notification. Everything is text, and anything can be missing. */
export interface PushNotificationData {
  /** What happened; it decides which screen opens. */
  Route?: string;
  title?: string;
  body?: string;
  JobId?: string;
  JobName?: string;
  /** The job's title where the news is about an agreement. */
  JobTitle?: string;
  JobType?: string;
  /** Under this id the employer follows the job. */
  FollowedID?: string;
  IsProjectUnderDispute?: string;
  SenderId?: string;
  SenderName?: string;
  SenderImageUrl?: string;
  /** The freelancer of a conversation. */
  FreelancerId?: string;
  FreelancerScreenName?: string;
  FreelancerScreenIcon?: string;
  EmployerScreenName?: string;
  EmployerScreenIcon?: string;
  NoOfQuotes?: string;
  CompanyID?: string;
  InvoiceId?: string;
  /** An invoice waits for the money that has arrived. */
  IsPendingInvoice?: string;
  RejectionId?: string;
  /** The freelancer of an agreement. */
  FreelancerID?: string;
  AgreementID?: string;
}
