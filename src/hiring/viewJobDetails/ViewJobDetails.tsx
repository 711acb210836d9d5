import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {FreelancerJobDetails} from './FreelancerJobDetails';
import {EmployerJobDetails} from './EmployerJobDetails';

/** One job in full: for the employer who posted it, or for a freelancer who may want it. */
export function ViewJobDetails({route: {params}}: ScreenProps<'ViewJobDetails'>) {
  const Job = isEmployer ? EmployerJobDetails : FreelancerJobDetails;
  // A notification can swap the job of the open screen; the key resets all state.
  return <Job key={Number(params.ProjectID)} params={params} />;
}
