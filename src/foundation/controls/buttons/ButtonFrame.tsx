import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, type ViewStyle} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {TextStyle} from '../../theme/theme';
import {useIsIgnoringTaps} from './secondTap';

/** Props shared by all buttons. */
export interface ButtonProps {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  height?: number;
  marginStart?: number;
  marginEnd?: number;
  /** The background of filled buttons, the border of outlined ones. */
  buttonColor?: string;
  flex?: number;
  testID?: string;
}

interface FrameProps extends ButtonProps {
  titleColor: string;
  /** The style of this button variant. */
  look: ViewStyle;
  /** With horizontal padding the button is as wide as its content and ignores `flex`. */
  paddingStart?: number;
  paddingEnd?: number;
  isLoading?: boolean;
  activeOpacity?: number;
  /** Rendered before the title. */
  children?: ReactNode;
  hidesTitle?: boolean;
}

/** The base of all button variants. */
export function ButtonFrame({
  title,
  onPress,
  disabled,
  height = 46,
  marginStart,
  marginEnd,
  flex = 1,
  testID = '',
  titleColor,
  look,
  paddingStart,
  paddingEnd,
  isLoading,
  activeOpacity = 0.2,
  children,
  hidesTitle,
}: FrameProps) {
  const isIgnoringTaps = useIsIgnoringTaps();
  const width = paddingStart || paddingEnd ? {paddingStart, paddingEnd} : {flex, paddingHorizontal: 8};
  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={isLoading}
      disabled={disabled}
      // An ignored tap goes to the view around the button, so don't put a button inside something pressable.
      pointerEvents={isIgnoringTaps ? 'none' : undefined}
      // Don't pass the press event on: some handlers take an optional value, like a sheet's `close`.
      onPress={() => !isLoading && onPress?.()}
      style={({pressed}) => [
        styles.button,
        // Min and max height, so that `flex` neither stretches nor collapses a button in a column.
        {minHeight: height, maxHeight: height, marginStart, marginEnd},
        width,
        look,
        pressed && !isLoading && {opacity: activeOpacity},
        disabled && styles.disabled,
      ]}
      testID={testID}
    >
      {children}
      {!hidesTitle && (
        <Text
          numberOfLines={2}
          style={[TextStyle.REGULAR_LARGE, styles.title, {color: titleColor}]}
          testID={TestIDType.Text + testID}
        >
          {title}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 6},
  title: {flexShrink: 1, textAlign: 'center'},
  disabled: {opacity: 0.4},
});
