import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** A count of new items; renders nothing for 0. */
export const CountBadge = ({count, style}: {count: number; style?: StyleProp<ViewStyle>}) =>
  count > 0 && (
    <View style={[styles.badge, style]}>
      <Text style={styles.count} testID={TestIDType.Text + 'NewCount'}>
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: RuvoColor.PRIMARY,
  },
  count: {...TextStyle.BOLD_TINY, color: RuvoColor.WHITE},
});
