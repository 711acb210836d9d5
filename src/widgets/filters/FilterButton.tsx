/*
 * Draws a rounded chip that keeps no state: the caller decides whether it is filled, which number
 * its badge shows and what a tap opens.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  title: string;
  openBottomSheet: () => void;
  /** The filter is applied; the chip is filled. */
  isSelected?: boolean;
  /**
   * Zero hides the badge just as `undefined` does. In the spoken label a count replaces "on":
   * "Skill, 2" with a count of 2, "Skill, on" when selected without one, otherwise "Skill".
   */
  badgeCount?: number;
  /**
   * Blocks taps and dims the chip, but a selected chip stays filled.
   */
  disabled?: boolean;
  testID?: string;
}

/** A chip that opens a filter. */
export const FilterButton = ({title, openBottomSheet, isSelected = false, badgeCount, disabled, testID}: Props) => (
  <Pressable
    role="button"
    aria-label={[title, badgeCount || (isSelected && 'on')].filter(Boolean).join(', ')}
    hitSlop={6}
    disabled={disabled}
    style={({pressed}) => [
      styles.chip,
      isSelected && styles.selected,
      pressed && styles.pressed,
      disabled && styles.disabled,
    ]}
    onPress={openBottomSheet}
    testID={testID}
  >
    <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
    {!!badgeCount && (
      <View style={styles.badge}>
        <Text style={styles.count}>{badgeCount}</Text>
      </View>
    )}
  </Pressable>
);

/**
 * Later entries in the chip's style array win, so the opacity of `disabled` replaces that of
 * `pressed`, and `selected` replaces the border and background colours of `chip`.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 30,
    backgroundColor: RuvoColor.WHITE,
  },
  selected: {borderColor: RuvoColor.PRIMARY, backgroundColor: RuvoColor.PRIMARY},
  pressed: {opacity: 0.8},
  disabled: {opacity: 0.6},
  title: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  selectedTitle: {color: RuvoColor.WHITE},
  badge: {
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: RuvoColor.WHITE,
  },
  count: {...TextStyle.MEDIUM_TINY, color: RuvoColor.PRIMARY},
});
