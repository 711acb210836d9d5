import {createContext, use, useEffect, useEffectEvent, useRef, useState, type PropsWithChildren} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal, type Answer} from '@/api/http/clients';
import {KycService, UploadSources} from '@/api/KycService';
import type {AwardedProject, JobMilestone} from '@/api/records/createInvoice';
import {AgreementType, AgreementTypes} from '@/api/records/invoices';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {PickedFile} from '@/foundation/platform/filePart';
import {useLeaveWizard} from '@/foundation/wizard/useLeaveWizard';
import {useUploadQueue} from '@/widgets/uploads/useUploadQueue';
import {milestoneStart, newDraft, type CreateInvoiceParams, type InvoiceDraft, type InvoiceStart} from './invoiceDraft';
import {useMilestoneInvoices} from './kind/useMilestoneInvoices';
import {checkBillItems, getEmptyInvoiceBillItem, type InvoiceBillItem} from './lines/billItems';

async function uploadInvoiceFile(file: PickedFile, groupId: number) {
  const answer = await KycService.uploadAttachment(file, groupId, UploadSources.Invoice);
  if (hasFailed(answer)) return answer;
  return {FileID: answer.data.FileId, FileURL: answer.data.Fileurl, groupId: answer.data.GroupId};
}

function useWizardState(params?: CreateInvoiceParams) {
  const showError = useShowError();
  const {leave, confirmAndLeave} = useLeaveWizard();
  const getMilestoneInvoice = useMilestoneInvoices();
  const uploads = useUploadQueue({maxSize: 10, upload: uploadInvoiceFile, onError: showError});
  const [draft, setDraft] = useState(() => newDraft(params));
  /** False while the user has only chosen what to bill. */
  const [isEdited, setEdited] = useState(false);
  /** Counts sends that are running or ended without a clear refusal: their invoice may own the uploaded files. */
  const unrefusedSends = useRef(0);

  const listStoredFiles = useEffectEvent(() => uploads.reset(params?.selectedInvoice?.Attachments ?? []));
  useEffect(() => listStoredFiles(), []);

  function edit(change: (now: InvoiceDraft) => Partial<InvoiceDraft>) {
    setEdited(true);
    setDraft((now) => ({...now, ...change(now)}));
  }
  const update = (change: Partial<InvoiceDraft>) => edit(() => change);
  const changeLines = (change: (lines: InvoiceBillItem[]) => InvoiceBillItem[]) =>
    edit((now) => ({miscellaneousBillItems: change(now.miscellaneousBillItems)}));

  /** After the wizard was left without sending. */
  const discard = () => (unrefusedSends.current ? fireEvent('LoadInvoices', undefined, false) : uploads.discard());

  return {
    draft,
    hasEntries: isEdited || uploads.hasChanged,
    update,
    uploads,
    getMilestoneInvoice,
    leave,
    discard,

    askToExit: () =>
      confirmAndLeave({
        question: `Are you sure you want to exit the ${draft.isEditMode ? 'edit' : 'create'} invoice process? All changes will be discarded.`,
        onExit: discard,
      }),

    /** For the request that sends the invoice, so that "Exit" leaves its files alone. */
    async trackSend<Data>(request: Promise<Answer<Data>>) {
      unrefusedSends.current += 1;
      const answer = await request;
      if (hasFailed(answer) && isRefusal(answer)) unrefusedSends.current -= 1;
      return answer;
    },

    setSelectedJob(selectedJob: AwardedProject) {
      setEdited(false);
      setDraft(newDraft({selectedJob, agreementType: selectedJob.AgreementType ?? undefined}));
    },

    /** Begins another invoice for the selected job. An upload that is still running stays behind with the old one. */
    reset(start: InvoiceStart) {
      setEdited(false);
      setDraft(({selectedJob, selectedCategory}) => ({...newDraft({selectedJob}), selectedCategory, ...start}));
      if (unrefusedSends.current) uploads.reset();
      else uploads.discard();
    },

    /** Bills the milestone instead of the miscellaneous lines. Discount, notes, category and files stay. */
    convertToMilestone(milestone: JobMilestone) {
      const kind = AgreementType.MilestoneBased;
      setDraft(({selectedJob, isEditMode, discount, notes, selectedCategory}) => ({
        ...newDraft({selectedJob: {...selectedJob, AgreementType: kind, AgreementTitle: AgreementTypes[kind]}}),
        ...milestoneStart(milestone),
        selectedInvoice: {...milestone, MiscToMilestone: true, UpdatedToMilestone: isEditMode},
        discount,
        notes,
        selectedCategory,
      }));
      uploads.forgetRemovedFiles();
    },

    addEmptyInvoiceBillItem: () => changeLines((lines) => [...lines, getEmptyInvoiceBillItem(true)]),

    changeBillItem: (index: number, change: (line: InvoiceBillItem) => InvoiceBillItem) =>
      changeLines((lines) => lines.map((line, i) => (i === index ? change(line) : line))),

    deleteBillItem(index: number) {
      const {miscellaneousBillItems: lines, deletedInvoiceItemIds: deleted} = draft;
      const {ItemID} = lines[index];
      update({
        miscellaneousBillItems: lines.filter((_, i) => i !== index),
        deletedInvoiceItemIds: ItemID ? [...deleted, ItemID] : deleted,
      });
    },

    /** See `checkBillItems`. The marks show in the lines' editors. */
    validateMiscellaneousBillItems(firstLineRequired: boolean, otherFieldsComplete = true) {
      const {marked, ...result} = checkBillItems(draft.miscellaneousBillItems, firstLineRequired, otherFieldsComplete);
      update({miscellaneousBillItems: marked});
      return result;
    },
  };
}

const CreateInvoiceContext = createContext<ReturnType<typeof useWizardState> | undefined>(undefined);

/** Sheets render outside the provider: hand them what they need as props. */
export const useCreateInvoice = () => use(CreateInvoiceContext)!;

/** Holds the invoice for as long as the wizard is open. */
export const CreateInvoiceProvider = ({params, children}: PropsWithChildren<{params?: CreateInvoiceParams}>) => (
  <CreateInvoiceContext value={useWizardState(params)}>{children}</CreateInvoiceContext>
);
