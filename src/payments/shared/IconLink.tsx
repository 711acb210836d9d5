/*
 * Draws a pressable title with an optional icon before it, which fades while pressed. The caller's
 * `style` comes last and so overrides the built-in ones. `onPress` is called without the press
 * event, so a handler with optional parameters is not given one by accident.
 */
import {Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

type Props = {title: string; icon?: IconName; onPress: () => void; style?: StyleProp<ViewStyle>; testID?: string};

/** A link on a line of its own. */
export const IconLink = ({title, icon, onPress, style, testID}: Props) => (
  <Pressable
    role="button"
    aria-label={title}
    onPress={() => onPress()}
    style={({pressed}) => [styles.link, pressed && styles.pressed, style]}
    testID={testID}
  >
    {icon && <RuvoIcon name={icon} size={18} color={RuvoColor.PRIMARY} />}
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

/**
 * `flex-start` keeps the touch area as wide as its content instead of the whole line.
 */
const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44},
  pressed: {opacity: 0.4},
  title: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
