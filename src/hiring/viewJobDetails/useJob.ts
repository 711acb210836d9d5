import {useEffect, useReducer, useRef, useState} from 'react';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {MessagesService} from '@/api/MessagesService';
import type {QuestionBoard} from '@/api/records/messages';
import {isSameId} from '@/foundation/helpers/ids';
import {prepareHtml} from '@/foundation/media/RenderHtmlComponent';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {fireEvent, useScreenEvent, type AppEvents} from '@/foundation/platform/appEvents';
import type {Routes} from '@/foundation/platform/navigation';
import {isFreelancer} from '@/foundation/theme/constants';
import {decorateEmployerSummary} from '../employerSummary/employerSummary';
import {formatQuoteCount} from '../shared/jobInfo';
import {toSentQuote} from './applicationRules';
import {prepareJob, type ViewedJob} from './jobRecord';

export type JobParams = Routes['ViewJobDetails'];
export type JobState = ReturnType<typeof useJob>;

/** Tells the job search what changed about the job. */
export const notifyJobSearch = (jobId: number | string, change: Omit<AppEvents['updateJobItem'], 'jobId'>) =>
  fireEvent('updateJobItem', undefined, {jobId: Number(jobId), ...change});

/** Loads the job, its Q&A and its employer. A notification about the open job brings new `params`, which reloads. */
export function useJob(params: JobParams) {
  const {ProjectID} = params;
  // Unlike `reload`, this drops the job first: its buttons must not be pressed once they are known to be stale.
  const [version, invalidate] = useReducer((count: number) => count + 1, 0);
  const hasJustDeclined = useRef(false);

  const request = useRequest(
    async (cancelToken) => {
      const answer = unwrap(await JobsService.viewJobDetails(ProjectID, cancelToken));
      return hasFailed(answer) ? answer : {data: prepareJob(answer.data)};
    },
    {deps: [params, version], onLoaded: isFreelancer ? notifyOthers : undefined},
  );
  const job = request.data;
  const questions = useQuestions(params, job);
  const employer = useEmployer(params, job);

  function notifyOthers(loaded: ViewedJob) {
    const {JobStatus, NumQuotes} = loaded;
    if (loaded.AppliedDate) fireEvent('QuoteStatusLoaded', undefined, toSentQuote(loaded));
    if (hasJustDeclined.current) notifyJobSearch(ProjectID, {jobStatus: JobStatus});
    hasJustDeclined.current = false;
    if (NumQuotes > 0) notifyJobSearch(ProjectID, {quoteText: formatQuoteCount(NumQuotes), totalApplied: NumQuotes});
  }

  useEffect(() => {
    prepareHtml();
    FirebaseAnalytics.logTrackEvent('JobDetails');
  }, [params]);

  function onJobChanged({JobId}: {JobId?: number | string}): undefined {
    if (isSameId(JobId, ProjectID)) invalidate();
  }
  useScreenEvent('OnJobDetails', 'ViewJobDetails', onJobChanged);
  useScreenEvent('OnQuoteUpdate', 'ViewJobDetails', onJobChanged);

  return {
    job,
    error: request.error,
    questions,
    employer: employer.data,
    change: (changes: Partial<ViewedJob>) => request.changeData((now) => ({...now, ...changes})),
    /** Retries every request that failed: whatever hit the job has probably hit the others too. */
    retry: () => [request, questions, employer].forEach(({error, reload}) => error && reload()),
    reload: request.reload,
    invalidate,
    reloadAfterDecline() {
      hasJustDeclined.current = true;
      invalidate();
    },
  };
}

function useQuestions(params: JobParams, job?: ViewedJob) {
  const {data: board, ...request} = useRequest(
    async (cancelToken) => unwrap(await MessagesService.getQnAMessages(params.ProjectID, cancelToken)),
    {deps: [params], silent: true},
  );
  // The Q&A screen fires this event once the user has read the questions.
  const [readBoard, setReadBoard] = useState<QuestionBoard>();
  useScreenEvent('UpdateMessageList', 'ViewJobDetails', () => setReadBoard(board));

  const messages = board?.ProjectMessages ?? [];
  const lastAnswer = messages.findLastIndex(({SenderId}) => isSameId(SenderId, job?.CompanyId));
  // The job has the same flag as the board, so the Q&A bar renders at once instead of pushing the page down later.
  const isOffered = !!(board ?? job)?.CanSendProjectMessage || messages.length > 0;
  return {
    ...request,
    isOffered,
    /** True while it depends on the pending response whether there is a Q&A bar. */
    isUndecided: request.isLoading && !isOffered,
    unanswered: board === readBoard ? 0 : messages.length - 1 - lastAnswer,
    blockedReason: board?.QuestionBlockedReason ?? undefined,
  };
}

function useEmployer({CompanyID}: JobParams, job?: ViewedJob) {
  // A "similar job" link passes the employer of the job it was opened from, so the loaded job's id wins.
  const companyId = job?.CompanyId ?? CompanyID;
  return useRequest(
    async (cancelToken) => {
      const answer = await AccountService.getUserInfo(companyId!, 1, 5, cancelToken);
      return hasFailed(answer) ? answer : {data: decorateEmployerSummary(answer.data)};
    },
    {deps: [String(companyId)], enabled: isFreelancer && !!CompanyID, silent: true},
  );
}
