import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  /** As the server sends them, with "&amp;" for "&". Those that match the job come first. */
  allSkills: readonly string[];
  /** How many of the leading skills match the job. */
  matchedSkills: number;
  /** -1 shows all of them. */
  maxSkills: number;
  /** Replaces the default "+ 3 more Skills". */
  showMoreText?: string;
  onPressMore?: () => void;
  style?: StyleProp<ViewStyle>;
  showMoreSkillsColor?: string;
}

/** A freelancer's skills; those that the job asks for get a highlighted border. */
export function QuoteFreelancerSkills({
  allSkills,
  matchedSkills,
  maxSkills,
  showMoreText,
  onPressMore,
  style,
  showMoreSkillsColor = RuvoColor.GREY400,
}: Props) {
  const shown = maxSkills === -1 ? allSkills : allSkills.slice(0, maxSkills);
  return (
    <View style={[styles.strip, style]} testID={TestIDType.View + 'QuoteFLSkills'}>
      {shown.map((skill, index) => (
        <Text key={index} numberOfLines={1} style={[styles.chip, index < matchedSkills && styles.matched]}>
          {skill.replaceAll('&amp;', '&')}
        </Text>
      ))}
      {allSkills.length > maxSkills && (
        <Text
          role="button"
          onPress={onPressMore}
          style={[styles.more, {color: showMoreSkillsColor}]}
          testID={TestIDType.Action + 'ShowMoreSkills'}
        >
          {showMoreText ?? `+ ${allSkills.length - maxSkills} more Skills`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8},
  chip: {
    ...TextStyle.REGULAR_TINY,
    maxWidth: '100%',
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    borderRadius: 24,
  },
  matched: {borderColor: RuvoColor.PRIMARY},
  more: {...TextStyle.REGULAR_TINY, paddingVertical: 8},
});
