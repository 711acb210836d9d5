import type {JobDetailsRecord} from '@/api/records/jobs';
import type {QuestionBoard} from '@/api/records/messages';
import {breakAfterAmpersand, toSingleLine} from '@/foundation/helpers/text';
import {prepareJob} from '@/hiring/viewJobDetails/jobRecord';

/** What the job sheet shows. Without `board` the Q&A counts as unavailable. */
export function prepareQuotedJob(job: JobDetailsRecord, board?: QuestionBoard | null) {
  const qnaCount = board?.ProjectMessages?.length ?? 0;
  return {
    ...prepareJob(job),
    // The sheet labels its figures, so they need no units.
    Budget: job.Budget ?? {},
    JobCategory: breakAfterAmpersand(job.JobCategory),
    ProjectSubCategory: breakAfterAmpersand(job.ProjectSubCategory),
    showQna: !!board?.CanSendProjectMessage || qnaCount > 0,
    qnaCount,
    QuestionBlockedReason: toSingleLine(board?.QuestionBlockedReason),
  };
}

export type QuotedJob = ReturnType<typeof prepareQuotedJob>;
