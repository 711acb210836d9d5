import {View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/APIErrorBanner';
import {TestIDType} from '@/foundation/theme/constants';

interface Props {
  problem?: string;
  /** How long a message has room. */
  lines?: number;
}

/** Says why a form was refused. Its room is always kept, so that the fields below stay where they are. */
export const ProblemBanner = ({problem, lines = 1}: Props) => (
  <View style={{minHeight: 12 + (24 + 20 * lines) + 12, paddingVertical: 12}}>
    <APIErrorBanner isAPISuccess={!problem} errorMsgForUnsuccessfulAPI={problem} testID={TestIDType.Error + 'Banner'} />
  </View>
);
