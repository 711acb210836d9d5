import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';

/** In milliseconds. */
const DOUBLE_TAP = 300;

/** Covers what lies behind a layer. A press on it closes the layer. */
export function Mask({color = '#00000080', onPress}: {color?: string; onPress: () => void}) {
  const [openedAt] = useState(Date.now);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, {backgroundColor: color}]}
      // The second tap of a double one would close what the first has just opened.
      onPress={() => Date.now() - openedAt > DOUBLE_TAP && onPress()}
      testID="Mask"
    />
  );
}
