/*
 * Puts a section's title in a row that can hold more at its end. The title takes all free width,
 * which is what pushes the children to the right.
 */
import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TextStyle} from '@/foundation/theme/theme';

/** Its children, usually a badge, are aligned to the right. */
export const SectionHeading = ({title, children}: PropsWithChildren<{title: string}>) => (
  <View style={styles.row}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  title: {...TextStyle.MEDIUM_LARGE, flex: 1},
});
