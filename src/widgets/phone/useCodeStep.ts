import {useRef, useState} from 'react';
import type {PhoneCodeCheck} from './VerifyPhoneOTPComponent';

/** Submit state for a screen that hosts a `VerifyPhoneOTPComponent`. */
export function useCodeStep(onVerified: () => void) {
  const check = useRef<PhoneCodeCheck>(null);
  const [isChecking, setIsChecking] = useState(false);

  async function submit() {
    if (isChecking) return;
    setIsChecking(true);
    const isVerified = await check.current?.verifyCode();
    setIsChecking(false);
    // The ref is null once the screen has unmounted.
    if (isVerified && check.current) onVerified();
  }

  return {check, isChecking, submit};
}
