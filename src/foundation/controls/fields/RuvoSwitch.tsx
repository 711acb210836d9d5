import {Switch} from 'react-native';
import {RuvoColor} from '../../theme/theme';

interface Props {
  value: boolean;
  onValueChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** The accessibility label; not displayed. */
  label: string;
  testID?: string;
}

// react-native-web has its own thumb colour for the "on" state.
const webProps: object = {activeThumbColor: RuvoColor.WHITE};

export const RuvoSwitch = ({label, ...props}: Props) => (
  <Switch
    {...props}
    {...webProps}
    accessibilityLabel={label}
    trackColor={{true: RuvoColor.PRIMARY, false: RuvoColor.GREY300}}
    thumbColor={RuvoColor.WHITE}
  />
);
