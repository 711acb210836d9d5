import {RuvoColor} from '../../theme/theme';
import {ButtonFrame, type ButtonProps} from './ButtonFrame';
import {ButtonSpinner} from './ButtonSpinner';

interface Props extends ButtonProps {
  textColor?: string;
  isLoading?: boolean;
  showContentWhenLoading?: boolean;
}

/** The outlined variant of `RuvoLoadingButton`. */
export function RuvoOutlineLoadingButton({
  buttonColor = RuvoColor.PRIMARY,
  textColor = buttonColor,
  isLoading = false,
  showContentWhenLoading = false,
  ...rest
}: Props) {
  const showsContent = !isLoading || showContentWhenLoading;
  return (
    <ButtonFrame
      {...rest}
      isLoading={isLoading}
      titleColor={textColor}
      look={{borderWidth: 1, borderColor: buttonColor}}
      hidesTitle={!showsContent}
    >
      {isLoading && <ButtonSpinner color={textColor} marginEnd={showsContent ? 10 : 0} />}
    </ButtonFrame>
  );
}
