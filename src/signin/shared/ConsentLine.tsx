import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/ChoiceMark';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** What is agreed to, as it is read out. */
  label: string;
  /** The same text with its links; they work without ticking the box. */
  children?: ReactNode;
  /** Of the test identifiers: "CheckTerms" the box, "IconTerms" its glyph. */
  name: string;
}

/** A box to tick and a sentence beside it that can hold links. */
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
