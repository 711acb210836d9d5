import {AgreementType, AgreementTypes, type InvoiceRecord, type TeamMemberTime} from '@/api/records/invoices';
import {date} from '@/foundation/helpers/dates';
import {navigate} from '@/foundation/platform/navigation';
import {withFullMinutes} from './hours/hoursText';
import type {CreateInvoiceParams} from './invoiceDraft';
import {fixedBillItem, type InvoiceBillItem} from './lines/billItems';

function hourlyLine(member: TeamMemberTime): InvoiceBillItem {
  const hours = withFullMinutes(member.FormattedTotalTrackedHour);
  return {
    ...member,
    FormattedTotalTrackedHour: hours,
    Description: member.TeamMemberName ?? '',
    Quantity: hours,
    Rate: String(member.TimeTrackedInfo?.[0]?.Value ?? ''),
    Total: member.TotalAmount,
    DeleteAllowed: false,
  };
}

function firstStep(invoice: InvoiceRecord): Pick<CreateInvoiceParams, 'routeName' | 'miscellaneousBillItems'> {
  const items = (invoice.InvoiceItems ?? []).map((item): InvoiceBillItem => ({
    ItemID: item.ItemID,
    Description: item.ItemDescription ?? '',
    Quantity: String(item.Quantity),
    Rate: String(item.RatePerItem),
    Total: item.Amount,
    DeleteAllowed: true,
  }));
  const besideFixedAmount = (description?: string | null, amount?: number | null) => ({
    routeName: 'CreateMilestoneOrRecurringInvoice' as const,
    miscellaneousBillItems: [fixedBillItem(description, amount ?? 0), ...items],
  });

  switch (invoice.AgreementType) {
    case AgreementType.TimeBased:
      return {routeName: 'EditTimeBasedInvoice', miscellaneousBillItems: invoice.TimeTrackedInfo?.map(hourlyLine)};
    case AgreementType.MilestoneBased:
      return besideFixedAmount(invoice.MilestoneName, invoice.MilestoneAmount);
    case AgreementType.RecurringPaymentBased:
      return besideFixedAmount(invoice.Description, invoice.RecurringAmount);
    default:
      return {
        routeName: 'CreateTaskOrMiscellaneousInvoice',
        miscellaneousBillItems: items.map((line, index) => ({...line, DeleteAllowed: index > 0})),
      };
  }
}

export const editParams = (invoice: InvoiceRecord): CreateInvoiceParams => ({
  ...firstStep(invoice),
  isEditMode: true,
  agreementType: invoice.AgreementType,
  selectedJob: {
    ProjectID: invoice.ProjectID,
    ProjectTitle: invoice.ProjectTitle,
    EmployerName: invoice.EmployerName,
    EmployerScreenIcon: invoice.EmployerScreenIcon,
    AwardedDate: `Created ${date(invoice.DateSentToEmployer, 'shortDate')}`,
    CategoryID: invoice.CategoryID,
    AgreementType: invoice.AgreementType,
    AgreementTitle: AgreementTypes[invoice.AgreementType],
  },
  selectedInvoice: {
    InvoiceID: invoice.InvoiceID,
    Note: invoice.Note,
    Attachments: invoice.Attachments,
    Discount: invoice.DiscountAmount,
    DueDate: invoice.DueDate,
    FromDate: invoice.FromDate,
    ToDate: invoice.ToDate,
    RecurringFrequency: invoice.RecurringFrequency,
    EmpJobFeePercent: invoice.EMPProjectFeeEstPercentage,
  },
});

/** Opens the wizard on an invoice, to edit it or to send it again. */
export const EditInvoice = (invoice: InvoiceRecord) => navigate('CreateInvoice', editParams(invoice));
