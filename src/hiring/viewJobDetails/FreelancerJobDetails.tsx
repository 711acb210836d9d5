import {RuvoColor} from '@/foundation/theme/theme';
import JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {useFreelancerActions} from './useFreelancerActions';
import {useJob, type JobParams} from './useJob';
import {useJobPage} from './useJobPage';

export function FreelancerJobDetails({params}: {params: JobParams}) {
  const viewed = useJob(params);
  const {menu, application, ...freelancer} = useFreelancerActions(params, viewed);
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
