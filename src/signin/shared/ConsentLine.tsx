import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** The accessibility label, and the default text. */
  label: string;
  /** The text with links; pressing a link does not toggle the checkbox. */
  children?: ReactNode;
  /** Test id suffix: "Terms" gives "CheckTerms" and "IconTerms". */
  name: string;
}

/** A checkbox with a sentence that can contain links. */
export function ConsentLine({isTicked, onChange, label, children = label, name}: Props) {
  const toggle = () => onChange(!isTicked);
  return (
    <View style={styles.line}>
      <Pressable
        role="checkbox"
        aria-checked={isTicked}
        aria-label={label}
        onPress={toggle}
        hitSlop={12}
        testID={TestIDType.CheckBox + name}
      >
        <ChoiceMark kind="checkbox" isSelected={isTicked} testID={TestIDType.Icon + name} />
      </Pressable>
      <Text style={styles.text} onPress={toggle}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 12, paddingVertical: 10},
  text: {...TextStyle.REGULAR_MEDIUM, flex: 1},
});
