import {useState} from 'react';

/** For the field of a password: hidden until the eye is pressed, which is there once there is something to see. */
export function useHiddenPassword(password: string) {
  const [isVisible, setIsVisible] = useState(false);
  return {
    secureTextEntry: !isVisible,
    rightIcon: password ? (isVisible ? ('show' as const) : ('hide' as const)) : undefined,
    rightIconPress: () => setIsVisible(!isVisible),
  };
}
