import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** "Or" between two thin lines. */
export const Separator = ({title = 'Or'}: {title?: string}) => (
  <View style={styles.line} testID={TestIDType.View + 'Separator'}>
    <View style={styles.rule} />
    <Text style={styles.text}>{title}</Text>
    <View style={styles.rule} />
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 20, marginBottom: 12},
  rule: {flex: 1, height: 1, backgroundColor: RuvoColor.GREY300},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
