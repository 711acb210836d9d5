import {useRef} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {unwrapList} from '@/api/http/guards';
import {QuotesService} from '@/api/QuotesService';
import {useCancelOnClose} from '@/api/hooks/requests';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {hasFailed} from '@/api/http/clients';
import {groupApplicants, type ApplicantLists} from './applicants';
import {QuoteApplicantsPopup} from './QuoteApplicantsPopup';

/** Shows who quoted on a job. The lists are cached for as long as the calling screen is mounted. */
export function useApplicantsSheet() {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const cache = useRef<ApplicantLists>(undefined);

  return async function showApplicantsSheet(jobId: number) {
    if (!cache.current) {
      const answer = unwrapList(await withProgress(modal, QuotesService.getApplicants(jobId, getUnmountSignal())));
      if (hasFailed(answer)) return showError(answer);
      cache.current = groupApplicants(answer.data);
    }
    sheet.open({content: <QuoteApplicantsPopup allApplicants={cache.current} />});
  };
}
