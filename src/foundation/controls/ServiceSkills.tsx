import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Props {
  /** As the server sends them: with "&amp;" for "&". */
  Skills?: readonly string[];
  /** How many to show; -1 for all. */
  maxSkills?: number;
  /** Replaces the default "+ 3 more Skills". */
  showMoreText?: string;
  onPressMore?: () => void;
  style?: StyleProp<ViewStyle>;
  skillStyle?: StyleProp<ViewStyle>;
}

/** A wrapping row of skills. */
export function ServiceSkills({Skills = [], maxSkills = 5, showMoreText, onPressMore, style, skillStyle}: Props) {
  const shown = maxSkills < 0 ? Skills : Skills.slice(0, maxSkills);
  const left = Skills.length - shown.length;
  return (
    <View style={[styles.row, style]}>
      {shown.map((skill, index) => (
        <View key={index} style={[styles.chip, skillStyle]}>
          <Text style={TextStyle.REGULAR_TINY}>{skill.replaceAll('&amp;', '&')}</Text>
        </View>
      ))}
      {left > 0 && (
        <Text role={onPressMore && 'button'} onPress={onPressMore && (() => onPressMore())} style={styles.more}>
          {showMoreText || `+ ${left} more Skills`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  chip: {
    flexShrink: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    marginEnd: 8,
    marginTop: 9,
  },
  more: {...TextStyle.REGULAR_TINY, color: RuvoColor.GREY400, marginTop: 9, paddingVertical: 8},
});
