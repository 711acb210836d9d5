import type {StyleProp, ViewStyle} from 'react-native';
import {ConnectFrom} from '@/api/records/jobs';
import {RuvoColor} from '@/foundation/theme/theme';
import {RuvoWhatsappIcon} from '@/hiring/whatsapp/RuvoWhatsappIcon';

interface Props {
  freelancer: {RuvoId: number; ScreenName: string};
  style?: StyleProp<ViewStyle>;
}

/** Connecting from a profile is about no job, so the employer picks a topic. */
export const ProfileWhatsappIcon = ({freelancer, style}: Props) => (
  <RuvoWhatsappIcon
    icon="whatsapp-filled"
    color={RuvoColor.PRIMARY}
    freelancerId={freelancer.RuvoId}
    freelancerScreenName={freelancer.ScreenName}
    connectFrom={ConnectFrom.Profile}
    style={style}
  />
);
