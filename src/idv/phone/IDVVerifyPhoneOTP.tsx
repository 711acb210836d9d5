import {StyleSheet, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {goBack, resetStack, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {useCodeStep} from '@/widgets/phone/useCodeStep';
import {VerifyPhoneOTPComponent} from '@/widgets/phone/VerifyPhoneOTPComponent';
import {stepsUpTo} from '../flow/routes';
import {StepFrame, StepTitle} from '../shared/StepFrame';

export function IDVVerifyPhoneOTP({route}: ScreenProps<'IDVVerifyPhoneOTP'>) {
  const {payload} = route.params;
  const dispatch = useAppDispatch();
  const {check, isChecking, submit} = useCodeStep(() => {
    dispatch(setUserDetail({Phone: payload.phone}));
    resetStack(stepsUpTo('IDVPhoneVerified'));
  });

  return (
    <StepFrame
      title="Verify Your Identity"
      step={1}
      button={{title: 'Submit Code', onPress: submit, isLoading: isChecking, testID: TestIDType.Action + 'Submit'}}
    >
      <View>
        <StepTitle title="Verify Phone Number" note="Confirm the name and address for your account" />
        <VerifyPhoneOTPComponent ref={check} payload={payload} onSubmit={submit} />
        <TextLink
          title="Add a different Phone Number"
          onPress={goBack}
          disabled={isChecking}
          name="GoBack"
          style={styles.link}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({link: {alignSelf: 'flex-start'}});
