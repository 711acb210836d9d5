import {View} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {APIErrorBanner} from './APIErrorBanner';

interface Props {
  problem?: string;
  /** Lines of text to reserve. */
  lines?: number;
}

/** A form's error banner. Its space is always reserved, so that the fields below do not move. */
export const ProblemBanner = ({problem, lines = 1}: Props) => (
  <View style={{minHeight: 12 + (24 + 20 * lines) + 12, paddingVertical: 12}}>
    <APIErrorBanner isAPISuccess={!problem} errorMsgForUnsuccessfulAPI={problem} testID={TestIDType.Error + 'Banner'} />
  </View>
);
