import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {Footer} from '../shared/Footer';
import {passwordNote} from '../shared/newPassword';
import {NewPasswordField} from '../shared/NewPasswordField';
import {rememberedPassword} from '../shared/rememberedPassword';
import {SignInPage} from '../shared/SignInPage';
import {useResetPassword} from './useResetPassword';

export function ResetPassword({route}: ScreenProps<'ResetPassword'>) {
  const form = useResetPassword(route.params.email);
  const repeatedField = useRef<TextInput>(null);
  const isRefused = !form.banner.isAPISuccess;

  return (
    <SignInPage problem={form.banner.errorMsgForUnsuccessfulAPI}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
        Enter a New Password
      </Text>
      <ProblemBanner problem={form.banner.errorMsgForUnsuccessfulAPI} />
      <NewPasswordField
        headerTitle="Enter a New Password"
        placeholderText="Enter New Password"
        text={form.values.password}
        onChangeText={(password) => form.set({password})}
        submitButtonClicked={isRefused}
        note={passwordNote}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeatedField.current?.focus()}
        testID={TestIDType.TextInput + 'Main'}
      />
      <View style={styles.repeated}>
        <NewPasswordField
          ref={repeatedField}
          headerTitle="Confirm New Password"
          placeholderText="Re-enter New Password"
          text={form.values.repeated}
          onChangeText={(repeated) => form.set({repeated})}
          submitButtonClicked={isRefused}
          onSubmitEditing={form.submit}
          testID={TestIDType.TextInput + 'ResetPassword'}
        />
      </View>
      <View style={styles.submit}>
        <RuvoLoadingButton
          title="Reset"
          onPress={form.submit}
          isLoading={form.isSubmitting}
          testID={TestIDType.Action + 'Submit'}
        />
      </View>
      <View style={styles.footer}>
        <Footer {...rememberedPassword} footerButtonName="LogIn" />
      </View>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  repeated: {marginTop: 12},
  submit: {flexDirection: 'row', marginTop: 12},
  footer: {marginTop: 'auto', paddingTop: 32},
});
