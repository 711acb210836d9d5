import {useRef} from 'react';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {MessagesService} from '@/api/MessagesService';
import {ConversationType} from '@/api/records/messages';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {prepareQuotedJob, type QuotedJob} from './quotedJob';
import {QuoteJobDetails} from './QuoteJobDetails';

/** Shows the quoted job. It is cached for as long as the calling screen is mounted. */
export function useJobSheet(jobId: number) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const cache = useRef<QuotedJob>(undefined);

  return async function showJobSheet() {
    if (!cache.current) {
      const token = getUnmountSignal();
      const [job, board] = await withProgress(
        modal,
        Promise.all([JobsService.viewJobDetails(jobId, token), MessagesService.getQnAMessages(jobId, token)]),
      );
      if (token.aborted) return;
      if (hasFailed(job)) return showError(job);
      cache.current = prepareQuotedJob(job.data.Data, hasFailed(board) ? undefined : board.data?.Data);
    }
    const {JobId, JobTitle, IsSystemArchived} = cache.current;
    sheet.open({
      content: <QuoteJobDetails jobDetails={cache.current} onPressQnA={() => sheet.close(true)} />,
      onClose: (wantsQnA) =>
        wantsQnA &&
        navigate('QnAMessages', {
          JobId,
          JobTitle,
          isArchived: IsSystemArchived,
          conversionType: ConversationType.QuestionBoard,
        }),
    });
  };
}
