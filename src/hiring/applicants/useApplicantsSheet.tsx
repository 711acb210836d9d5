import {useRef} from 'react';
import {QuotesService} from '@/api/QuotesService';
import {useCancelOnClose} from '@/api/hooks/requests';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {hasFailed} from '@/api/http/clients';
import {groupApplicants, type ApplicantLists} from './applicants';
import {QuoteApplicantsPopup} from './QuoteApplicantsPopup';

/** Shows who quoted on a job. The lists are loaded once and then belong to the screen that offers them. */
export function useApplicantsSheet() {
  const sheet = useBottomSheet();
  const modal = useModal();
  const screen = useCancelOnClose();
  const kept = useRef<ApplicantLists>(undefined);

  return async function showApplicantsSheet(jobId: number) {
    if (!kept.current) {
      const closing = screen();
      const answer = await withProgress(modal, QuotesService.getApplicants(jobId));
      if (closing.aborted || hasFailed(answer) || !answer.data?.Data) return;
      kept.current = groupApplicants(answer.data.Data);
    }
    sheet.open({content: <QuoteApplicantsPopup allApplicants={kept.current} />});
  };
}
