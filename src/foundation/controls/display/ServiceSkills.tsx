import {StyleSheet, Text, View, type StyleProp, type TextStyle as TextLook, type ViewStyle} from 'react-native';
import {RuvoColor, TextStyle} from '../../theme/theme';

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
  moreStyle?: StyleProp<TextLook>;
  moreTestID?: string;
}

/** A wrapping row of skills. Touches pass through the chips, so that they can stand in a collapsing header. */
export function ServiceSkills({
  Skills = [],
  maxSkills = 5,
  showMoreText,
  onPressMore,
  style,
  skillStyle,
  moreStyle,
  moreTestID,
}: Props) {
  const shown = maxSkills < 0 ? Skills : Skills.slice(0, maxSkills);
  const left = Skills.length - shown.length;
  return (
    <View pointerEvents="box-none" style={[styles.row, style]}>
      {shown.map((skill, index) => (
        <View key={index} pointerEvents="none" style={[styles.chip, skillStyle]}>
          <Text style={TextStyle.REGULAR_TINY}>{skill.replaceAll('&amp;', '&')}</Text>
        </View>
      ))}
      {left > 0 && (
        <Text
          role={onPressMore && 'button'}
          onPress={onPressMore && (() => onPressMore())}
          style={[styles.more, moreStyle]}
          testID={moreTestID}
        >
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
