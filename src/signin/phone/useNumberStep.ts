import {useEffect, useRef, useState} from 'react';
import {useAppDispatch} from '../../shell/store/store';
import {workflowActions} from '../../shell/store/workflows';
import type {PhoneCodeRequest} from './phoneRules';
import type {PhoneForm} from './VerifyPhoneComponent';

/** Runs a screen with a `VerifyPhoneComponent`: `onSent` opens the screen for the code. */
export function useNumberStep(onSent: (request: PhoneCodeRequest) => void) {
  const dispatch = useAppDispatch();
  const form = useRef<PhoneForm>(null);
  const [isSending, setIsSending] = useState(false);

  // The form begins with the country of the connection.
  useEffect(() => void dispatch({type: workflowActions.GET_COUNTRY_CODE_BY_IP}), [dispatch]);

  async function send() {
    if (isSending) return;
    setIsSending(true);
    const request = await form.current?.sendCode();
    setIsSending(false);
    // Without its form the screen has closed meanwhile.
    if (request && form.current) onSent(request);
  }

  return {form, isSending, send};
}
