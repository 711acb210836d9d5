import type {QuoteTerms} from '@/api/records/jobs';
import {describeAgreement, prepareTerms} from './quoteTerms';

const terms = (own: Partial<QuoteTerms>) => own as QuoteTerms;

test.each<[Partial<QuoteTerms>, number | undefined, string | undefined]>([
  [{AgreementType: 'fixed_price', VaultraMinimumAmount: 900}, undefined, '$900.00'],
  [{AgreementType: 'fixed_price', VaultraMinimumAmount: 900}, 1200, '$1,200.00'],
  [{AgreementType: 'fixed_price', VaultraMinimumAmount: 0}, undefined, 'Value of the current Milestone'],
  [
    {AgreementType: 'hrly', MinimumVaultraBalanceAmount: 150},
    0,
    '$150.00 balance required at the beginning of each week',
  ],
  [{AgreementType: 'recurring_price'}, 0, 'Amount due in the next billing cycle'],
  [{AgreementType: 'placeholder_bid'}, 0, undefined],
])('with Vaultra, %j and %s from the list need "%s"', (own, fromList, text) => {
  expect(prepareTerms(terms({...own, VaultraRequired: true}), fromList).VaultraText).toBe(text);
  expect(prepareTerms(terms({...own, VaultraRequired: false}), fromList).VaultraText).toBeUndefined();
});

test('the fee is split or paid by the employer, and empty markup is no scope of work', () => {
  expect(prepareTerms(terms({SelectedFeeStructure: 'fairSplit', ScopeOfWork: '<p> <br></p>'}))).toMatchObject({
    employerFee: '2.5%',
    ScopeOfWork: '',
  });
  expect(prepareTerms(terms({SelectedFeeStructure: 'empAll', ScopeOfWork: '<p>A</p>'}))).toMatchObject({
    employerFee: '5%',
    ScopeOfWork: '<p>A</p>',
  });
});

// Tests run in New York, where midnight UTC is still the day before.
test.each([
  ['3/15/2025 12:00:00 AM', '', 'Due Mar 15, 2025'],
  ['3/15/2025', '4/1/2025', 'Due Apr 01, 2025'],
  ['3/15/2025', 'Ongoing', 'Due Ongoing'],
  ['Ongoing', '4/1/2025', 'Due Ongoing'],
  ['', '', ''],
])('a milestone due %j until %j shows "%s"', (DueDate, BillingEndDate, detail) => {
  const Milestones = [{MilestoneName: 'Draft', Amount: 1250.5, DueDate, BillingEndDate}];
  expect(describeAgreement({AgreementType: 'fixed_price', Milestones}).items).toEqual([
    {title: 'Draft', detail, amount: '$1,250.50'},
  ]);
});
