import type {EmployerDetails} from '@/api/records/account';
import {decorateEmployerSummary, type EmployerSummary} from './employerSummary';

const counts = {JobsPaid: 0, JobsPosted: 0, InvoicesPaid: 0, TotalInvoices: 4};

test.each<[Partial<EmployerDetails>, Partial<EmployerSummary>]>([
  [{}, {JobsPaidText: '0 (0%)', InvoicesPaidText: '0 (0%)', ShowPayment: false, ShowAvgFeedback: false}],
  [{JobsPaid: 2, JobsPosted: 3}, {JobsPaidText: '2 (66%)'}],
  [
    {JobsPaid: null, InvoicesPaid: null},
    {JobsPaidText: '0 (0%)', InvoicesPaidText: '0 (0%)'},
  ],
  [{City: '', State: 'Ontario', Country: 'Canada'}, {EmpAddress: 'Ontario, Canada'}],
  [
    {Payment: 12499.5, AverageFeedback: 92},
    {PaymentText: '12,500 Spent', AverageFeedbackText: '92%'},
  ],
  [{AverageFeedback: 92}, {ShowAvgFeedback: true, ShowRatingsDot: false}],
  [{AverageFeedback: 92, HasVerifiedPaymentMethod: true}, {ShowRatingsDot: true}],
])('an employer with %j shows %j', (employer, shown) => {
  expect(decorateEmployerSummary({...counts, ...employer} as EmployerDetails)).toMatchObject(shown);
});
