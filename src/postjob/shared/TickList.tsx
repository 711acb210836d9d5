import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** Benefits or steps, each after a tick. */
export const TickList = ({lines, testID}: {lines: readonly string[]; testID?: string}) => (
  <View style={styles.list} testID={testID}>
    {lines.map((line) => (
      <View key={line} style={styles.line}>
        <RuvoIcon name="check" size={16} color={RuvoColor.TILE_GREEN} style={styles.tick} />
        <Text style={styles.text}>{line}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {gap: 8},
  line: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
  tick: {marginTop: 2},
  text: {...TextStyle.REGULAR_MEDIUM, flex: 1},
});
