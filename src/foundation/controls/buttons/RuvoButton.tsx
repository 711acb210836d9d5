import {RuvoColor} from '../../theme/theme';
import {ButtonFrame, type ButtonProps} from './ButtonFrame';

interface Props extends ButtonProps {
  titleColor?: string;
  paddingStart?: number;
  paddingEnd?: number;
}

export const RuvoButton = ({buttonColor = RuvoColor.PRIMARY, titleColor = RuvoColor.WHITE, ...rest}: Props) => (
  <ButtonFrame {...rest} titleColor={titleColor} look={{backgroundColor: buttonColor}} />
);
