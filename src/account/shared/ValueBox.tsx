import type {ComponentProps, ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  value?: string | null;
  /** Glyphs around the value. */
  before?: ReactNode;
  after?: ReactNode;
  action: ComponentProps<typeof TextLink>;
}

/** A stored value on one line in a grey box, with the action that changes it. */
export const ValueBox = ({value, before, after, action}: Props) => (
  <View style={valueBoxStyles.box}>
    <View style={styles.content}>
      {before}
      <Text numberOfLines={1} style={styles.value}>
        {value}
      </Text>
      {after}
    </View>
    <TextLink size="medium" {...action} style={valueBoxStyles.action} />
  </View>
);

export const valueBoxStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingStart: 16,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 4,
    backgroundColor: RuvoColor.GREY100,
  },
  action: {alignSelf: 'center', paddingHorizontal: 16},
});

const styles = StyleSheet.create({
  content: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8},
  value: {...TextStyle.REGULAR_LARGE, flexShrink: 1},
});
