import {RuvoColor} from '../../theme/theme';
import {ButtonFrame, type ButtonProps} from './ButtonFrame';

interface Props extends ButtonProps {
  textColor?: string;
  marginTop?: number;
  paddingStart?: number;
  paddingEnd?: number;
  minWidth?: number;
  backgroundColor?: string;
}

export const RuvoOutlineButton = ({
  buttonColor = RuvoColor.PRIMARY,
  textColor = buttonColor,
  marginTop,
  minWidth,
  backgroundColor,
  ...rest
}: Props) => (
  <ButtonFrame
    {...rest}
    titleColor={textColor}
    look={{borderWidth: 1, borderColor: buttonColor, backgroundColor, marginTop, minWidth}}
  />
);
