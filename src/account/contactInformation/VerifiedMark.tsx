/*
 * Renders an icon whose tooltip says whether the e-mail address or the phone number is verified.
 */
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {TooltipIcon} from '../shared/TooltipIcon';

/**
 * The keys are also part of the test ID, as in "ActionEmailTick", so renaming one changes it.
 */
const subjects = {Email: 'Email Address', Phone: 'Number'};

export const VerifiedMark = ({of, isVerified}: {of: keyof typeof subjects; isVerified: boolean}) => (
  <TooltipIcon
    content={`This ${subjects[of]} is ${isVerified ? 'Verified' : 'not Verified'}`}
    icon={isVerified ? 'check-circle-filled' : 'alert-circle-filled'}
    color={isVerified ? RuvoColor.PRIMARY : RuvoColor.MILD_RED}
    size={18}
    testID={`${TestIDType.Action}${of}Tick`}
  />
);
