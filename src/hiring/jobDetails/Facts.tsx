import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** A part of the page with its heading. */
export const Chapter = ({title, children}: PropsWithChildren<{title: string}>) => (
  <View style={styles.chapter}>
    <Text role="heading" style={TextStyle.BOLD_LARGE}>
      {title}
    </Text>
    {children}
  </View>
);

/** "Posted  Jan 05, 2026" */
export const Fact = ({label, value}: {label: string; value?: string | number}) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  chapter: {gap: 12},
  fact: {flexDirection: 'row', justifyContent: 'space-between', gap: 16},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  value: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1, textAlign: 'right'},
});
