import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';

type Props = {title: string; onPress: () => void; icon?: IconName; paddingHorizontal?: number; testID?: string};

/** The small white button that asks for a document or a photo. */
export const IDVOutlineButton = ({paddingHorizontal = 24, ...button}: Props) => (
  <RuvoOutlineIconButton
    {...button}
    height={40}
    paddingStart={paddingHorizontal}
    paddingEnd={paddingHorizontal}
    backgroundColor={RuvoColor.WHITE}
  />
);
