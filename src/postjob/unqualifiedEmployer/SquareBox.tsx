import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TickList} from '../shared/TickList';

interface Props {
  /** The small line above `subTitle`. */
  title: string;
  titleColor: string;
  subTitle: string;
  subTexts: readonly string[];
  /** Tells the cards' test IDs apart. */
  subTextKeyPrefix: string;
  buttonTitle: string;
  onPress: () => void;
}

/** One way to qualify, with details that unfold. */
export function SquareBox({title, titleColor, subTitle, subTexts, subTextKeyPrefix, buttonTitle, onPress}: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={styles.top}
        testID={`${TestIDType.Action}${subTextKeyPrefix}Details`}
      >
        <View style={styles.titles}>
          <Text style={[TextStyle.MEDIUM_MEDIUM, {color: titleColor}]}>{title}</Text>
          <Text style={TextStyle.BOLD_XLARGE}>{subTitle}</Text>
        </View>
        <RuvoIcon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={24} color={RuvoColor.PRIMARY} />
      </Pressable>
      {isExpanded && <TickList lines={subTexts} testID={TestIDType.List + subTextKeyPrefix} />}
      <RuvoButton title={buttonTitle} onPress={onPress} testID={TestIDType.Action + subTextKeyPrefix} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, borderColor: RuvoColor.GREY300, gap: 16, padding: 16},
  top: {flexDirection: 'row', alignItems: 'center', gap: 12},
  titles: {flex: 1, gap: 4},
});
