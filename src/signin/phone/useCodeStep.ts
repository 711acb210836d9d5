import {useRef, useState} from 'react';
import type {PhoneCodeCheck} from './VerifyPhoneOTPComponent';

/** Runs a screen with a `VerifyPhoneOTPComponent`. */
export function useCodeStep(onVerified: () => void) {
  const check = useRef<PhoneCodeCheck>(null);
  const [isChecking, setIsChecking] = useState(false);

  async function submit() {
    if (isChecking) return;
    setIsChecking(true);
    const isVerified = await check.current?.verifyCode();
    setIsChecking(false);
    // Without it the screen has closed meanwhile.
    if (isVerified && check.current) onVerified();
  }

  return {check, isChecking, submit};
}
