import {ActivityIndicator, Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {keepsFocus} from '../../helpers/keepsFocus';
import {TestIDType} from '../../theme/constants';
import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';

interface Props {
  title: string;
  /** For screen readers, where several links of a screen share a title. */
  label?: string;
  /** A large link is centred, like the buttons it stands among; a medium one starts where the text around it does. */
  size?: keyof typeof sizes;
  icon?: IconName;
  isLoading?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  /** The test ID suffix: "SignUp" gives "ActionSignUp" for the button and "TextSignUp" for its title. */
  name: string;
  textName?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button without a frame, as tall as a touch target. */
export function TextLink({
  title,
  label,
  size = 'large',
  icon,
  isLoading,
  disabled,
  onPress,
  name,
  textName = name,
  style,
}: Props) {
  const color = disabled ? RuvoColor.GREY400 : RuvoColor.PRIMARY;
  return (
    <Pressable
      // A field that loses the focus can drop its error, which would move the link away before the press ends.
      {...keepsFocus}
      role="button"
      aria-label={label ?? (icon || isLoading ? title : undefined)}
      aria-busy={isLoading}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={({pressed}) => [styles.link, sizes[size].link, style, pressed && styles.pressed]}
      testID={TestIDType.Action + name}
    >
      {icon && <RuvoIcon name={icon} size={18} color={color} />}
      {isLoading ? (
        <ActivityIndicator color={color} />
      ) : (
        <Text style={[styles.title, sizes[size].title, {color}]} testID={TestIDType.Text + textName}>
          {title}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44},
  title: {flexShrink: 1},
  pressed: {opacity: 0.4},
});

const sizes = {
  large: StyleSheet.create({
    link: {alignSelf: 'center', justifyContent: 'center'},
    title: {...TextStyle.MEDIUM_LARGE, textAlign: 'center'},
  }),
  medium: StyleSheet.create({link: {alignSelf: 'flex-start'}, title: TextStyle.MEDIUM_MEDIUM}),
};
