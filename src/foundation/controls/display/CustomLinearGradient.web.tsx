import {LinearGradient} from 'expo-linear-gradient';
import {View, type ViewStyle} from 'react-native';
import type {CustomLinearGradient as Native} from './CustomLinearGradient';

/** The library measures its box to find the angle, which forces a layout for every row of a list. Top to bottom needs none. */
export const CustomLinearGradient: typeof Native = ({
  colorCombination,
  startCoordinates,
  endCoordinates,
  customStyles,
  children,
}) =>
  startCoordinates || endCoordinates ? (
    <LinearGradient colors={colorCombination} start={startCoordinates} end={endCoordinates} style={customStyles}>
      {children}
    </LinearGradient>
  ) : (
    <View style={[customStyles, {backgroundImage: `linear-gradient(${colorCombination.join()})`} as ViewStyle]}>
      {children}
    </View>
  );
