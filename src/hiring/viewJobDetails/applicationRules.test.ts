/*
 * Checks the two rules behind a freelancer's view of a job, without rendering anything.
 * getApplication turns a job into the main button's text and state and a status line;
 * getApplyRestriction says why this person may not apply, or gives undefined if nothing stands in
 * the way. Each table row changes a few fields of a small base record, so the name of a row tells
 * which field decides.
 */
import type {UserDetail} from '@/shell/store/slices';
import {getApplication, getApplyRestriction} from './applicationRules';
import type {ViewedJob} from './jobRecord';

const applied = {AppliedDate: '1700000000000'};
const hired = {...applied, HiredDate: '1700000000000'};
const invited = {IsFreelancerInvited: true};

// The columns are the name, the changed fields, the button text, the status line and the button
// state. JobStatus 8 keeps an invitation open whatever its key, while the default 0 makes it count
// as declined. A closed job drops the "declined" text, but a quote already sent can still be
// viewed.
test.each<[string, Partial<ViewedJob>, string, string, 'possible' | 'disabled']>([
  ['an open job', {}, 'Send Quote', '', 'possible'],
  ['a closed job', {IsOpen: false}, 'Send Quote', '', 'disabled'],
  ['an open invitation', {...invited, JobStatus: 8, InvitationDeclinedKey: '1-2'}, 'Send Quote', '', 'possible'],
  ['an invitation without a key', {...invited, JobStatus: 8, InvitationDeclinedKey: ''}, 'Send Quote', '', 'possible'],
  ['a declined invitation', {...invited, InvitationDeclinedKey: ''}, 'Send Quote', 'Previously declined.', 'disabled'],
  ['a closed job after declining', {...invited, IsOpen: false}, 'Send Quote', '', 'disabled'],
  ['a quoted, closed job', {...applied, IsOpen: false}, 'View Quote', "You've applied to this job.", 'possible'],
  ['a hire', {...hired, QuoteStatus: 5}, 'View Quote', 'Hiring confirmed. Awaiting acceptance.', 'possible'],
  ['an accepted hire', {...hired, QuoteStatus: 3, IsHired: true}, 'View Quote', 'Job accepted.', 'possible'],
  ['a hire taken back', {...hired, QuoteStatus: 15}, 'View Quote', "You've applied to this job.", 'possible'],
  ['a declined hire', {...hired, QuoteStatus: 17}, 'Send Quote', 'Previously declined.', 'disabled'],
  ['a declined hire by its job', {...hired, JobStatus: 7}, 'Send Quote', 'Previously declined.', 'disabled'],
])('%s', (_, job, primaryText, jobApplicationStatus, state) => {
  // The row is spread over an open job with JobStatus 0, so a row with JobStatus 8 replaces that
  // 0.
  expect(getApplication({IsOpen: true, JobStatus: 0, ...job} as ViewedJob)).toEqual({
    primaryText,
    jobApplicationStatus,
    disabled: state === 'disabled',
  });
});

/**
 * 999.99 lies just under the earnings limit and the 1000 of `proven` just on it, so the limit
 * itself is enough.
 */
const nobody = {IDVStatus: false, IsIDVNotRequired: false, MembershipTypeId: 1, OverAllEarning: 999.99};
const proven = {...nobody, OverAllEarning: 1000};
/**
 * One paid invoice is the whole difference between an employer who takes anybody and one who wants
 * proof.
 */
const newcomer = {HasVerifiedPaymentMethod: false, IDVStatus: false, InvoicesPaid: 0};
const payer = {...newcomer, InvoicesPaid: 1};
const canadian = {Email: 'a@b.ca', Country: {Value: 'Canada'}, Timezone: {Value: 'Eastern Time'}} as UserDetail;
/**
 * The capitals test that countries are compared without regard to case: "Canada" matches
 * "Montréal, CANADA".
 */
const fromCanada = {LocationOption: 1, Locations: [{Key: 'Montréal, CANADA'}]};
const fromTexas = {LocationOption: 1, Locations: [{Key: 'Texas, United States'}]};

// The second column is the expected reason. If both proof and place fail, "idv" wins. Time zones
// match inside a longer text, as in "(UTC-05:00) Eastern Time", but unlike countries they are
// case-sensitive, so "EASTERN TIME" does not match. A user with an email but no country is
// refused, whereas an empty record means still loading and restricts nothing.
test.each([
  ['a newcomer takes quotes from everybody', undefined, {}, newcomer, nobody, canadian],
  ['a paying employer wants proven freelancers', 'idv', {}, payer, nobody, canadian],
  ['and finds one', undefined, {}, payer, proven, canadian],
  ['proof comes before place', 'idv', fromTexas, payer, nobody, canadian],
  ['the right country', undefined, fromCanada, payer, proven, canadian],
  ['the wrong country', 'location', fromTexas, newcomer, nobody, canadian],
  ['an empty list', 'location', {LocationOption: 1, Locations: []}, newcomer, nobody, canadian],
  [
    'the right time zone',
    undefined,
    {LocationOption: 2, TimeZones: ['(UTC-05:00) Eastern Time']},
    payer,
    proven,
    canadian,
  ],
  ['time zones in capitals', 'location', {LocationOption: 2, TimeZones: ['EASTERN TIME']}, payer, proven, canadian],
  ['nobody knows the country', 'location', fromCanada, payer, proven, {Email: 'a@b.ca'} as UserDetail],
  ['the user is still loading', undefined, fromTexas, payer, proven, {} as UserDetail],
])('%s', (_, reason, job, employer, freelancer, person) => {
  expect(getApplyRestriction(job as unknown as ViewedJob, employer, freelancer, person)).toBe(reason);
});
