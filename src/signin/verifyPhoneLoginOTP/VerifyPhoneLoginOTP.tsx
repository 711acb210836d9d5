import {Text, View} from 'react-native';
import {useStore} from 'react-redux';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {closeScreens, goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {selectAccountSecurityDetails, setAccountSecurityDetails, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {codeTitle} from '@/widgets/phone/phoneRules';
import {useCodeStep} from '@/widgets/phone/useCodeStep';
import {VerifyPhoneOTPComponent} from '@/widgets/phone/VerifyPhoneOTPComponent';
import {openSecondStep} from '../session/openSecondStep';
import {AccountSecurityHeader} from '../shared/AccountSecurityHeader';
import {Separator} from '../shared/Separator';
import {SignInPage} from '../shared/SignInPage';
import {withVerifiedPhone} from './withVerifiedPhone';

export function VerifyPhoneLoginOTP({route}: ScreenProps<'VerifyPhoneLoginOTP'>) {
  const {payload, params} = route.params;
  const dispatch = useAppDispatch();
  const {getState} = useStore<State>();
  const {check, isChecking, submit} = useCodeStep(() => {
    const details = selectAccountSecurityDetails(getState());
    dispatch(setAccountSecurityDetails(withVerifiedPhone(details, payload)));
    // Going back from the next step must not return to the phone screens.
    closeScreens(2);
    openSecondStep(details.SecurityType, params);
  });

  return (
    <View style={CommonStyles.flex}>
      <AccountSecurityHeader showSkipAttempt={false} />
      <SignInPage>
        <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
          {codeTitle(payload)}
        </Text>
        <VerifyPhoneOTPComponent ref={check} payload={payload} onSubmit={submit} />
        <View style={CommonStyles.row}>
          <RuvoLoadingButton
            title="Submit Code"
            onPress={submit}
            isLoading={isChecking}
            testID={TestIDType.Action + 'SubmitCode'}
          />
        </View>
        <Separator />
        <TextLink title="Change phone number" onPress={goBack} disabled={isChecking} name="ChangePhone" />
      </SignInPage>
    </View>
  );
}
