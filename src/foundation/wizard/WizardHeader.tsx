import {use} from 'react';
import {BackButtonHeader} from '../controls/headers/BackButtonHeader';
import {SubTitleProgress} from '../controls/headers/SubTitleProgress';
import {useBackHandler} from '../overlays/BackHandler';
import {TestIDType} from '../theme/constants';
import {StepBackContext} from './WizardStack';

interface Props {
  title: string;
  /** How much of the progress bar is filled, from 0 to `totalSteps`. */
  step: number;
  totalSteps: number;
  /** Called by the close button; see `useLeaveWizard`. */
  onExit: () => void;
  showBackButton?: boolean;
  /** Replaces the default of going back one step. */
  onBackPress?: () => void;
}

/** The header of a wizard step. Back arrow and cross both wait while `usePreventBack` is set. */
export function WizardHeader({step, totalSteps, onExit, onBackPress, ...header}: Props) {
  const {isPreventingBack} = useBackHandler();
  const goBackOneStep = use(StepBackContext);
  return (
    <BackButtonHeader
      {...header}
      onBackPress={onBackPress ?? goBackOneStep}
      increaseMiddleSpace
      subTitle={() => <SubTitleProgress totalStep={totalSteps} step={step} />}
      rightOptions={[
        {icon: 'cross', disable: isPreventingBack, onPress: () => onExit(), testID: TestIDType.Action + 'HeaderCross'},
      ]}
    />
  );
}
