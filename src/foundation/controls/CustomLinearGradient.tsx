import {LinearGradient, type LinearGradientPoint} from 'expo-linear-gradient';
import type {PropsWithChildren} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

interface Props {
  colorCombination: readonly [string, string, ...string[]];
  /** Fractions of width and height, also beyond 1. Without points the colours run from top to bottom. */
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
