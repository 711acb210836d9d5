import {useRef, useState} from 'react';
import {useAppEvent, type AppEvents} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {sentCount} from '@/api/http/sentCount';
import {CONVERSATIONS_PER_PAGE, MessagesService} from '@/api/MessagesService';
import {ConversationType, type MessageSummary} from '@/api/records/messages';
import {isSameConversation} from '../shared/isSameConversation';

export enum MessagesTab {
  Inbox,
  Archive,
}

type ReadMark = AppEvents['MarkConversationRead'];

/** A job's board can carry the same two ids as the conversation on that job. */
const isConversation = (row: MessageSummary, mark: ReadMark) =>
  row.ConversationType !== ConversationType.QuestionBoard && isSameConversation(row, mark);

const markRead = (row: MessageSummary, mark?: ReadMark) =>
  mark && isConversation(row, mark) ? {...row, UnviewedMessageCount: 0, IsMessageRead: true} : row;

/** `SenderId` can be the same in several conversations on one job. */
const counterpartId = (row: MessageSummary) => (isEmployer ? row.RuvoID : row.CompanyID) || row.SenderId;

export function useMessages() {
  const [tab, setTab] = useState(MessagesTab.Inbox);
  const [searchText, setSearchText] = useState('');
  const [now, setNow] = useState(Date.now);
  /** For a conversation that was read before its unread row arrived. The next page applies it. */
  const pendingMark = useRef<ReadMark>(undefined);
  /** Requests under way. Their answers can be older than a mark that comes meanwhile. */
  const requests = useRef(0);
  const isArchived = tab === MessagesTab.Archive;

  function request(page: number, cancelToken: CancelToken) {
    if (searchText) return MessagesService.getSearchMessages(page, isArchived, searchText, cancelToken);
    return isArchived
      ? MessagesService.getArchivedMessageList(page, cancelToken)
      : MessagesService.getMessageList(page, cancelToken);
  }

  const {listProps, reload, changeItems, findItem} = usePagedList<MessageSummary>(
    async (page, cancelToken) => {
      requests.current++;
      const answer = unwrapList(await request(page, cancelToken));
      requests.current--;
      if (hasFailed(answer)) return answer;
      const mark = pendingMark.current;
      pendingMark.current = undefined;
      const items = mapRows(answer.data, (row) =>
        markRead({...row, IsMessageRead: row.IsMessageRead ?? !row.UnviewedMessageCount}, mark),
      );
      // The tab can stay open past midnight.
      if (page === 1) setNow((before) => (new Date(before).getDate() === new Date().getDate() ? before : Date.now()));
      return {items, hasMore: sentCount(items) >= CONVERSATIONS_PER_PAGE};
    },
    {
      // A search lists one row for each message that matches.
      keyOf: (row) => [row.ConversationType, row.JobId, counterpartId(row), searchText && row.DatePosted].join(),
      deps: [tab, searchText],
    },
  );

  useAppEvent('MarkConversationRead', 'Messages', (mark) => {
    const row = findItem((one) => isConversation(one, mark));
    const isUnread = row && !row.IsMessageRead;
    if (isUnread) changeItems((rows) => rows.map((one) => markRead(one, mark)));
    if (!isUnread || requests.current) pendingMark.current = mark;
  });

  useAppEvent('UpdateMessageList', 'Messages', () => {
    // An older mark would hide the message that has just arrived.
    pendingMark.current = undefined;
    reload();
  });

  function open(row: MessageSummary) {
    const job = {JobId: row.JobId, JobTitle: row.JobTitle ?? ''};
    if (row.ConversationType === ConversationType.QuestionBoard) {
      return navigate('QnAMessages', {...job, conversionType: ConversationType.QuestionBoard});
    }
    navigate('MessageThread', {
      ...job,
      SenderId: counterpartId(row),
      SenderName: row.SenderName ?? undefined,
      SenderImageUrl: row.SenderImageUrl ?? undefined,
      conversionType: ConversationType.Job,
      isArchived,
    });
  }

  return {tab, searchText, now, listProps, open, chooseTab: setTab, search: setSearchText};
}
