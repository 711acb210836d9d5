import {Switch} from 'react-native';
import {RuvoColor} from '../theme/theme';

interface Props {
  value: boolean;
  onValueChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** Spoken only: the words on screen stand beside the switch. */
  label: string;
  testID?: string;
}

// Browsers have a colour of their own for a switch that is on.
const browserLook: object = {activeThumbColor: RuvoColor.WHITE};

export const RuvoSwitch = ({label, ...props}: Props) => (
  <Switch
    {...props}
    {...browserLook}
    accessibilityLabel={label}
    trackColor={{true: RuvoColor.PRIMARY, false: RuvoColor.GREY300}}
    thumbColor={RuvoColor.WHITE}
  />
);
