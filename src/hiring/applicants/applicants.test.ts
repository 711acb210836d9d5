import type {Applicant} from '@/api/records/quotes';
import {groupApplicants, type ApplicantInfo} from './applicants';

beforeEach(() => jest.useFakeTimers({now: Date.UTC(2026, 5, 1)}));

test('whoever was invited and sent no quote stands in the last tab only', () => {
  const people: Partial<Applicant>[] = [
    {ScreenName: 'Ann', Invited: true, IsPremium: true, IsAwarded: true},
    {ScreenName: 'Ben', Invited: true, IsPremium: true, InvitedNotApplied: true},
    {ScreenName: 'Cleo'},
  ];
  const tabs = groupApplicants(people as Applicant[]).map(({applicants}) =>
    applicants.map(({ScreenName}) => ScreenName),
  );
  expect(tabs).toEqual([['Ann', 'Cleo'], ['Ann'], ['Ann'], ['Ann'], ['Ben']]);
});

test.each<[Partial<Applicant>, Partial<ApplicantInfo>]>([
  [{Earnings: 12500.4, EarningsAllTime: 90000}, {PaymentText: '12,500/yr'}],
  [
    {Earnings: 0, EarningsAllTime: 1, IDVStatus: true},
    {PaymentText: 'Past Earnings', Icon: 'dollar'},
  ],
  [{IDVStatus: true}, {PaymentText: 'ID Verified'}],
  [{}, {PaymentText: 'Verification Pending', IsPendingIcon: true}],
  [{DatePosted: Date.UTC(2026, 0, 5, 12)}, {dateText: 'Jan 05'}],
  [{DatePosted: Date.UTC(2025, 0, 5, 12)}, {dateText: 'Jan 05, 2025'}],
  [{ProvinceName: 'Texas', CountryName: 'United States'}, {FLAddress: 'Texas, United States'}],
])('an applicant with %j shows %j', (applicant, shown) => {
  expect(groupApplicants([applicant as Applicant])[0].applicants[0]).toMatchObject(shown);
});
