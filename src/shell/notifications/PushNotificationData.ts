/** A notification's data payload. All values are strings, and any can be missing. */
export interface PushNotificationData {
  /** The kind of notification, which decides the screen to open. */
  Route?: string;
  title?: string;
  body?: string;
  JobId?: string;
  JobName?: string;
  /** The job's title in agreement notifications. */
  JobTitle?: string;
  JobType?: string;
  /** The id under which the employer follows the job. */
  FollowedID?: string;
  IsProjectUnderDispute?: string;
  SenderId?: string;
  SenderName?: string;
  SenderImageUrl?: string;
  /** The freelancer in message notifications. */
  FreelancerId?: string;
  FreelancerScreenName?: string;
  FreelancerScreenIcon?: string;
  EmployerScreenName?: string;
  EmployerScreenIcon?: string;
  NoOfQuotes?: string;
  CompanyID?: string;
  InvoiceId?: string;
  /** Whether an invoice is waiting for the credited funds. */
  IsPendingInvoice?: string;
  RejectionId?: string;
  /** The freelancer in agreement notifications. */
  FreelancerID?: string;
  AgreementID?: string;
}
