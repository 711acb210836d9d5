import {StyleSheet, Text, type StyleProp, type TextStyle} from 'react-native';
import IconFontSelection from './icon-codes.json';
import {RuvoColor} from './theme';

export type IconName = keyof typeof IconFontSelection;

interface Props {
  name?: IconName;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** An icon font glyph, hidden from screen readers. An icon-only button needs its own label. */
export function RuvoIcon({name, size = 24, color = RuvoColor.BLACK, style, testID}: Props) {
  const code = name && IconFontSelection[name];
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={[styles.glyph, {fontSize: size, lineHeight: size, color}, style]}
      testID={testID}
    >
      {code && String.fromCodePoint(code)}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: {fontFamily: 'icomoon', fontWeight: 'normal', fontStyle: 'normal', textAlign: 'center', userSelect: 'none'},
});
