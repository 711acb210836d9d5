import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {FoundJob} from './FoundJob';
import {PostedJob} from './PostedJob';

/** One job in full: for the employer who posted it, or for a freelancer who may want it. */
export function ViewJobDetails({route: {params}}: ScreenProps<'ViewJobDetails'>) {
  const Job = isEmployer ? PostedJob : FoundJob;
  // A notification can bring another job to the open screen. Nothing of the old one stays.
  return <Job key={Number(params.ProjectID)} params={params} />;
}
