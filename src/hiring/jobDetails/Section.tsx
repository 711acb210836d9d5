import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const Section = ({title, children}: PropsWithChildren<{title: string}>) => (
  <View style={styles.section}>
    <Text role="heading" style={TextStyle.BOLD_LARGE}>
      {title}
    </Text>
    {children}
  </View>
);

/** "Posted  Jan 05, 2026" */
export const LabelledValue = ({label, value}: {label: string; value?: string | number | null}) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  section: {gap: 12},
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 16},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  value: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1, textAlign: 'right'},
});
