import type {PropsWithChildren, ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface Expandable {
  isExpanded: boolean;
  onToggle: () => void;
}

type Props = PropsWithChildren<Expandable & {title: ReactNode; name: string}>;

/** A heading that folds its content in and out. */
export const Section = ({title, name, isExpanded, onToggle, children}: Props) => (
  <View style={styles.section}>
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onToggle}
      style={({pressed}) => [styles.heading, pressed && styles.pressed]}
      testID={TestIDType.Action + name}
    >
      <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
      <RuvoIcon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={RuvoColor.GREY400} />
    </Pressable>
    {isExpanded && <View style={styles.content}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  section: {borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
  heading: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16},
  pressed: {backgroundColor: RuvoColor.GREY100},
  content: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
});
