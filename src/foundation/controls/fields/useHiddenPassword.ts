import {useState} from 'react';

/** Props for a password field: masked, with an eye icon to reveal it once it is not empty. */
export function useHiddenPassword(password: string) {
  const [isVisible, setIsVisible] = useState(false);
  return {
    secureTextEntry: !isVisible,
    rightIcon: password ? (isVisible ? ('show' as const) : ('hide' as const)) : undefined,
    rightIconPress: () => setIsVisible(!isVisible),
  };
}
