import {Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';

interface Props {
  icon: IconName;
  title: string;
  onPress: () => void;
  /** Sets `top` or `bottom`. */
  style: StyleProp<ViewStyle>;
  testID: string;
}

/** Floats over scrolling content and points to something that is out of sight. */
export const ScrollPill = ({icon, title, onPress, style, testID}: Props) => (
  <Pressable role="button" onPress={onPress} style={[styles.pill, style]} testID={testID}>
    <RuvoIcon name={icon} size={16} color={RuvoColor.WHITE} />
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 30,
    backgroundColor: RuvoColor.PRIMARY,
  },
  title: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.WHITE},
});
