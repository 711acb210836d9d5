import type {ReactNode, Ref} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {IDVHeader} from './IDVHeader';

interface Props {
  title: string;
  step: number;
  /** The button at the bottom, "Continue" by default. */
  button: {onPress: () => void; title?: string; isLoading?: boolean; disabled?: boolean; testID?: string};
  children: ReactNode;
  ref?: Ref<ScrollView>;
}

/** The layout of a step: header with progress, a scrolling column of blocks, and one button. */
export const StepFrame = ({title, step, button, children, ref}: Props) => (
  <FormFrame
    ref={ref}
    header={<IDVHeader title={title} step={step} />}
    actions={<RuvoLoadingButton title="Continue" testID={TestIDType.Action + 'Continue'} {...button} />}
    contentStyle={stepStyles.column}
  >
    {children}
  </FormFrame>
);

export const StepTitle = ({title, note}: {title: string; note: string}) => (
  <View style={styles.title}>
    <Text role="heading" style={TextStyle.MEDIUM_XLARGE}>
      {title}
    </Text>
    <Text style={stepStyles.note}>{note}</Text>
  </View>
);

export const stepStyles = StyleSheet.create({
  column: {gap: 24, paddingVertical: 32},
  /** A heading with what belongs to it. */
  group: {gap: 12},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});

const styles = StyleSheet.create({title: {gap: 8}});
