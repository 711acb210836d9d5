import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  /** How many groups of the filter are set. */
  count: number;
  isLoading: boolean;
  onPress: () => void;
}

/** The filter button, which overlays the end of the tab strip. */
export const InvoiceFilterButton = ({count, isLoading, onPress}: Props) => (
  <Pressable
    role="button"
    aria-label={count ? `Filter, ${count}` : 'Filter'}
    disabled={isLoading}
    hitSlop={4}
    onPress={onPress}
    style={({pressed}) => [styles.button, (isLoading || pressed) && styles.dimmed]}
    testID={TestIDType.Action + 'InvoiceFilter'}
  >
    <RuvoIcon name="filter" color={RuvoColor.PRIMARY} />
    {count > 0 && (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    end: 11,
    width: 44,
    height: 39,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: {opacity: 0.5},
  badge: {
    position: 'absolute',
    top: 1,
    end: 2,
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: RuvoColor.DARK_RED,
  },
  count: {...TextStyle.BOLD_TINY, color: RuvoColor.WHITE},
});
