import type {QuoteTerms} from '@/api/records/jobs';
import type {MessageThreadData} from '@/api/records/messages';
import {BidType, type QuoteInfo} from '../shared/quoteInfo';
import {getMessageNotice, getShownTerms, withTerms} from './quoteRules';

const row = {BidType: BidType.Recurring, BidAmount: '$90.00', BiddingName: 'Per Week'} as QuoteInfo;

test.each([
  [
    {AgreementType: 'fixed_price', Milestones: [{Amount: 618}, {Amount: 616}, {Amount: 616}]},
    '$1,850.00',
    'Fixed Price',
  ],
  [{AgreementType: 'hrly', TeamMembers: [{RatePerHour: 45}]}, '$45.00', 'Per Week'],
  [
    {AgreementType: 'recurring_price', RecurringPayments: [{Amount: 250, Frequency: 'Monthly'}]},
    '$250.00',
    'Per Month',
  ],
  [{AgreementType: 'recurring_price', RecurringPayments: null}, '$90.00', 'Per Week'],
  [{AgreementType: 'task_based'}, undefined, 'Task Based'],
  [{AgreementType: 'fixed_price', Milestones: []}, undefined, 'Fixed Price'],
])('a recurring quote of $90 with the terms %j', (terms, BidAmount, BiddingName) => {
  expect(withTerms(row, terms as QuoteTerms)).toMatchObject({BidAmount, BiddingName});
});

test.each([
  ['<p>New</p>', '<p>Old</p>', '<p>New</p>'],
  [null, '<p>Old</p>', '<p>Old</p>'],
  ['<p> </p>', '<div></div>', ''],
])('scope of work: %s in the terms, %s in the row', (inTerms, inRow, shown) => {
  expect(getShownTerms({...row, ScopeOfWork: inRow}, {ScopeOfWork: inTerms} as QuoteTerms).ScopeOfWork).toBe(shown);
});

test.each([
  [{CanSendProjectMessage: true, BlockedText: ' ', ChargableMessageString: null}, undefined],
  [
    {CanSendProjectMessage: true, BidsAvailable: true, MembershipType: 3, ChargableMessageString: 'It costs.'},
    {title: 'Send Message for 4 Bids?', message: 'It costs.', canContinue: true},
  ],
  [
    {CanSendProjectMessage: false, BlockedText: '<p>Buy <a href="/bids">bids</a>.</p>'},
    {title: 'More Bids Required', message: 'Buy bids.', canContinue: false},
  ],
])('before a message with %j', (thread, notice) => {
  expect(getMessageNotice(thread as MessageThreadData)).toEqual(notice);
});
