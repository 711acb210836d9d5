import {StyleSheet, Text, View} from 'react-native';
import {breakAfterAmpersand} from '@/foundation/helpers/text';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  category?: string | null;
  subCategory?: string | null;
}

/** "Design & Art › Illustration" on the card of a job or a service; nothing without a category. */
export const CategoryLine = ({category, subCategory}: Props) =>
  !!category && (
    <View style={styles.line}>
      <RuvoIcon name="skill" size={20} color={RuvoColor.PRIMARY} />
      <Text style={styles.name}>{breakAfterAmpersand(category)}</Text>
      {!!subCategory && (
        <>
          <RuvoIcon name="chevron-right" size={16} color={RuvoColor.GREY400} />
          <Text style={styles.name}>{breakAfterAmpersand(subCategory)}</Text>
        </>
      )}
    </View>
  );

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  name: {...TextStyle.REGULAR_SMALL, flexShrink: 1, color: RuvoColor.GREY400},
});
