/*
 * Sets selectable text beside a bullet sign that screen readers skip. The text fills the remaining
 * width, so wrapped lines stay clear of the sign.
 */
import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TextStyle} from '@/foundation/theme/theme';

export const Bullet = ({children}: PropsWithChildren) => (
  <View style={styles.row}>
    <Text aria-hidden style={TextStyle.REGULAR_MEDIUM}>
      •
    </Text>
    <Text selectable style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8},
  text: {...TextStyle.REGULAR_MEDIUM, flex: 1},
});
