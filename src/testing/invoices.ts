import {AgreementType, type InvoiceRecord, type InvoiceSummary} from '@/api/records/invoices';
import {ok} from './fakeServer';

export const march = (day: number) => new Date(2024, 2, day, 12).getTime();

/** An open milestone invoice: $400 of work, a discount of $20, and a job fee of 2.5 %. */
export const invoiceRecord = (changes: Partial<InvoiceRecord> = {}): InvoiceRecord => ({
  InvoiceID: 7,
  ProjectID: 51,
  ProjectTitle: 'Logo',
  RuvoID: 2001,
  CompanyID: 1001,
  FreelancerScreenName: 'Tomás',
  FreelancerScreenIcon: null,
  EmployerName: 'Helena',
  EmployerScreenIcon: null,
  CategoryID: 3,
  CategoryName: 'Design',
  AgreementType: AgreementType.MilestoneBased,
  MilestoneName: 'First draft',
  MilestoneAmount: 400,
  DueDate: 'Mar 20 2024',
  FromDate: 'Mar 1 2024',
  ToDate: 'Mar 5 2024',
  ParentInvoiceID: 0,
  SubTotalAmount: 409.5,
  DiscountAmount: 20,
  PreviousPaidAmount: 0,
  TotalAmount: 389.5,
  EMPHandlingFeePercent: 2.9,
  EMPHandlingFeeAmount: 11.3,
  EMPProjectFeeEstPercentage: 2.5,
  EMPProjectFeeEst: 9.5,
  PaidAmount: 0,
  PendingAmount: 0,
  RefundAmount: 0,
  PaymentStatus: 0,
  Status: 0,
  DateSentToEmployer: march(5),
  TaxService1099: 0,
  CreatedBy: 0,
  RefundStatusID: 0,
  FeedbackGiven: 0,
  ...changes,
});

/** The changes that make an `invoiceRecord` a paid one. */
export const paid = {PaymentStatus: 1, Status: 1, PaidAmount: 389.5, PaidDate: march(8)};

/** An open miscellaneous invoice of $100. */
export const invoiceSummary = (InvoiceId: number, changes: Partial<InvoiceSummary> = {}): InvoiceSummary => ({
  InvoiceId,
  InvoiceType: 'Misc',
  JobTitle: 'Logo',
  FreelancerScreenName: 'Tomás',
  FreelancerScreenIcon: null,
  EmployerScreenName: 'Helena',
  EmployerScreenIcon: null,
  Status: 0,
  InvoiceTotal: 100,
  PaidAmount: 0,
  DateSentToEmployer: march(5),
  PendingAmount: 0,
  RefundAmount: 0,
  RefundStatusID: 0,
  CreatedBy: 0,
  FeedbackGiven: 0,
  ...changes,
});

export const invoicePage = (...Invoices: InvoiceSummary[]) => ok({Data: {Invoices, TotalCount: Invoices.length}});
