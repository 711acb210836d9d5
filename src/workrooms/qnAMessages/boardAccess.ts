import {toSingleLine} from '@/foundation/helpers/text';
import {isFreelancer} from '@/foundation/theme/constants';

/** What the moderators tell the user. The server's reason is recognised by how it begins. */
export const notices = {
  reAccess: {
    reason: 'good news! you have access',
    start: 'Good news! You have access the Q&A again. Please stay within our ',
    middle: ' moving forward. You can ',
    end: ' at any time if you have questions.',
  },
  qnaPostRemoved: {
    reason: 'unfortunately, we had to remove',
    start: 'Unfortunately, we had to remove a recent Q&A post. We request you to review our ',
    middle: '. You may also ',
    end: ' in case of further queries.',
  },
  futureAccessBlocked: {
    reason: 'this seems to have happened',
    start:
      'This seems to have happened before! Unfortunately, we had to remove another post from Q&A. Future access to the Q&A may be restricted as per ',
    middle: '. You may also ',
    end: ' in case of further queries.',
  },
};
export type NoticeKind = keyof typeof notices;

export interface BoardAccess {
  needsMembership?: boolean;
  blockedText?: string;
  notice?: NoticeKind;
}

export function readBlockedReason(html: string | null): BoardAccess {
  if (!html) return {};
  const text = toSingleLine(html);
  const reason = text.toLowerCase();
  if (isFreelancer && reason.includes('upgrade') && reason.includes('membership')) {
    return {needsMembership: true, blockedText: 'Upgrade your membership to ask a question'};
  }
  const notice = (Object.keys(notices) as NoticeKind[]).find((kind) => reason.startsWith(notices[kind].reason));
  return notice ? {notice} : {blockedText: text};
}
