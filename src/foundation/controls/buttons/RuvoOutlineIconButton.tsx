import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor} from '../../theme/theme';
import {ButtonFrame, type ButtonProps} from './ButtonFrame';

interface Props extends ButtonProps {
  icon?: IconName;
  textColor?: string;
  paddingStart?: number;
  paddingEnd?: number;
  backgroundColor?: string;
}

export const RuvoOutlineIconButton = ({
  icon,
  buttonColor = RuvoColor.PRIMARY,
  textColor = buttonColor,
  backgroundColor,
  ...rest
}: Props) => (
  <ButtonFrame {...rest} titleColor={textColor} look={{borderWidth: 1, borderColor: buttonColor, backgroundColor}}>
    {icon && <RuvoIcon name={icon} size={20} color={textColor} style={{marginEnd: 6}} />}
  </ButtonFrame>
);
