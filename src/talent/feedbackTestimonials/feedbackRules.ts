import dayjs from 'dayjs';
import type {ReceivedFeedback} from '@/api/records/account';
import {date, isValidDate} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {parseDate} from '@/foundation/helpers/parseDate';
import {isEmployer} from '@/foundation/theme/constants';

const WAITING = 1;
const PUBLISHED = 2;
const AUTO_PUBLISH_DAYS = 7;

/** Whoever left the feedback. */
export const counterpartOf = (feedback: ReceivedFeedback) =>
  isEmployer
    ? ({name: feedback.FreelancerScreenName ?? '', kind: 'freelancer'} as const)
    : ({name: feedback.EmployerScreenName ?? '', kind: 'employer'} as const);

export const formatPayment = ({InvoiceAmountReceived, InvoicePaidDate, BillID}: ReceivedFeedback) =>
  `${currency(InvoiceAmountReceived ?? 0)} paid on ${date(InvoicePaidDate, 'shortDate')} (ID: ${BillID})`;

/** Not clamped: the count goes below zero while the server has yet to publish. */
export function formatAutoPublish({FeedbackStatusID, FeedbackDate}: ReceivedFeedback) {
  if (FeedbackStatusID !== WAITING) return undefined;
  const left = parseDate(FeedbackDate);
  const daysAgo = isValidDate(left) ? dayjs().startOf('day').diff(dayjs(left).startOf('day'), 'day', true) : 0;
  return `Will auto publish in ${AUTO_PUBLISH_DAYS - Math.round(Math.abs(daysAgo))} days`;
}

/** Neither the user nor the passing of time has decided yet whether it shows on the profile. */
export const isUndecided = ({FeedbackStatusID, IsHidden}: ReceivedFeedback) =>
  FeedbackStatusID !== PUBLISHED && !IsHidden;

export const withPublication = (feedback: ReceivedFeedback, isPublished: boolean): ReceivedFeedback => ({
  ...feedback,
  FeedbackStatusID: isPublished ? PUBLISHED : WAITING,
  IsHidden: !isPublished,
});
