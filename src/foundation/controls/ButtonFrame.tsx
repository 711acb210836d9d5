import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, type ViewStyle} from 'react-native';
import {TestIDType} from '../theme/constants';
import {TextStyle} from '../theme/theme';

/** What all push buttons take. */
export interface ButtonProps {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  height?: number;
  marginStart?: number;
  marginEnd?: number;
  /** Fill of the filled buttons, border of the outlined ones. */
  buttonColor?: string;
  /** Share of the row. */
  flex?: number;
  testID?: string;
}

interface FrameProps extends ButtonProps {
  titleColor: string;
  /** Colours and further measures of this kind of button. */
  look: ViewStyle;
  /** With inner space at the sides the button is as wide as its content, whatever `flex` says. */
  paddingStart?: number;
  paddingEnd?: number;
  isLoading?: boolean;
  activeOpacity?: number;
  /** Stands before the title. */
  children?: ReactNode;
  hidesTitle?: boolean;
}

/** The one shape of all push buttons. */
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
  const width = paddingStart || paddingEnd ? {paddingStart, paddingEnd} : {flex, paddingHorizontal: 8};
  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={isLoading}
      disabled={disabled}
      // Without the event: callers hand in functions that take an optional value, like a sheet's `close`.
      onPress={() => !isLoading && onPress?.()}
      style={({pressed}) => [
        styles.button,
        // As limits, so that `flex` neither stretches nor flattens a button that stands in a column.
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
