import {useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import type {PhoneCodeRequest} from './phoneRules';
import type {PhoneForm} from './VerifyPhoneComponent';

/** Runs a screen with a `VerifyPhoneComponent`: `onSent` opens the screen for the code. */
export function useNumberStep(onSent: (request: PhoneCodeRequest) => void) {
  const form = useRef<PhoneForm>(null);
  const page = useRef<ScrollView>(null);
  const [isSending, setIsSending] = useState(false);

  async function send() {
    if (isSending) return;
    setIsSending(true);
    const request = await form.current?.sendCode();
    setIsSending(false);
    // Why it was not sent stands at the top, which the button can be far from.
    if (!request) page.current?.scrollTo({y: 0});
    // Without its form the screen has closed meanwhile.
    else if (form.current) onSent(request);
  }

  return {form, page, isSending, send};
}
