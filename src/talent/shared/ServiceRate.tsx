import {Text} from 'react-native';
import type {FreelancerServiceItem} from '@/api/records/freelancers';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  service: Pick<FreelancerServiceItem, 'ServiceRate' | 'ServiceMinBudget'>;
  /** The test ID prefix: "SR" gives "TextSRRate" and "TextSRMinBudget". */
  name?: string;
}

/** "$65/hr · Starting at $900" */
export const ServiceRate = ({service, name}: Props) => (
  <DotSeparatedRow>
    <Text style={TextStyle.REGULAR_MEDIUM} testID={name && `${TestIDType.Text}${name}Rate`}>
      {currency(service.ServiceRate ?? 0, 0)}/hr
    </Text>
    <Text style={TextStyle.REGULAR_MEDIUM} testID={name && `${TestIDType.Text}${name}MinBudget`}>
      Starting at ${service.ServiceMinBudget ?? 0}
    </Text>
  </DotSeparatedRow>
);
