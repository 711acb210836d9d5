import {useRef, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {QuotesService} from '@/api/QuotesService';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {goBack, navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {share} from '@/foundation/platform/share';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';
import {selectUser, selectUserDetail} from '@/shell/store/slices';
import {EmpSummaryTab} from '../employerSummary/EmpSummaryTab';
import {useLoaded} from '@/api/hooks/useLoaded';
import {QuoteApplyRestrictionPopup, SendQuoteCriteriaPopup} from './applyCriteria';
import {toSentQuote, getApplication, FreelancerJobStatus, getApplyRestriction} from './applicationRules';
import {DeclineInvitation} from './DeclineInvitation';
import {ReportJob} from './ReportJob';
import {notifyJobSearch, type JobParams, type useJob} from './useJob';
import {useConfirmation, type MenuEntry} from './useJobPage';

type Viewed = ReturnType<typeof useJob>;

/** What the freelancer can do about a job. */
export function useFreelancerActions({ProjectID, ViewOnly, showRemoveLead}: JobParams, viewed: Viewed) {
  const {job, change, employer} = viewed;
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const user = useSelector(selectUser);
  const isAccountLocked = !!user.IsAccountLocked;
  const restriction = useApplyRestriction(viewed);

  function apply() {
    if (!job || restriction) return;
    if (job.AppliedDate) {
      navigate('FLQuoteDetails', {quoteInfo: toSentQuote(job, user.ScreenName)});
    } else if (job.FreelancerAvailableBids < 1 && !job.IsFreelancerInvited) {
      snackBar.show({message: 'You require additional bids to send a quote'});
    } else {
      navigate('SendQuote', {
        sendQuoteWebUrl: `${settings.BASE}/work/detail/${job.JobId}?apply=true`,
        projectTitle: job.JobTitle,
        JobId: job.JobId,
      });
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
        viewed.reloadDeclined();
      },
    });

  return {
    menu: useMenu(job, !ViewOnly, showRemoveLead, change),
    application: job && getApplication(job, isAccountLocked),
    isAccountLocked,
    restriction,
    apply,
    decline: job?.JobStatus === FreelancerJobStatus.Invited ? decline : undefined,
    toggleWatchList: useWatchList(ProjectID, job, change),
    showEmployer: () =>
      sheet.open({
        content: (
          <SheetFrame title="Employer Summary">
            <ScrollView contentContainerStyle={styles.summary}>
              <EmpSummaryTab empDetails={employer} showDisplayName />
            </ScrollView>
          </SheetFrame>
        ),
      }),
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

/** Why the freelancer may not apply. What was found once holds while the job is open in this screen. */
function useApplyRestriction({job, employer}: Viewed) {
  const user = useSelector(selectUser);
  const person = useSelector(selectUserDetail);
  const freelancer = useLoaded(
    (token) => !!user.RuvoID && FreelancersService.getFreelancerDetails(user.RuvoID, token),
    user,
  )?.Data;
  const [found, setFound] = useState<ReturnType<typeof getApplyRestriction>>();
  const now = job && employer && freelancer && getApplyRestriction(job, employer, freelancer, person);
  if (now && now !== found) setFound(now);
  return now ?? found;
}

/** The star follows the press at once, and goes back when the server refuses. */
function useWatchList(projectId: number, job: Viewed['job'], change: Viewed['change']) {
  const snackBar = useSnackBar();
  const isSending = useRef(false);
  async function toggle() {
    if (!job || isSending.current) return;
    const isOn = !job.IsProjectOnWatchList;
    const send = isOn ? FreelancersService.addToWatchlist : FreelancersService.removeFromWatchlist;
    isSending.current = true;
    change({IsProjectOnWatchList: isOn});
    const answer = await send(String(projectId));
    isSending.current = false;
    if (hasFailed(answer)) {
      change({IsProjectOnWatchList: !isOn});
      snackBar.show({message: errorText(answer)});
      return;
    }
    snackBar.show({message: `Job was successfully ${isOn ? 'added to' : 'removed from'} 'Watchlist'`});
    notifyJobSearch(projectId, {isAddedToWatchList: isOn});
  }
  return () => void toggle();
}

function useMenu(job: Viewed['job'], canAct: boolean, showRemoveLead = false, change: Viewed['change']): MenuEntry[] {
  const snackBar = useSnackBar();
  const sheet = useBottomSheet();
  const modal = useModal();
  const confirm = useConfirmation();
  if (!job || !canAct) return [];
  const {JobId, JobTitle, JobStatus, BiddingType} = job;

  async function removeLead() {
    const answer = await withProgress(modal, QuotesService.removeJobFromLeads(JobId));
    if (hasFailed(answer)) {
      snackBar.show({message: errorText(answer)});
      return;
    }
    notifyJobSearch(JobId, {removeFromLead: true});
    goBack();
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
      run: () =>
        confirm('Remove Lead', 'Are you sure you want to remove this job from your Leads?', () => void removeLead()),
    },
    BiddingType !== 'PrivateInvitationOnly' &&
      JobStatus !== FreelancerJobStatus.Unshareable && {
        title: 'Share Job',
        run: () => void share(job.JobTinyUrl, `View job ${JobTitle} on Ruvo`),
      },
    JobStatus !== FreelancerJobStatus.Unreportable && {title: 'Report Job', isDestructive: true, run: report},
  ].filter((entry) => !!entry);
}

const styles = StyleSheet.create({summary: {paddingTop: 4}});
