import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import type {EmployerDetails, EmployerFeedback} from '@/api/records/account';

export type ShownFeedback = EmployerFeedback & {FeedbackDateText: string};

/** An employer record with the display fields that `decorateEmployerSummary` adds. */
export interface EmployerSummary extends Omit<EmployerDetails, 'Feedbacks'> {
  Feedbacks: ShownFeedback[];
  ShowFeedback: boolean;
  EmpAddress: string;
  ShowPayment: boolean;
  /** "12,500 Spent" */
  PaymentText?: string;
  ShowAvgFeedback: boolean;
  /** "92%" */
  AverageFeedbackText?: string;
  /** Whether a separator dot precedes the feedback chip. */
  ShowRatingsDot: boolean;
  /** "2 (66%)" */
  JobsPaidText: string;
  InvoicesPaidText: string;
}

const withShare = (part: number, whole: number) => `${part} (${whole ? Math.trunc((part / whole) * 100) : 0}%)`;

export const prepareFeedbacks = (feedbacks: EmployerFeedback[] | null): ShownFeedback[] =>
  (feedbacks ?? []).map((feedback) => ({...feedback, FeedbackDateText: date(feedback.FeedbackDate, 'timeAgo')}));

export function decorateEmployerSummary(employer: EmployerDetails): EmployerSummary {
  const {Payment, AverageFeedback, City, State, Country} = employer;
  const ShowPayment = Payment > 0;
  const ShowAvgFeedback = AverageFeedback > 0;
  return {
    ...employer,
    Feedbacks: prepareFeedbacks(employer.Feedbacks),
    ShowFeedback: !!employer.Feedbacks?.length,
    EmpAddress: [City, State, Country].filter(Boolean).join(', '),
    ShowPayment,
    PaymentText: ShowPayment ? `${currency(Payment, 0, false)} Spent` : undefined,
    ShowAvgFeedback,
    AverageFeedbackText: ShowAvgFeedback ? `${AverageFeedback}%` : undefined,
    ShowRatingsDot: ShowPayment || !!employer.IDVStatus || !!employer.HasVerifiedPaymentMethod,
    JobsPaidText: withShare(employer.JobsPaid ?? 0, employer.JobsPosted),
    InvoicesPaidText: withShare(employer.InvoicesPaid ?? 0, employer.TotalInvoices),
  };
}
