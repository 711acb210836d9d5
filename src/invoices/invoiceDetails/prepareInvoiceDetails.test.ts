import {AgreementType, type InvoiceRecord} from '@/api/records/invoices';
import {invoiceRecord, march, paid} from '@/testing/invoices';
import type {AutoPay} from './autoPay';
import {prepareInvoiceDetails, type PreparedInvoice} from './prepareInvoiceDetails';
import type {Viewer} from './viewer';

type Changes = Partial<InvoiceRecord>;

const employer: Viewer = {isEmployer: true, now: march(10), base: 'https://site'};
const freelancer: Viewer = {...employer, isEmployer: false};
const prepare = (changes: Changes, viewer: Viewer) => prepareInvoiceDetails(invoiceRecord(changes), viewer);

const misc = {AgreementType: AgreementType.None};
const task = {AgreementType: AgreementType.CustomContractBased};
const rejected = {IsDeleted: true, DeletedBy: 1, Status: 1};
const carried = {ParentInvoiceID: 6, ParentInvoices: [{InvoiceId: 5}, {InvoiceId: 6}]};

const actions = {
  CanPay: 'pay',
  canPayInPart: 'part',
  canReject: 'reject',
  CanEdit: 'edit',
  IsEmpDeleteReject: 'resend',
  CanDelete: 'delete',
  canRefund: 'refund',
  canGiveFeedback: 'feedback',
  showArchive: 'archive',
  showUnarchive: 'unarchive',
};
const offered = (invoice: PreparedInvoice) =>
  Object.entries(actions)
    .flatMap(([flag, name]) => (invoice[flag as keyof typeof actions] ? [name] : []))
    .join(' ');

test.each<[state: string, Changes, employer: string, freelancer: string]>([
  ['open', {}, 'pay part reject', 'edit delete'],
  ['open, a task', task, 'pay part', 'edit delete'],
  ["open, the employer's own", {...misc, CreatedBy: 1}, 'pay part delete', 'edit delete'],
  ["open, the employer's task", {...task, CreatedBy: 1}, 'pay part', ''],
  ['open, of an enterprise', {...misc, IsEnterpriseInvoice: true}, 'pay part reject', 'edit'],
  ['open, archived by both', {CompanyArchived: true, ProView: true}, 'pay part unarchive', 'edit unarchive'],
  ['carried forward', carried, 'pay part', 'delete'],
  ['being paid', {IsPaymentPending: true}, 'part', ''],
  ['disputed', {Dispute: true, IsDisputed: true}, 'part', 'edit'],
  ['blocked by arbitration', {RefundStatusID: 3}, 'part', ''],
  ['past a refund request', {RefundStatusID: 4}, 'pay part reject', 'edit'],
  ['unpaid and refunded', {Refunded: true}, 'pay', 'edit delete'],
  ['rejected', rejected, 'part archive', 'edit resend delete archive'],
  ['rejected and archived', {...rejected, CompanyArchived: true}, 'part', 'edit resend delete archive'],
  ['rejected, of an enterprise', {...rejected, AgreementType: 3}, 'part archive', 'edit resend archive'],
  ['rejected and disputed', {...rejected, IsDisputed: true}, 'part', 'edit'],
  ['deleted by the employer', {...rejected, ...misc, CreatedBy: 1}, 'part archive', 'archive'],
  ['paid', {...paid, IsRefundAvailable: true}, 'feedback archive', 'refund feedback archive'],
  ['paid in private', {...paid, PrivateTransactions: true, ProView: true}, 'archive', 'unarchive'],
])('what each side may do with an invoice that is %s', (_, changes, ...expected) => {
  expect([offered(prepare(changes, employer)), offered(prepare(changes, freelancer))]).toEqual(expected);
});

test.each<[Changes, employer: string, freelancer: string]>([
  [{}, '', ''],
  [{...paid, AutoPaid: true}, 'Auto Paid ', 'Auto Paid '],
  [{...paid, PaidAmount: 100}, 'Paid $102.90', 'Paid $100.00'],
  [{...paid, Refunded: true, RefundAmount: 50}, 'Paid  | Refunded $50.00', 'Paid  | Refunded $50.00'],
  [{...paid, Refunded: true, PaidAmount: 0}, 'Refunded', 'Refunded'],
  [rejected, 'Rejected', 'Rejected by employer'],
  [{...rejected, ...task}, 'Rejected', 'Deleted by employer'],
  [{...rejected, IsDisputed: true}, 'Rejected', 'Rejected'],
  [{DeletedBy: 1}, '', ''],
])('the status line of %j', (changes, ...expected) => {
  const lines = [employer, freelancer].map((viewer) => prepare(changes, viewer).statusLine);
  expect(lines.map((line) => `${line?.text ?? ''}${line?.refundedText ?? ''}`)).toEqual(expected);
});

const rest = {...carried, PreviousPaidAmount: 89.5, TotalAmount: 300, EMPHandlingFeeAmount: 8.7};

test.each<[string, Viewer, Changes, lines: string[], total: string]>([
  [
    'the employer',
    employer,
    {},
    ['Discount - $20.00', 'Job Fee (2.5%) $9.50', 'Subtotal $389.50', 'Handling Fee (2.9%) $11.30'],
    '$400.80',
  ],
  ['the freelancer', freelancer, {}, ['Discount - $20.00', 'Subtotal $380.00', 'Job Fee (2.5%) $9.50'], '$389.50'],
  ['the freelancer, miscellaneous', freelancer, misc, ['Discount - $20.00', 'Job Fee (2.5%) $9.50'], '$389.50'],
  ['the employer, carried forward', employer, rest, ['Subtotal $300.00', 'Handling Fee (2.9%) $8.70'], '$308.70'],
  ['the freelancer, carried forward', freelancer, rest, ['Subtotal $300.00'], '$300.00'],
])('the amounts for %s', (_, viewer, changes, lines, total) => {
  const {amountLines, InvoiceTotalText, totalAmountToShow} = prepare(changes, viewer);
  expect(amountLines.map(({label, value}) => `${label} ${value}`)).toEqual(lines);
  expect([InvoiceTotalText, totalAmountToShow]).toEqual([total, total]);
});

test.each<[Changes, object]>([
  [{}, {extraText: 'First draft - due Mar 20 2024', fromToDate: '', tax1099Text: '1099 Applied: No '}],
  [{AgreementType: 4, RecurringFrequency: 9}, {extraText: 'Quarterly Recurring Payment for Mar 1 2024 to Mar 5 2024'}],
  [
    {AgreementType: 2, FromDate: null},
    {extraText: '', fromToDate: ''},
  ],
  [carried, {carryForwardText: 'Carry forward balance amount from invoices 5, 6 (including Job fee)'}],
  [{RefundStatusID: 2, RefundEventStatusID: 5}, {arbitrationUrl: ''}],
  [{RefundStatusID: 2, RefundEventStatusID: 12}, {arbitrationUrl: 'https://site/jobs/51/vaultra'}],
  [
    {TimeTrackedInfo: [{FormattedTotalTrackedHour: '12:5'}, {FormattedTotalTrackedHour: '7'}] as never},
    {TimeTrackedInfo: [{FormattedTotalTrackedHour: '12:05'}, {FormattedTotalTrackedHour: '7'}]},
  ],
])('the texts of %j', (changes, expected) => {
  expect(prepare(changes, freelancer)).toMatchObject(expected);
});

const inWindow = {CanEmployerExtend: true, IsEmployerInExtendWindow: true};
const due = (day: number, ExtendAutoPayInfo: Changes['ExtendAutoPayInfo']) => ({
  AutopayDate: new Date(march(day)).toISOString(),
  ExtendAutoPayInfo,
});

test.each<[string, Viewer, Changes, Partial<AutoPay> | undefined]>([
  [
    'can be extended or stopped',
    employer,
    due(12, inWindow),
    {
      autoPayDateStr: 'Mar 12',
      isLate: false,
      extendLink: true,
      explanationUrl: 'https://site/workroom/51/ruvo/2001/vaultra/release-funds',
    },
  ],
  [
    'cannot be stopped from a locked account',
    {...employer, user: {IsAccountLocked: true}},
    due(12, inWindow),
    {extendLink: true, description: undefined},
  ],
  [
    'was extended',
    employer,
    due(20, {CanEmployerExtend: true, ExtensionAvailableDate: march(18)}),
    {extendLink: false, extendExplanation: 'You will have the option to extend it again on Mar 18, 2024.'},
  ],
  ['is locked', employer, due(12, {IsAutoPayDateLocked: true}), {description: 'You cannot extend the AutoPay date.'}],
  ['is locked, for the freelancer', freelancer, due(12, {IsAutoPayDateLocked: true}), {description: undefined}],
  [
    'leaves the freelancer other options',
    freelancer,
    due(12, inWindow),
    {extendLink: false, explanationUrl: 'https://site/workroom/51/vaultra/release-funds'},
  ],
  [
    'is on hold',
    employer,
    due(9, {...inWindow, AutoPaymentMissReason: 2}),
    {isLate: true, extendLink: true, description: 'Payment on Hold', explanationUrl: undefined},
  ],
  ['was missed without a reason', freelancer, due(9, {AutoPaymentMissReason: 0}), {description: 'Missed AutoPay Date'}],
  ['has a date that cannot be read', employer, {AutopayDate: 'soon'}, {isLate: true}],
  [
    'pays a task',
    employer,
    {...task, ...due(12, inWindow)},
    {extendLink: false, description: 'This invoice will be automatically paid Mar 12, 2024.'},
  ],
  ['is overtaken by a payment', employer, {...due(12, inWindow), IsPaymentPending: true}, undefined],
])('auto-pay that %s', (_, viewer, changes, expected) => {
  const {autoPay} = prepare(changes, viewer);
  const keys = Object.keys(expected ?? {}) as (keyof AutoPay)[];
  expect(autoPay && Object.fromEntries(keys.map((key) => [key, autoPay[key]]))).toEqual(expected);
});
