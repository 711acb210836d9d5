import type {PropsWithChildren, ReactNode, Ref} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AddEditServiceHeader} from './AddEditServiceHeader';

export const StepFrame = (frame: {actions: ReactNode; children: ReactNode; ref?: Ref<ScrollView>}) => (
  <FormFrame {...frame} header={<AddEditServiceHeader />} contentStyle={styles.page} />
);

export const ContinueButton = ({onPress}: {onPress: () => void}) => (
  <RuvoButton title="Continue" onPress={onPress} testID={TestIDType.Action + 'Continue'} />
);

/** One titled part of a step. */
export const Field = ({title, hint, children}: PropsWithChildren<{title: string; hint?: string}>) => (
  <View style={styles.field}>
    <View style={styles.titles}>
      <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
        {title}
      </Text>
      {!!hint && <Text style={greyText}>{hint}</Text>}
    </View>
    {children}
  </View>
);

export const greyText = {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400};

const styles = StyleSheet.create({
  page: {gap: 24},
  field: {gap: 8},
  titles: {gap: 2},
});
