import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoColor} from '../../theme/theme';

/** Marks a row as new. */
export const RuvoDot = ({style, testID}: {style?: StyleProp<ViewStyle>; testID?: string}) => (
  <View style={[styles.dot, style]} testID={testID} />
);

const styles = StyleSheet.create({
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: RuvoColor.PRIMARY},
});
