import {StyleSheet, Text} from 'react-native';
import {useStore} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {selectWhatsappStatus, setUserDetail, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {useNumberStep} from '@/widgets/phone/useNumberStep';
import {VerifyPhoneComponent} from '@/widgets/phone/VerifyPhoneComponent';

/** Verifies or changes a signed-in user's phone number. */
export function VerifyPhone({route}: ScreenProps<'VerifyPhone'>) {
  const title = route.params?.title;
  const dispatch = useAppDispatch();
  const {getState} = useStore<State>();
  const {form, page, isSending, send} = useNumberStep((payload) => {
    // The server stores the new number right away, as unverified.
    dispatch(setUserDetail({PhoneNumber: payload.phone, Phone: ''}));
    if (selectWhatsappStatus(getState()).whatsappVerificationStatus)
      dispatch({type: workflowActions.UPDATE_WHATSAPP_VERIFICATION_STATUS, status: false});
    navigate('VerifyPhoneOTP', {payload, title, numberScreen: route.key});
  });

  return (
    <FormFrame
      ref={page}
      header={<BackButtonHeader title={title || 'Verify Phone'} />}
      actions={
        <RuvoLoadingButton
          title="Send Code"
          onPress={send}
          isLoading={isSending}
          testID={TestIDType.Action + 'SendCode'}
        />
      }
    >
      <Text style={styles.title} accessibilityRole="header">
        Verify Your Phone Number
      </Text>
      <VerifyPhoneComponent ref={form} onSubmit={send} />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  title: {...TextStyle.SEMIBOLD_XLARGE, marginBottom: 16},
});
