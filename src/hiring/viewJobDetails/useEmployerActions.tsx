import {useSelector} from 'react-redux';
import {useConfirmation} from '@/foundation/overlays/useConfirmation';
import {useShowError} from '@/api/hooks/useShowError';
import {isSameId} from '@/foundation/helpers/ids';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {ProjectAction} from '@/api/records/jobs';
import {selectUser, selectUserRole} from '@/shell/store/slices';
import {EditOrRepost} from './EditOrRepost';
import {parsePostingDate} from '../shared/jobInfo';
import {formatClosingDate, type ViewedJob} from './jobRecord';
import type {JobParams, JobState} from './useJob';

const DAY = 24 * 60 * 60 * 1000;
const ROLE_WITHOUT_REPOST = 9;
const JOB_OPEN = 1;

/** What the employer can do about a job of their own. */
export function useEmployerActions(
  {ProjectID, ViewOnly, editJob}: JobParams,
  {job, change, reload, invalidate}: JobState,
) {
  const snackBar = useSnackBar();
  const showError = useShowError();
  const sheet = useBottomSheet();
  const modal = useModal();
  const confirm = useConfirmation();
  const role = useSelector(selectUserRole);
  const {CompanyID} = useSelector(selectUser);

  // Some of the similar jobs belong to other employers.
  const isOtherEmployers = !!CompanyID && !isSameId(job?.CompanyId, CompanyID);
  if (!job || ViewOnly || isOtherEmployers || isReadOnly(job)) return {menu: []};
  const {IsOpen, IsArchived, JobType: jobType} = job;

  /** Resolves to whether it succeeded. */
  async function onCloseQuotes(close: boolean) {
    const answer = await withProgress(modal, JobsService.closeReOpenQuotes(ProjectID, close));
    if (hasFailed(answer)) {
      showError(answer);
      // Not `reload`: its failure would take the warning's place in the snack bar.
      if (answer.Error.isInDoubt) invalidate();
      return false;
    }
    const result = answer.data?.Data;
    if (!result) {
      // The server has done it, but did not send the new closing date.
      change({IsOpen: !close});
      reload();
      fireEvent('LoadHireJobs');
      return true;
    }
    const {DateExpires, Status} = result;
    const isOpen = Status === JOB_OPEN || Status === true;
    change({DateExpires, ToDateStr: formatClosingDate(DateExpires), IsOpen: isOpen});
    fireEvent('LoadHireJobs', undefined, {
      isReplace: true,
      jobId: ProjectID,
      replaceObj: {IsOpen: isOpen, DateExpiry: DateExpires},
    });
    return true;
  }

  async function toggleArchived() {
    const Archive = !IsArchived;
    const answer = await withProgress(modal, JobsService.archiveJobDetails({Archive, JobIds: [job!.FollowedID]}));
    if (hasFailed(answer)) return showError(answer);
    change({IsArchived: Archive});
    snackBar.show({message: `Job was successfully ${Archive ? 'archived' : 'unarchived'}.`});
    fireEvent('LoadHireJobs', undefined, {forArchive: true, isArchive: Archive});
    navigate('Hire');
  }

  const openEditor = () => navigate('PostJob', {editJob, jobId: ProjectID, jobType});
  const repost = () => navigate('PostJob', {editJob: false, repost: true, jobId: ProjectID, jobType});

  /** After a day few freelancers still see the job, so that posting it anew may serve the employer better. */
  function edit() {
    const isOld = job!.IsApproved && Date.now() - parsePostingDate(job!.DatePosted) >= DAY;
    if (!isOld) {
      openEditor();
      return;
    }
    sheet.open({
      height: 260,
      content: <EditOrRepost />,
      onClose: async (choice?: 'edit' | 'repost') => {
        if (choice === 'edit') openEditor();
        if (choice === 'repost' && (await onCloseQuotes(true))) repost();
      },
    });
  }

  const confirmThen = (title: string, message: string, close: boolean) => () =>
    confirm(title, message, () => onCloseQuotes(close));
  const extend = {
    title: 'Extend by 7 days',
    onPress: confirmThen(
      'Extend Job',
      'This will extend your job for 7 days. Are you sure you want to proceed?',
      false,
    ),
  };
  const reopen = {
    title: 'Re Open',
    onPress: confirmThen('Re Open Job', 'This will reopen your job. Are you sure you want to proceed?', false),
  };
  const closeForQuotes = {
    title: 'Close for quotes',
    isDestructive: true,
    onPress: confirmThen(
      'Close Job',
      'Closing the job will stop additional Quotes from being submitted. Are you sure you want to proceed?',
      true,
    ),
  };
  const archive = {title: IsArchived ? 'Remove from Archive' : 'Archive Job', onPress: toggleArchived};
  const isRehire = job.ProjectAction === ProjectAction.PostProjectToRehire;
  const canRepost =
    role !== ROLE_WITHOUT_REPOST && !isRehire && (IsArchived || job.IsProjectUnderDispute || job.IsApproved);
  const postAgain = canRepost && {title: 'Repost Job', onPress: repost};

  const menu = IsArchived
    ? [archive, postAgain]
    : IsOpen
      ? [extend, postAgain, archive, closeForQuotes]
      : [reopen, postAgain, archive];
  return {
    menu: menu.filter((entry) => !!entry),
    edit: job.IsSystemArchived || isRehire ? undefined : edit,
  };
}

/** Jobs that came from a billing code or from a freelancer's invitation cannot be changed. */
const isReadOnly = ({ProjectAction: action}: ViewedJob) =>
  action === ProjectAction.PostUsingBillingCode || action === ProjectAction.ProjectInvitedByFreelancer;
