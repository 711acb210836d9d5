import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';

/** Share of positive feedback: "92%". */
export const RatingChip = ({text, testID}: {text?: string; testID?: string}) => (
  <View style={styles.chip}>
    <RuvoIcon name="like" size={14} color={RuvoColor.PRIMARY} />
    <Text style={styles.text} testID={testID}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: RuvoColor.PRIMARY,
    borderRadius: 4,
  },
  text: {...TextStyle.REGULAR_SMALL, color: RuvoColor.PRIMARY},
});
