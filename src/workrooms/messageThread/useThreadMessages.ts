import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useRefState} from '@/foundation/helpers/useRefState';
import {prepareHtml} from '@/foundation/media/RenderHtmlComponent';
import {fireEvent, useScreenEvent} from '@/foundation/platform/appEvents';
import {failOnMalformed, useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {errorText, hasFailed, wasCanceled, type ApiErrorResult, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {MessagesService} from '@/api/MessagesService';
import type {MessageThreadData} from '@/api/records/messages';
import {isSameConversation} from '../shared/isSameConversation';
import {buildEntries, type ThreadEntry} from './threadEntries';
import {useOwnRecord} from './useOwnRecord';

export interface Thread extends MessageThreadData {
  entries: ThreadEntry[];
}

interface Conversation {
  JobId: number;
  SenderId: number;
  /** A freelancer's own id is unknown until the user's record has loaded. */
  freelancerId?: number;
  onRead: () => void;
}

async function fetchThread(
  jobId: number,
  freelancerId: number,
  cancelToken: CancelToken,
): Promise<Thread | ApiErrorResult> {
  const answer = unwrap(await MessagesService.getMessages(jobId, freelancerId, cancelToken));
  if (hasFailed(answer)) return answer;
  return {...answer.data, entries: buildEntries(answer.data.ProjectMessages ?? [], Date.now())};
}

/** Loads a conversation, and reloads it when a message is sent or pushed. It never polls. */
export function useThreadMessages({JobId, SenderId, freelancerId, onRead}: Conversation) {
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const ownRecord = useOwnRecord(!freelancerId);
  const [thread, setThread] = useState<Thread>();
  const [error, setError] = useState<string>();
  const [isRefreshing, setRefreshing] = useState(false);
  /** Rises with every read after which the list should scroll to its end. */
  const [endRequests, setEndRequests] = useState(0);
  /** Messages that a push announced and that are not in the list yet. */
  const [newCount, latestNewCount, setNewCount] = useRefState(0);
  const isAtBottom = useRef(true);
  /** Reads overlap. They are numbered, so that an older answer never replaces a newer one. */
  const reads = useRef({started: 0, shown: 0});

  /** Settles with the failure, if there is one. */
  function read(scrollToEnd: boolean) {
    if (!freelancerId) return undefined;
    const number = ++reads.current.started;
    const cancelToken = getUnmountSignal();
    return fetchThread(JobId, freelancerId, cancelToken)
      .catch(failOnMalformed)
      .then((answer) => {
        if (cancelToken.aborted || number < reads.current.shown) return undefined;
        if ('Error' in answer) {
          if (!wasCanceled(answer)) setError(errorText(answer));
          return answer;
        }
        reads.current.shown = number;
        show(answer, scrollToEnd);
        return undefined;
      });
  }

  function show(answer: Thread, scrollToEnd: boolean) {
    setThread(answer);
    if (scrollToEnd) {
      isAtBottom.current = true;
      setEndRequests((count) => count + 1);
    }
    onRead();
    fireEvent('MarkConversationRead', undefined, {JobId, SenderId});
  }

  /** If the request fails, the new-messages pill comes back with its count, plus `news`. */
  async function getProjectMessages({scrollToEnd = true, news = 0} = {}) {
    const awaited = latestNewCount.current + news;
    setNewCount(0);
    const failure = await read(scrollToEnd);
    if (failure) setNewCount(latestNewCount.current + awaited);
    return failure;
  }

  async function readForUser(scrollToEnd: boolean) {
    const failure = await getProjectMessages({scrollToEnd});
    if (failure) showError(failure);
  }

  const readFirst = useEffectEvent(() => void read(true));
  useEffect(prepareHtml, []);
  useEffect(() => readFirst(), [freelancerId]);

  useScreenEvent('OnNewMessage', 'MessageThread', (push) => {
    if (!isSameConversation(push, {JobId, SenderId})) return undefined;
    if (isAtBottom.current) void getProjectMessages({news: 1});
    else setNewCount(latestNewCount.current + 1);
    return true;
  });

  return {
    thread,
    /** The `request` prop of `WhenLoaded`. */
    request: {
      data: thread,
      error: freelancerId ? error : ownRecord.error,
      reload() {
        if (!freelancerId) return ownRecord.reload();
        setError(undefined);
        void getProjectMessages();
      },
    },
    endRequests,
    newCount,
    isRefreshing,
    showNewMessages: () => readForUser(true),
    showSentMessage: () => getProjectMessages({news: 1}),
    readAgain: () => getProjectMessages(),
    markEnded: () => setThread((now) => now && {...now, IsConversationOpen: false}),

    async refresh() {
      setRefreshing(true);
      await readForUser(false);
      setRefreshing(false);
    },

    isAtBottom: () => isAtBottom.current,
    setAtBottom(isThere: boolean) {
      const hasArrived = isThere && !isAtBottom.current;
      isAtBottom.current = isThere;
      if (hasArrived && latestNewCount.current > 0) void getProjectMessages();
    },
  };
}
