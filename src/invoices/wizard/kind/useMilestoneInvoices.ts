import {useState} from 'react';
import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {hasFailed, type ApiErrorResult} from '@/api/http/clients';
import type {JobMilestone} from '@/api/records/createInvoice';
import {isSameId} from '@/foundation/helpers/ids';
import {fireEvent} from '@/foundation/platform/appEvents';
import {invoiceNotFound} from '../../shared/readInvoice';

export type GetMilestoneInvoice = (projectId: number, milestoneId: number) => Promise<JobMilestone | ApiErrorResult>;

/**
 * Has the server create a milestone's invoice, and finds its row in the job's summary. When only the second half
 * fails, the next call repeats only that: a milestone never gets two invoices.
 */
export function useMilestoneInvoices(): GetMilestoneInvoice {
  const [created] = useState(() => new Set<number>());

  return async (projectId, milestoneId) => {
    if (!created.has(Number(milestoneId))) {
      const answer = await CreateInvoiceService.createMilestoneInvoice(milestoneId);
      if (hasFailed(answer)) return answer;
      created.add(Number(milestoneId));
    }
    const summary = await (fireEvent('GetProjectInvoices', 'SelectInvoiceToCreate') ??
      CreateInvoiceService.getProjectInvoices(projectId, 1));
    if (hasFailed(summary)) return summary;
    const row = summary.data.MilestoneBasedInvoices?.find(({MilestoneID}) => isSameId(MilestoneID, milestoneId));
    return row?.InvoiceID ? row : invoiceNotFound;
  };
}
