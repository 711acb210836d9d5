/*
 * Lays out filter chips in one row that scrolls sideways; the caller's `style` comes last and can
 * override the strip's own.
 */
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoColor} from '@/foundation/theme/theme';

/** A horizontally scrolling row of filter chips, on the grey of a list. */
export const FilterStrip = ({children, style}: {children?: ReactNode; style?: StyleProp<ViewStyle>}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={[styles.strip, style]}
    contentContainerStyle={styles.chips}
  >
    {children}
  </ScrollView>
);

/**
 * A `ScrollView` grows to fill its parent by default; `flexGrow: 0` keeps the strip as high as its
 * chips.
 */
const styles = StyleSheet.create({
  strip: {flexGrow: 0, backgroundColor: RuvoColor.GREY_BACKGROUND},
  chips: {gap: 8, paddingHorizontal: 16, paddingVertical: 10},
});
