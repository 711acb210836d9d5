import type {Applicant} from '@/api/records/quotes';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';

/** The applicant's earnings or, if there are none, the state of their ID verification. */
interface Credential {
  PaymentText: string;
  Icon: IconName;
  IconColor: string;
  IsPendingIcon?: boolean;
}

export interface ApplicantInfo extends Applicant, Credential {
  FLAddress: string;
  IsMember: boolean;
  dateText: string;
  /** Empty when there are no ratings. */
  FeedbackText: string;
}

function getCredential({Earnings, EarningsAllTime, IDVStatus}: Applicant): Credential {
  if (Earnings > 0)
    return {PaymentText: `${currency(Earnings, 0, false)}/yr`, Icon: 'dollar', IconColor: RuvoColor.BLACK};
  if (EarningsAllTime > 0) return {PaymentText: 'Past Earnings', Icon: 'dollar', IconColor: RuvoColor.BLACK};
  if (IDVStatus) return {PaymentText: 'ID Verified', Icon: 'check-circle', IconColor: RuvoColor.TILE_GREEN};
  return {PaymentText: 'Verification Pending', Icon: 'more', IconColor: RuvoColor.PRIMARY, IsPendingIcon: true};
}

/** Omits the current year. */
function formatDay(posted: number | string) {
  const text = date(posted, 'shortDate');
  const [day, year] = text.split(', ');
  return Number(year) === new Date().getFullYear() ? day : text;
}

const prepareApplicant = (applicant: Applicant): ApplicantInfo => ({
  ...applicant,
  ...getCredential(applicant),
  FLAddress: [applicant.CityName, applicant.ProvinceName, applicant.CountryName].filter(Boolean).join(', '),
  IsMember: applicant.MemberType > 0,
  dateText: formatDay(applicant.DatePosted),
  FeedbackText: applicant.FeedbackScore1Year > 0 ? `${applicant.FeedbackScore1Year}%` : '',
});

/** One list per tab. Invitees who sent no quote appear only in the last. */
export function groupApplicants(applicants: Applicant[]) {
  const all = applicants.map(prepareApplicant);
  const quoted = all.filter(({InvitedNotApplied}) => !InvitedNotApplied);
  return [
    {key: 'all', name: 'All Quotes', applicants: quoted},
    {key: 'premium', name: 'Premium', applicants: quoted.filter(({IsPremium}) => IsPremium)},
    {key: 'invited', name: 'Invited', applicants: quoted.filter(({Invited}) => Invited)},
    {key: 'hired', name: 'Hired', applicants: quoted.filter(({IsAwarded}) => IsAwarded)},
    {
      key: 'nothired',
      name: 'Invited - Not Applied',
      applicants: all.filter(({InvitedNotApplied}) => InvitedNotApplied),
    },
  ];
}
export type ApplicantLists = ReturnType<typeof groupApplicants>;
