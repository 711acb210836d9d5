import type {InvoiceRecord} from '@/api/records/invoices';
import {navigate} from '@/foundation/platform/navigation';

/** Opens a page of the work room that the invoice belongs to. */
export const openWorkRoom = ({ProjectID, ProjectTitle}: InvoiceRecord, workRoomURl: string) =>
  navigate('WorkRoom', {workRoomURl, projectTitle: ProjectTitle ?? '', JobId: ProjectID});
