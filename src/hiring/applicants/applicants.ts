import type {Applicant} from '@/api/records/quotes';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';

/** What stands for the freelancer's money: earnings, else how far the check of the identity has come. */
interface Proof {
  PaymentText: string;
  Icon: IconName;
  IconColor: string;
  IsPendingIcon?: boolean;
}

export interface ApplicantInfo extends Applicant, Proof {
  FLAddress: string;
  IsMember: boolean;
  dateText: string;
  /** Empty when there are no ratings. */
  FeedbackText: string;
}

function getProof({Earnings, EarningsAllTime, IDVStatus}: Applicant): Proof {
  if (Earnings > 0)
    return {PaymentText: `${currency(Earnings, 0, false)}/yr`, Icon: 'dollar', IconColor: RuvoColor.BLACK};
  if (EarningsAllTime > 0) return {PaymentText: 'Past Earnings', Icon: 'dollar', IconColor: RuvoColor.BLACK};
  if (IDVStatus) return {PaymentText: 'ID Verified', Icon: 'check-circle', IconColor: RuvoColor.TILE_GREEN};
  return {PaymentText: 'Verification Pending', Icon: 'more', IconColor: RuvoColor.PRIMARY, IsPendingIcon: true};
}

/** Without the year while it is this one. */
function writeDay(posted: number | string) {
  const text = date(posted, 'shortDate');
  const [day, year] = text.split(', ');
  return Number(year) === new Date().getFullYear() ? day : text;
}

const prepareApplicant = (applicant: Applicant): ApplicantInfo => ({
  ...applicant,
  ...getProof(applicant),
  FLAddress: [applicant.CityName, applicant.ProvinceName, applicant.CountryName].filter(Boolean).join(', '),
  IsMember: applicant.MemberType > 0,
  dateText: writeDay(applicant.DatePosted),
  FeedbackText: applicant.FeedbackScore1Year > 0 ? `${applicant.FeedbackScore1Year}%` : '',
});

/** The tabs of the sheet. Whoever was invited and sent no quote stands in the last one only. */
export function sortApplicants(applicants: Applicant[]) {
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
export type ApplicantLists = ReturnType<typeof sortApplicants>;
