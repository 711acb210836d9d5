import {useRef} from 'react';
import {QuotesService} from '../../findwork/QuotesService';
import {useCancelOnClose} from '../../foundation/helpers/requests';
import {withProgress} from '../../foundation/services/dialogs';
import {useBottomSheet, useModal} from '../../foundation/services/OverlayProvider';
import {hasFailed} from '../../shell/http/clients';
import {sortApplicants, type ApplicantLists} from './applicants';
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
      kept.current = sortApplicants(answer.data.Data);
    }
    sheet.open({content: <QuoteApplicantsPopup allApplicants={kept.current} />});
  };
}
