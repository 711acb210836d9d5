import {useEffect, useState} from 'react';
import {prepareHtml} from '@/foundation/media/RenderHtmlComponent';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {MessagesService} from '@/api/MessagesService';
import {useDraft} from '../shared/MessageEditor';
import {getQuestionTime} from '../shared/timeLabels';
import {useListUpdateOnClose} from '../shared/useListUpdateOnClose';
import {readBlockedReason, type BoardAccess} from './boardAccess';

export function useQnAMessages(jobId: number) {
  const showError = useShowError();
  const markChanged = useListUpdateOnClose();
  const draft = useDraft();
  useUnsavedWork(!!draft.plainText);
  const [access, setAccess] = useState<BoardAccess>({});
  useEffect(prepareHtml, []);

  const board = useRequest(
    async (cancelToken) => {
      const answer = unwrap(await MessagesService.getQnAMessages(jobId, cancelToken));
      if (hasFailed(answer)) return answer;
      const {ProjectMessages, CanSendProjectMessage, QuestionBlockedReason} = answer.data;
      const now = Date.now();
      const messages = (ProjectMessages ?? []).map((one) => ({
        ...one,
        dateToShow: getQuestionTime(one.DatePosted, now),
      }));
      return {data: {messages, isBlocked: !CanSendProjectMessage, reason: readBlockedReason(QuestionBlockedReason)}};
    },
    // Merged, so that a restriction from an earlier load stays until the screen closes.
    {onLoaded: ({reason}) => setAccess((before) => ({...before, ...reason}))},
  );

  const send = () =>
    draft.submit(async () => {
      const answer = await MessagesService.sendQnAMessage(jobId, draft.html);
      markChanged();
      if (hasFailed(answer)) {
        showError(answer);
        // It may be on the board. Until that has loaded, nobody can send it again.
        if (!isRefusal(answer)) board.reload();
        return;
      }
      draft.setText('');
      board.reload();
    });

  return {board, access, draft, send};
}
