/*
 * Connects the shared job view to a freelancer's data and actions. useJob supplies the state,
 * useFreelancerActions derives the menu, the application texts and the actions from it, and
 * useJobPage needs both the state and that menu, which fixes the order of the hooks.
 */
import {RuvoColor} from '@/foundation/theme/theme';
import JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {useFreelancerActions} from './useFreelancerActions';
import {useJob, type JobParams} from './useJob';
import {useJobPage} from './useJobPage';

export function FreelancerJobDetails({params}: {params: JobParams}) {
  const state = useJob(params);
  // The rest object keeps the actions and flags. An absent decline action hides the secondary
  // button, and a restriction blocks applying but offers an explanation.
  const {menu, application, ...freelancer} = useFreelancerActions(params, state);
  const page = useJobPage(state, menu);
  return (
    <JobDetailsComponent
      {...page}
      {...application}
      isFavorite={state.job?.IsProjectOnWatchList}
      onToggleWatchList={freelancer.toggleWatchList}
      employerDetails={state.employer}
      showEmployerSummary={freelancer.showEmployer}
      CompanyDeleted={params.CompanyDeleted}
      IsAccountLocked={freelancer.isAccountLocked}
      canApplyToJob={!freelancer.restriction}
      onPressCannotApply={freelancer.explainRestriction}
      showButtons={!params.ViewOnly}
      onPressPrimary={freelancer.apply}
      showSecondaryButton={!!freelancer.decline}
      secondaryText="Decline"
      secondaryButtonColor={RuvoColor.MILD_RED}
      onPressSecondary={freelancer.decline}
    />
  );
}
