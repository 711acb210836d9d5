import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';

/** In milliseconds. */
const DOUBLE_TAP = 300;

/** The backdrop of an overlay. Pressing it closes the overlay. */
export function Mask({color = '#00000080', onPress}: {color?: string; onPress: () => void}) {
  const [openedAt] = useState(Date.now);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, {backgroundColor: color}]}
      // Ignore the second tap of a double tap, which would close what the first one opened.
      onPress={() => Date.now() - openedAt > DOUBLE_TAP && onPress()}
      testID="Mask"
    />
  );
}
