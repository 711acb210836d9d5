import {navigate} from '@/foundation/platform/navigation';
import type {FLWorkRoomItem} from '@/api/records/workRooms';
import {getArbitrationText, getExtraDetails, openJob} from './hiredJob';

jest.mock('@/foundation/platform/navigation', () => ({navigate: jest.fn()}));

const job = (state: Partial<FLWorkRoomItem>) =>
  ({ProjectID: 7, CompanyID: 3, ResponseID: 70, ...state}) as FLWorkRoomItem;
const room = ['WorkRoom', {workRoomURl: expect.stringMatching(/\/workroom\/7\/status$/), JobId: 7}];

test.each<[Partial<FLWorkRoomItem>, string | undefined, unknown[] | undefined]>([
  [{ProAccepted: 1, DateAccepted: 1}, undefined, room],
  [{ProAccepted: null}, undefined, room],
  [{ProAccepted: 1, JobStatus: 1}, 'Work Completed', room],
  [{CompanyCanceled: true, JobStatus: 1}, 'Cancelled by employer.', room],
  [{CompanyCanceled: true, ProAccepted: 0}, 'Cancelled by employer.', undefined],
  [{Deleted: true, ProAccepted: 0}, 'Job Removed.', undefined],
  [
    {ProAccepted: 0, DateAccepted: ''},
    'Awaiting Acceptance.',
    ['FLQuoteDetails', {quoteInfo: {QuoteId: 70, QuoteStatus: 5, NotFromQuoteList: true}}],
  ],
  [
    {ProAccepted: 0, DateAccepted: 1, Deleted: true},
    'You declined this job.',
    ['ViewJobDetails', {ProjectID: 7, CompanyID: 3}],
  ],
  [{IsCompanyDeleted: true, JobStatus: 1}, 'Work Completed', ['ViewJobDetails', {ProjectID: 7, CompanyDeleted: true}]],
])('a job with %j has the banner %s', (state, banner, target) => {
  jest.mocked(navigate).mockClear();
  expect(getExtraDetails(job(state))?.title).toBe(banner);
  openJob(job(state), '/status', {isArchived: false});
  expect(jest.mocked(navigate).mock.calls).toMatchObject(target ? [target] : []);
});

test.each([
  [{Dispute: true}, 'In Arbitration'],
  [{Dispute: true, IsCompanyDeleted: true}, undefined],
  [{Dispute: true, RefundStatus: 8, IsCompanyDeleted: false}, 'Job Ended In Arbitration'],
  [{Dispute: true, RefundStatus: 7}, undefined],
])('%j reads %s in place of the balance', (state, text) => {
  expect(getArbitrationText(job(state))).toBe(text);
});
