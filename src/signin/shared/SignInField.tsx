import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';

/** The labelled field of the signed-out forms. Reserves one line for the error, so that the layout does not shift. */
export const SignInField = ({children, ...field}: ComponentProps<typeof RuvoLabelTextInput>) => (
  <View style={styles.field}>
    <RuvoLabelTextInput autoCapitalize="none" autoCorrect={false} returnKeyType="done" {...field} marginTop={0} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Label, box, one line of error and a gap.
  field: {minHeight: 20 + 8 + 48 + 24 + 12, paddingBottom: 12},
});
