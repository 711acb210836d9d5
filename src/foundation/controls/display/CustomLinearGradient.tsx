import {LinearGradient, type LinearGradientPoint} from 'expo-linear-gradient';
import type {PropsWithChildren} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

interface Props {
  colorCombination: readonly [string, string, ...string[]];
  /** Fractions of the width and height; may exceed 1. The default runs from top to bottom. */
  startCoordinates?: LinearGradientPoint;
  endCoordinates?: LinearGradientPoint;
  customStyles?: StyleProp<ViewStyle>;
}

/** Fades the edge of a scrolling row or a long text. */
export const CustomLinearGradient = ({
  colorCombination,
  startCoordinates,
  endCoordinates,
  customStyles,
  children,
}: PropsWithChildren<Props>) => (
  <LinearGradient colors={colorCombination} start={startCoordinates} end={endCoordinates} style={customStyles}>
    {children}
  </LinearGradient>
);
