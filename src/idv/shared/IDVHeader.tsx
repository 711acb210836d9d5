import {isEmployer} from '@/foundation/theme/constants';
import {WizardHeader} from '@/foundation/wizard/WizardHeader';
import {useIDV} from '../flow/IDVProvider';

/** Freelancers have two more steps: adding a card, and confirming its charge. */
const totalSteps = isEmployer ? 5 : 7;

export function IDVHeader({title, step}: {title: string; step: number}) {
  const {goBack} = useIDV();
  return <WizardHeader title={title} step={step} totalSteps={totalSteps} onExit={goBack} />;
}
