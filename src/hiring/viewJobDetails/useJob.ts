import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useMemo, useRef, useState} from 'react';
import {isSameId} from '@/foundation/helpers/ids';
import {useNewestAnswer} from '@/api/hooks/requests';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {fireEvent, useScreenEvent, type AppEvents} from '@/foundation/platform/appEvents';
import type {Routes} from '@/foundation/platform/navigation';
import {prepareHtml} from '@/foundation/media/RenderHtmlComponent';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isFreelancer} from '@/foundation/theme/constants';
import {errorText, hasFailed} from '@/api/http/clients';
import {AccountService} from '@/api/AccountService';
import {JobsService} from '@/api/JobsService';
import type {JobDetailsRecord} from '@/api/records/jobs';
import {MessagesService} from '@/api/MessagesService';
import type {QuestionBoard} from '@/api/records/messages';
import {decorateEmployerSummary, type EmployerSummary} from '../employerSummary/employerSummary';
import {formatQuoteCount} from '../shared/jobInfo';
import {useLoaded} from '@/api/hooks/useLoaded';
import {prepareJob, type ViewedJob} from './jobRecord';

export type JobParams = Routes['ViewJobDetails'];

/** Tells the job search what changed about the job. */
export const notifyJobSearch = (jobId: number | string, change: Omit<AppEvents['updateJobItem'], 'jobId'>) =>
  fireEvent('updateJobItem', undefined, {jobId: Number(jobId), ...change});

/** The job and what belongs to it; `job` is undefined while it loads. */
export function useJob(params: JobParams) {
  const {ProjectID} = params;
  const askForJob = useNewestAnswer();
  const [job, setJob] = useState<ViewedJob>();
  // The list of invitations does not know of it yet.
  const hasDeclined = useRef(false);
  const setFailure = useFailure(load);

  // A notification about this job opens it anew.
  const [opened, setOpened] = useState(params);
  if (params !== opened) {
    setOpened(params);
    setJob(undefined);
  }

  async function load() {
    setFailure('');
    const answer = await askForJob((token) => JobsService.viewJobDetails(ProjectID, token));
    if (!answer) return;
    if (hasFailed(answer)) {
      setFailure(errorText(answer));
      return;
    }
    const {Data} = answer.data;
    if (!Data) {
      setFailure('This job is not available anymore.');
      return;
    }
    if (isFreelancer) tellNews(Data);
    setJob(prepareJob(Data));
  }

  function tellNews({JobStatus, NumQuotes}: JobDetailsRecord) {
    if (hasDeclined.current) notifyJobSearch(ProjectID, {jobStatus: JobStatus});
    hasDeclined.current = false;
    if (NumQuotes > 0) notifyJobSearch(ProjectID, {quoteText: formatQuoteCount(NumQuotes), totalApplied: NumQuotes});
  }

  function reload() {
    setJob(undefined);
    void load();
  }

  const open = useEffectEvent(() => {
    if (!ProjectID) return;
    prepareHtml();
    void load();
    FirebaseAnalytics.logTrackEvent('JobDetails');
  });
  useEffect(() => open(), [params]);

  function onJobChanged({JobId}: {JobId?: number | string}): undefined {
    if (isSameId(JobId, ProjectID)) reload();
  }
  useScreenEvent('OnJobDetails', 'ViewJobDetails', onJobChanged);
  useScreenEvent('OnQuoteUpdate', 'ViewJobDetails', onJobChanged);

  return {
    job,
    change: (changes: Partial<ViewedJob>) => setJob((now) => now && {...now, ...changes}),
    reloadDeclined() {
      hasDeclined.current = true;
      reload();
    },
    questions: useQuestions(params, job?.CompanyId),
    employer: useEmployer(params, job),
  };
}

const DAY = 24 * 60 * 60 * 1000;

/** Says why there is no job to be seen, until the user tries again or leaves the screen. */
function useFailure(tryAgain: () => void) {
  const snackBar = useSnackBar();
  const isFocused = useIsFocused();
  const [failure, setFailure] = useState('');
  const show = useEffectEvent(() =>
    snackBar.show({message: failure, duration: DAY, action: {text: 'Try again', onPress: tryAgain}}),
  );
  useEffect(() => {
    if (!failure || !isFocused) return;
    show();
    return snackBar.dismiss;
  }, [failure, isFocused, snackBar]);
  return setFailure;
}

function useQuestions(params: JobParams, companyId?: number) {
  const {ProjectID} = params;
  const board = useLoaded((token) => !!ProjectID && MessagesService.getQnAMessages(ProjectID, token), params)?.Data;
  const [seen, setSeen] = useState<QuestionBoard>();
  // The user has been to the board.
  useScreenEvent('UpdateMessageList', 'ViewJobDetails', () => setSeen(board));

  const messages = board?.ProjectMessages ?? [];
  const lastAnswer = messages.findLastIndex(({SenderId}) => isSameId(SenderId, companyId));
  return {
    isOffered: !!board?.CanSendProjectMessage || messages.length > 0,
    unanswered: board === seen ? 0 : messages.length - 1 - lastAnswer,
    blockedReason: board?.QuestionBlockedReason,
  };
}

/** Freelancers want to know for whom they would work. */
function useEmployer({CompanyID}: JobParams, job?: ViewedJob): EmployerSummary | undefined {
  // Whoever listed this job among similar ones knew only the employer of the other job.
  const companyId = CompanyID && (job?.CompanyId ?? CompanyID);
  const employer = useLoaded(
    (token) => isFreelancer && !!companyId && AccountService.getUserInfo(companyId, 1, 5, token),
    String(companyId),
  );
  return useMemo(
    () => (employer && isSameId(employer.CompanyID, companyId) ? decorateEmployerSummary(employer) : undefined),
    [employer, companyId],
  );
}
