import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {useSelector} from 'react-redux';
import {useOptimisticToggle} from '@/api/hooks/useOptimisticToggle';
import type {MenuAction} from '@/foundation/overlays/useActionMenu';
import {useConfirmation} from '@/foundation/overlays/useConfirmation';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {unwrap} from '@/api/http/guards';
import {QuotesService} from '@/api/QuotesService';
import {openQuoteForm} from '@/findwork/sendQuote/openQuoteForm';
import {closeScreen, navigate} from '@/foundation/platform/navigation';
import {share} from '@/foundation/platform/share';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {hasFailed} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';
import {selectUser, selectUserDetail} from '@/shell/store/slices';
import {EmployerSummarySheet} from '../employerSummary/EmployerSummarySheet';
import {QuoteApplyRestrictionPopup, SendQuoteCriteriaPopup} from './applyCriteria';
import {toSentQuote, getApplication, FreelancerJobStatus, getApplyRestriction} from './applicationRules';
import {DeclineInvitation} from './DeclineInvitation';
import {ReportJob} from './ReportJob';
import {notifyJobSearch, type JobParams, type JobState} from './useJob';

/** What the freelancer can do about a job. */
export function useFreelancerActions(params: JobParams, state: JobState) {
  const {job, employer} = state;
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const user = useSelector(selectUser);
  const isAccountLocked = !!user.IsAccountLocked;
  const restriction = useApplyRestriction(state);

  function apply() {
    if (!job || restriction) return;
    if (job.AppliedDate) {
      navigate('FLQuoteDetails', {quoteInfo: toSentQuote(job, user.ScreenName)});
    } else if (job.FreelancerAvailableBids < 1 && !job.IsFreelancerInvited) {
      snackBar.show({message: 'You require additional bids to send a quote'});
    } else {
      openQuoteForm(job.JobId, job.JobTitle);
    }
  }

  const decline = () =>
    sheet.open({
      height: 400,
      avoidKeyboard: true,
      content: <DeclineInvitation JobId={job!.JobId} />,
      onClose(isDeclined) {
        if (!isDeclined) return;
        snackBar.show({message: 'Invitation declined successfully'});
        state.reloadAfterDecline();
      },
    });

  return {
    menu: useMenu(params, state),
    application: job && getApplication(job, isAccountLocked),
    isAccountLocked,
    restriction,
    apply,
    decline: job?.JobStatus === FreelancerJobStatus.Invited ? decline : undefined,
    toggleWatchList: useWatchList(params, state),
    showEmployer: () => sheet.open({content: <EmployerSummarySheet employer={employer} />}),
    explainRestriction: () =>
      restriction === 'location'
        ? sheet.open({height: 421, content: <QuoteApplyRestrictionPopup />})
        : sheet.open({
            height: 540,
            content: <SendQuoteCriteriaPopup />,
            onClose: (wantsCheck) => wantsCheck && navigate('IDV', {routeName: 'ViewJobDetails'}),
          }),
  };
}

/** Why the freelancer may not send a quote. Once found, a restriction outlasts reloads of its inputs. */
function useApplyRestriction({job, employer}: JobState) {
  const user = useSelector(selectUser);
  const userDetail = useSelector(selectUserDetail);
  const {data: freelancer} = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerDetails(user.RuvoID!, cancelToken)),
    {deps: [user], enabled: !!user.RuvoID, silent: true},
  );

  const [found, setFound] = useState<ReturnType<typeof getApplyRestriction>>();
  const current = job && employer && freelancer && getApplyRestriction(job, employer, freelancer, userDetail);
  if (current && current !== found) setFound(current);
  // Someone who has quoted must always reach the quote: it is the only way to accept a hire.
  return job?.AppliedDate ? undefined : (current ?? found);
}

function useWatchList({ProjectID}: JobParams, {job, change}: JobState) {
  const snackBar = useSnackBar();
  const setWatched = useOptimisticToggle({
    apply: (isOn) => change({IsProjectOnWatchList: isOn}),
    send: (isOn) =>
      (isOn ? FreelancersService.addToWatchlist : FreelancersService.removeFromWatchlist)(String(ProjectID)),
    onSuccess(isOn) {
      snackBar.show({message: `Job was successfully ${isOn ? 'added to' : 'removed from'} 'Watchlist'`});
      notifyJobSearch(ProjectID, {isAddedToWatchList: isOn});
    },
  });
  return () => setWatched(!job?.IsProjectOnWatchList);
}

function useMenu({ViewOnly, showRemoveLead}: JobParams, {job, change}: JobState): MenuAction[] {
  const {key} = useRoute();
  const showError = useShowError();
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const modal = useModal();
  const confirm = useConfirmation();
  if (!job || ViewOnly) return [];
  const {JobId, JobTitle, JobStatus, BiddingType} = job;

  async function removeLead() {
    const answer = await withProgress(modal, QuotesService.removeJobFromLeads(JobId));
    if (hasFailed(answer)) return showError(answer);
    notifyJobSearch(JobId, {removeFromLead: true});
    closeScreen(key);
  }

  function report() {
    if (job!.HasFreelancerReportedJob) {
      snackBar.show({message: "You've already reported this job."});
      return;
    }
    function onReported() {
      snackBar.show({message: 'We will review the report submitted.'});
      change({HasFreelancerReportedJob: true});
    }
    sheet.open({height: 600, avoidKeyboard: true, content: <ReportJob JobId={JobId} onReported={onReported} />});
  }

  return [
    showRemoveLead && {
      title: 'Remove Lead',
      onPress: () => confirm('Remove Lead', 'Are you sure you want to remove this job from your Leads?', removeLead),
    },
    BiddingType !== 'PrivateInvitationOnly' &&
      JobStatus !== FreelancerJobStatus.Unshareable && {
        title: 'Share Job',
        onPress: () => void share(job.JobTinyUrl, `View job ${JobTitle} on Ruvo`),
      },
    JobStatus !== FreelancerJobStatus.Unreportable && {title: 'Report Job', isDestructive: true, onPress: report},
  ].filter((entry) => !!entry);
}
