import {useImperativeHandle, useRef, useState, type Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useCountdown} from '@/foundation/helpers/useCountdown';
import type {PhoneCodeRequest} from '@/api/records/signIn';
import {codeFailure, isPhoneLimit, sendFailure} from './phoneRules';
import {useAndroidOTP} from './useAndroidOTP';

export interface PhoneCodeCheck {
  /** Resolves with false after showing why the code was not accepted. */
  verifyCode: () => Promise<boolean>;
}

interface Props {
  ref?: Ref<PhoneCodeCheck>;
  /** The request that sent the code. */
  payload: PhoneCodeRequest;
  /** Called by the keyboard's "done" key. The parent renders the submit button. */
  onSubmit?: () => void;
  /** Called when no clear answer came, so that the number may be verified all the same. */
  onInDoubt?: () => void;
}

/** The field for a phone verification code, with its resend link. */
export function VerifyPhoneOTPComponent({ref, payload, onSubmit, onInDoubt}: Props) {
  const modal = useModal();
  const [code, setCode] = useState('');
  const [message, setMessage] = useState('');
  const [hasReachedLimit, setHasReachedLimit] = useState(false);
  const {secondsLeft, restart} = useCountdown(30);
  /** The `resend` value of the next request. */
  const resend = useRef(2);

  function type(text: string) {
    // Codes are often pasted as "123 456".
    setCode(text.replace(/\D/g, '').slice(0, 6));
    setMessage('');
  }
  useAndroidOTP(type);

  async function verifyCode() {
    if (code.length < 6) {
      setMessage('Enter 6-digit code');
      return false;
    }
    setMessage('');
    const answer = await JobsService.verifyPhoneNumber({
      processType: payload.processType,
      verificationCode: code,
      isConnectAllowed: payload.whatsappConnectAllowed,
    });
    if (hasFailed(answer)) {
      setMessage(codeFailure(answer));
      if (!isRefusal(answer)) onInDoubt?.();
    }
    return !hasFailed(answer);
  }
  useImperativeHandle(ref, () => ({verifyCode}));

  async function sendAgain() {
    const answer = await withProgress(modal, JobsService.sendVerificationCode({...payload, resend: resend.current}));
    if (hasFailed(answer)) {
      setMessage(sendFailure(answer));
      setHasReachedLimit(isPhoneLimit(answer));
      return;
    }
    resend.current += 1;
    // The new code invalidates the old one.
    type('');
    restart();
  }

  return (
    <View>
      <ProblemBanner problem={message} />
      <RuvoLabelTextInput
        label="Please enter the 6-digit code to continue"
        marginTop={0}
        value={code}
        onChangeText={type}
        keyboardType="number-pad"
        returnKeyType="done"
        autoFocus
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        onSubmitEditing={onSubmit}
        testID={TestIDType.TextInput + 'Otp'}
      />
      {!hasReachedLimit && (
        <TextLink
          title={secondsLeft > 0 ? `Resend Code (${secondsLeft} Seconds)` : 'Resend Code'}
          onPress={sendAgain}
          disabled={secondsLeft > 0}
          name="OtpResend"
          style={styles.resend}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  resend: {alignSelf: 'flex-start', marginVertical: 8},
});
