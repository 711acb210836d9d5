import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor} from '../../theme/theme';
import {ButtonFrame, type ButtonProps} from './ButtonFrame';
import {ButtonSpinner} from './ButtonSpinner';

interface Props extends ButtonProps {
  titleColor?: string;
  marginTop?: number;
  icon?: IconName;
  isLoading?: boolean;
  /** Show the spinner beside the icon and title instead of replacing them. */
  showContentWhenLoading?: boolean;
  activeOpacity?: number;
}

/** A button for async actions. While `isLoading`, it ignores presses and blocks back navigation. */
export function RuvoLoadingButton({
  buttonColor = RuvoColor.PRIMARY,
  titleColor = RuvoColor.WHITE,
  marginTop,
  icon,
  isLoading = false,
  showContentWhenLoading = false,
  ...rest
}: Props) {
  const showsContent = !isLoading || showContentWhenLoading;
  return (
    <ButtonFrame
      {...rest}
      isLoading={isLoading}
      titleColor={titleColor}
      look={{backgroundColor: buttonColor, marginTop}}
      hidesTitle={!showsContent}
    >
      {isLoading && <ButtonSpinner color={titleColor} marginEnd={showsContent ? 10 : 0} />}
      {showsContent && icon && <RuvoIcon name={icon} size={20} color={titleColor} style={{marginEnd: 6}} />}
    </ButtonFrame>
  );
}
