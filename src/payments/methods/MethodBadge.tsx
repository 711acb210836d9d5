import {View} from 'react-native';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {RuvoColor} from '@/foundation/theme/theme';

const tones = {cashback: RuvoColor.TILE_GREEN, primary: RuvoColor.PRIMARY, neutral: RuvoColor.GREY400};

type Props = {title: string; tone: keyof typeof tones; testID?: string};

export const MethodBadge = ({title, tone, testID}: Props) => (
  <View testID={testID}>
    <BadgeView title={title} backgroundColor={tones[tone]} />
  </View>
);

/** Only the checkout gets the percentage from the server; other screens use the default. */
export const CashbackBadge = ({percent = 3, testID}: {percent?: number; testID?: string}) => (
  <MethodBadge title={`${percent}% Cashback`} tone="cashback" testID={testID} />
);
