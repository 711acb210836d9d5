import {StyleSheet, Text} from 'react-native';
import {useStore} from 'react-redux';
import {AlertKey} from '@/api/records/account';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {fireEvent} from '@/foundation/platform/appEvents';
import {closeScreen, goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {VerificationMode} from '@/foundation/tables/codes';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {selectWhatsappStatus, setUserDetail, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {codeTitle} from '@/widgets/phone/phoneRules';
import {useCodeStep} from '@/widgets/phone/useCodeStep';
import {VerifyPhoneOTPComponent} from '@/widgets/phone/VerifyPhoneOTPComponent';

export function VerifyPhoneOTP({route}: ScreenProps<'VerifyPhoneOTP'>) {
  const {payload, title, numberScreen} = route.params;
  const dispatch = useAppDispatch();
  const {getState} = useStore<State>();
  const {check, isChecking, submit} = useCodeStep(() => {
    // By their keys: a pressed notification can have opened another screen above or between them.
    closeScreen(route.key);
    if (numberScreen) closeScreen(numberScreen);
    fireEvent('PhoneVerified');
    dispatch(setUserDetail({Phone: payload.phone}));
    const isStatusKnown = selectWhatsappStatus(getState()).whatsappVerificationStatus != null;
    if (isStatusKnown && payload.verificationMode === VerificationMode.WhatsApp)
      dispatch({type: workflowActions.GET_WHATSAPP_VERIFICATION_STATUS, force: true});
    dispatch({type: workflowActions.UPDATE_ALERTS, payload: AlertKey.VerifyPhone});
  });

  /** The screens below show whether the number is verified, and which it is. */
  function refreshSettings() {
    fireEvent('RefreshEditAccountSecurity');
    dispatch({type: workflowActions.GET_USER_DETAILS});
  }

  return (
    <FormFrame
      header={<BackButtonHeader title={title || 'Verify Phone'} />}
      actions={
        <RuvoLoadingButton
          title="Submit Code"
          onPress={submit}
          isLoading={isChecking}
          testID={TestIDType.Action + 'SubmitCode'}
        />
      }
    >
      <Text style={TextStyle.SEMIBOLD_XLARGE} accessibilityRole="header">
        {codeTitle(payload)}
      </Text>
      <VerifyPhoneOTPComponent ref={check} payload={payload} onSubmit={submit} onInDoubt={refreshSettings} />
      <TextLink
        title="Change phone number"
        onPress={goBack}
        disabled={isChecking}
        name="ChangePhone"
        style={styles.link}
      />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  link: {alignSelf: 'flex-start'},
});
