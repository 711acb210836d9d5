import {AgreementType, type InvoiceRecord, type TeamMemberTime} from '@/api/records/invoices';
import {hiredJob, jobMilestone} from '@/testing/createInvoice';
import {fakeServer, ok} from '@/testing/fakeServer';
import {invoiceRecord} from '@/testing/invoices';
import {editParams} from '../EditInvoice';
import {milestoneStart, newDraft, type InvoiceDraft} from '../invoiceDraft';
import {checkBillItems, getEmptyInvoiceBillItem} from '../lines/billItems';
import {periodTexts} from './previewTexts';
import {sendEmployerInvoice, sendFreelancerInvoice} from './sendInvoice';

const written: InvoiceDraft = {
  ...newDraft({selectedJob: hiredJob({FreelancerID: 2001})}),
  miscellaneousBillItems: [
    {Description: 'Sketches', Quantity: '2.0', Rate: '50', Total: 100},
    getEmptyInvoiceBillItem(),
  ],
  fromDate: {year: 2024, month: 3, day: 4},
  toDate: {year: 2024, month: 3, day: 10},
  notes: 'Thanks',
};
const item = {ItemDescription: 'Sketches', Quantity: 2, RatePerItem: 50};
const storedItems = [{...item, ItemID: 71, Amount: 100}];

const edited = (changes: Partial<InvoiceRecord>) =>
  newDraft(editParams(invoiceRecord({CategoryID: 200, Note: 'Thanks', ...changes})));

const member = (TeamMemberID: number, FormattedTotalTrackedHour: string, TotalAmount: number): TeamMemberTime => ({
  TeamMemberID,
  TeamMemberName: 'Rui',
  TeamMemberScreenIcon: null,
  FormattedTotalTrackedHour,
  TotalAmount,
  TaskCount: 0,
  MaxHourPerWeek: 20,
  TimeTrackedInfo: [{Value: 20}],
  TaskWiseTimeTrackedInfo: null,
  DayWiseTimeTrackedInfo: null,
});
const hourly = edited({
  AgreementType: AgreementType.TimeBased,
  TimeTrackedInfo: [member(1, '2:3', 41), member(2, '0', 0)],
});
const recurring = edited({
  AgreementType: AgreementType.RecurringPaymentBased,
  Description: 'Upkeep',
  RecurringAmount: 300,
  RecurringFrequency: 3,
  InvoiceItems: storedItems,
});

const file = (FileID: number, IsLocal: boolean) => ({key: FileID, FileID, FileName: 'a.pdf', FileSize: 1, IsLocal});
const noFiles = {files: [], groupId: 0, removedFiles: []};
const changedFiles = {files: [file(1, false), file(2, true)], groupId: 90, removedFiles: [file(3, false)]};

const miscellaneous = {
  FromDate: '2024-03-04T00:00:00.000Z',
  ToDate: '2024-03-10T00:00:00.000Z',
  Note: 'Thanks',
  CategoryId: 200,
  WorkItems: [{Description: 'Sketches', Quantity: 2, RatePerItem: 50}],
};
const underAgreement = {Discount: 20, Notes: 'Thanks', CategoryId: 200, AttachmentGroupId: 90, DeletedFileIds: [3]};

test.each([
  {
    route: 'POST freelancer/workrooms/invoice/misc/',
    send: () => sendFreelancerInvoice(written, noFiles),
    body: {...miscellaneous, JobId: 51, MediaId: null, Discount: 0, JobTitle: ''},
  },
  {
    route: 'POST freelancer/workrooms/invoice/misc/',
    send: () =>
      sendFreelancerInvoice(
        {...written, discount: '12.50', selectedJob: {ProjectTitle: 'Cards', BillingCode: '0123'}},
        changedFiles,
      ),
    body: {...miscellaneous, BillingCode: '0123', MediaId: 90, Discount: 12.5, JobTitle: 'Cards', JobPostingSource: 1},
  },
  {
    route: 'POST workrooms/task/createtaskbasedinvoice',
    send: () =>
      sendFreelancerInvoice(
        {
          ...written,
          discount: '20.00',
          agreementType: AgreementType.CustomContractBased,
          selectedInvoice: {TaskID: 9, EmpJobFeePercent: 5},
        },
        noFiles,
        2001,
      ),
    body: {
      TaskId: 9,
      ProjectId: 51,
      FreelancerID: 2001,
      InvoiceAmount: 84,
      InvoiceItems: [{...item, ItemID: '0'}],
      FromDate: '2024-03-04',
      ToDate: '2024-03-10',
      InvoiceTemplateName: '',
      Discount: '20',
      Notes: 'Thanks',
      AttachmentGroupId: null,
    },
  },
  {
    route: 'PUT invoice/misc/7',
    send: () => sendFreelancerInvoice(edited({AgreementType: AgreementType.None, InvoiceItems: storedItems}), noFiles),
    body: {
      BillingStartDate: '01-Mar-2024',
      BillingEndDate: '05-Mar-2024',
      InvoiceItems: [{...item, ItemID: '71'}],
      DeletedItemIDs: [],
      DeletedFileIds: null,
      Notes: 'Thanks',
      CategoryID: 200,
      Discount: '20',
      InvoiceTotal: 80,
      AttachmentGroupId: null,
    },
  },
  {
    route: 'PUT invoice/timebased/7',
    send: () => sendFreelancerInvoice(hourly, changedFiles),
    body: {...underAgreement, InvoiceAmount: 21, TrackedTime: [{TeamMemberID: 1, RatePerHour: 20, TotalHour: 2.05}]},
  },
  {
    route: 'PUT invoice/recurring/7',
    send: () => sendFreelancerInvoice({...recurring, deletedInvoiceItemIds: [72]}, changedFiles),
    body: {
      ...underAgreement,
      InvoiceAmount: 380,
      DeletedTaskIds: [],
      InvoiceItems: [{...item, ItemID: '71'}],
      DeletedItemIds: [72],
      FileIds: null,
    },
  },
  {
    route: 'PUT invoice/milestone/8',
    send: () =>
      sendFreelancerInvoice(
        {
          ...written,
          ...milestoneStart(jobMilestone()),
          discount: '20',
          selectedInvoice: {InvoiceID: 8, MiscToMilestone: true},
        },
        changedFiles,
      ),
    body: {
      ...underAgreement,
      InvoiceAmount: 380,
      DeletedTaskIds: [],
      DeletedFileIds: null,
      InvoiceItems: null,
      DeletedItemIds: null,
      FileIds: [1],
    },
  },
  {
    route: 'POST invoice/createmiscinvoice',
    send: () => sendEmployerInvoice(written, noFiles),
    body: {
      ProjectID: 51,
      BillingStartDate: '04-Mar-2024',
      BillingEndDate: '10-Mar-2024',
      Notes: 'Thanks',
      AttachmentGroupId: null,
      CategoryId: 200,
      InvoiceItems: [{...item, Amount: 100}],
      FreelancerID: 2001,
    },
  },
  {
    route: 'POST invoice/milestone/3/withdata',
    send: () => sendEmployerInvoice(written, changedFiles, 3),
    body: {AttachmentGroupId: 90, Notes: 'Thanks'},
  },
])('the body of $route', async ({route, send, body}) => {
  const {requests} = fakeServer({[route]: ok({InvoiceID: 8})});
  await send();
  expect(requests.map((request) => request.body)).toEqual([body]);
});

test('a rejected enterprise invoice is not sent, and the user is told', async () => {
  const {requests} = fakeServer({});
  const draft = edited({AgreementType: AgreementType.EnterpriseBased, InvoiceItems: storedItems});
  expect(await sendFreelancerInvoice(draft, noFiles)).toMatchObject({Error: {ErrorMessage: expect.any(String)}});
  expect(requests).toEqual([]);
});

test('a team member without hours does not block the invoice', () => {
  expect(checkBillItems(hourly.miscellaneousBillItems, false).total).toBe(41);
});

test('the preview of a recurring invoice names its frequency', () => {
  expect(periodTexts(recurring).details).toBe('Monthly Recurring Payment for Mar 1 2024 to Mar 5 2024');
});
