import {useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import type {PhoneCodeRequest} from '@/api/records/signIn';
import type {PhoneForm} from './VerifyPhoneComponent';

/** Submit state for a screen that hosts a `VerifyPhoneComponent`. `onSent` opens the code screen. */
export function useNumberStep(onSent: (request: PhoneCodeRequest) => void) {
  const form = useRef<PhoneForm>(null);
  const page = useRef<ScrollView>(null);
  const [isSending, setIsSending] = useState(false);

  async function send() {
    if (isSending) return;
    setIsSending(true);
    const request = await form.current?.sendCode();
    setIsSending(false);
    // The error is at the top of the page, possibly out of view.
    if (!request) page.current?.scrollTo({y: 0});
    // The ref is null once the screen has unmounted.
    else if (form.current) onSent(request);
  }

  return {form, page, isSending, send};
}
