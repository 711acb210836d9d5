/*
 * Connects the shared job view to a freelancer's data and actions. The result of useJob feeds
 * useFoundJob, whose menu then goes into useJobPage together with the same result, so the hooks
 * have to run in this order.
 */
import {RuvoColor} from '@/foundation/theme/theme';
import JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {useFoundJob} from './useFoundJob';
import {useJob, type JobParams} from './useJob';
import {useJobPage} from './useJobPage';

/** A job for a freelancer: what it is about, who offers it, and how to get it. */
export function FoundJob({params}: {params: JobParams}) {
  const viewed = useJob(params);
  // What remains after menu and application are taken out holds the actions and flags, each passed
  // on by name below. Props written after the two spreads win over spread ones of the same name.
  const {menu, application, ...freelancer} = useFoundJob(params, viewed);
  const page = useJobPage(viewed, menu);
  return (
    <JobDetailsComponent
      {...page}
      {...application}
      isFavorite={viewed.job?.IsProjectOnWatchList}
      onToggleWatchList={freelancer.toggleWatchList}
      employerDetails={viewed.employer}
      showEmployerSummary={freelancer.showEmployer}
      CompanyDeleted={params.CompanyDeleted}
      IsAccountLocked={freelancer.isAccountLocked}
      canApplyToJob={!freelancer.obstacle}
      onPressCannotApply={freelancer.explainObstacle}
      showButtons={!params.ViewOnly}
      onPressPrimary={freelancer.apply}
      showSecondaryButton={!!freelancer.decline}
      secondaryText="Decline"
      secondaryButtonColor={RuvoColor.MILD_RED}
      onPressSecondary={freelancer.decline}
    />
  );
}
