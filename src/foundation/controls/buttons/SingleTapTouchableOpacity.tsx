import {useRef} from 'react';
import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';

interface Props extends Omit<PressableProps, 'style' | 'onPress'> {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Ignores further presses for half a second, so that a double tap opens one screen, not two. */
export function SingleTapTouchableOpacity({onPress, disabled, style, ...rest}: Props) {
  const isBlocked = useRef(false);
  function press() {
    if (isBlocked.current) return;
    isBlocked.current = true;
    setTimeout(() => (isBlocked.current = false), 500);
    onPress?.();
  }
  return (
    <Pressable
      role={onPress && 'button'}
      {...rest}
      disabled={disabled || !onPress}
      onPress={press}
      style={({pressed}) => [style, pressed && {opacity: 0.2}]}
    />
  );
}
