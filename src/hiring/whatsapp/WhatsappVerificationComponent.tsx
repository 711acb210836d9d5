import {useEffect, useRef, useState} from 'react';
import {Alert, ScrollView, StyleSheet, Text, View} from 'react-native';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {AnimatedView} from '@/foundation/platform/AnimatedView';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal, type useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {VerificationProcessType} from '@/foundation/tables/codes';
import {TestIDType, windowWidth} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {WHATSAPP} from '@/widgets/phone/channels';
import {VerifyPhoneComponent, type PhoneForm} from '@/widgets/phone/VerifyPhoneComponent';

const title = 'Verify Your WhatsApp Number';
const byWhatsApp = {id: WHATSAPP};

/** Verifies the employer's WhatsApp number in two steps: number, then code. */
export function WhatsappVerificationComponent({bottomSheet}: {bottomSheet: ReturnType<typeof useBottomSheet>}) {
  const dispatch = useAppDispatch();
  const modal = useModal();
  const phoneForm = useRef<PhoneForm>(null);
  const attempt = useRef(1);
  const [sentTo, setSentTo] = useState('');
  const [isSending, setIsSending] = useState(false);

  useEffect(() => {
    dispatch({type: workflowActions.GET_COUNTRY_CODE_BY_IP});
  }, [dispatch]);

  /** The phone form shows the error, so a failure returns to that step. */
  async function sendCode() {
    if (isSending) return;
    setIsSending(true);
    const request = await phoneForm.current?.sendCode(attempt.current);
    setIsSending(false);
    if (request) attempt.current += 1;
    setSentTo(request?.phone ?? '');
  }

  function finish() {
    Alert.alert('Phone number verified successfully');
    bottomSheet.close();
    dispatch({type: workflowActions.UPDATE_WHATSAPP_VERIFICATION_STATUS, status: true});
    FirebaseAnalytics.logWhatsapp('verified');
  }

  return (
    <View style={CommonStyles.flex}>
      <SheetFrame
        title={title}
        actions={
          <RuvoLoadingButton
            title="Send Code"
            isLoading={isSending}
            onPress={sendCode}
            testID={TestIDType.Action + 'SendCode'}
          />
        }
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
          <View style={styles.intro}>
            <RuvoIcon name="whatsapp-filled" size={20} color={RuvoColor.TILE_GREEN} />
            <Text style={[TextStyle.MEDIUM_MEDIUM, CommonStyles.flex]}>
              Connect with Freelancers directly on WhatsApp
            </Text>
          </View>
          <Text style={TextStyle.REGULAR_MEDIUM}>
            To receive Freelancer&apos;s WhatsApp information, you must verify your WhatsApp with Ruvo
          </Text>
          <VerifyPhoneComponent ref={phoneForm} verificationMode={byWhatsApp} disableOtpOptions onSubmit={sendCode} />
          <Text style={styles.note}>Note: WhatsApp will be used to send account security codes and updates</Text>
        </ScrollView>
      </SheetFrame>
      {!!sentTo && (
        <AnimatedView style={[StyleSheet.absoluteFill, styles.codeStep, slideInFromRight]}>
          <CodeStep
            phone={sentTo}
            onVerified={finish}
            onChangePhone={() => setSentTo('')}
            onResend={() => withProgress(modal, sendCode())}
            onLater={() => bottomSheet.close()}
          />
        </AnimatedView>
      )}
    </View>
  );
}

interface CodeProps {
  phone: string;
  onVerified: () => void;
  onChangePhone: () => void;
  onResend: () => void;
  onLater: () => void;
}

function CodeStep({phone, onVerified, onChangePhone, onResend, onLater}: CodeProps) {
  const [code, setCode] = useState('');
  const [isVerifying, setIsVerifying] = useState(false);

  async function verify() {
    if (code.length !== 6) return;
    setIsVerifying(true);
    setCode('');
    const answer = await JobsService.verifyPhoneNumber({
      isConnectAllowed: true,
      processType: VerificationProcessType.PhoneVerification,
      verificationCode: code,
    });
    setIsVerifying(false);
    if (!hasFailed(answer)) onVerified();
    else if (!wasCanceled(answer)) Alert.alert(errorText(answer));
  }

  return (
    <SheetFrame
      title={title}
      actions={
        <RuvoLoadingButton
          title="Verify"
          disabled={code.length !== 6 && !isVerifying}
          isLoading={isVerifying}
          onPress={verify}
          testID={TestIDType.Action + 'Verify'}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={TextStyle.REGULAR_MEDIUM}>
          A 6-digit verification code has been sent through WhatsApp on the number{' '}
          <Text style={TextStyle.MEDIUM_MEDIUM}>{phone}</Text>
        </Text>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Enter 6-digit Verification Code</Text>
        <RuvoTextInput
          autoFocus
          aria-label="Enter 6-digit Verification Code"
          value={code}
          // Codes are often pasted as "123 456".
          onChangeText={(text) => setCode(text.replace(/\D/g, '').slice(0, 6))}
          onSubmitEditing={verify}
          keyboardType="numeric"
          autoComplete="one-time-code"
          testID={TestIDType.TextInput + 'Otp'}
        />
        <View>
          <Text style={TextStyle.MEDIUM_MEDIUM}>Having trouble?</Text>
          <TextLink title="Change phone number" onPress={onChangePhone} name="ChangePhone" style={styles.link} />
          <TextLink title="Resend verification code" onPress={onResend} name="Resend" style={styles.link} />
          <TextLink title="Do this later" onPress={onLater} name="DoLater" style={styles.link} />
        </View>
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
  intro: {flexDirection: 'row', alignItems: 'center', gap: 8},
  note: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  codeStep: {backgroundColor: RuvoColor.WHITE},
  link: {alignSelf: 'flex-start'},
});
const slideInFromRight = {
  animationName: {from: {transform: [{translateX: windowWidth}]}, to: {transform: [{translateX: 0}]}},
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
} as const;
