import {StyleSheet, View} from 'react-native';
import {RuvoLabelTextInput} from '@/foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {useForm} from '@/foundation/controls/useForm';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import type {UserSecurityQuestion} from '@/api/records/signIn';
import {useHiddenPassword} from '../shared/useHiddenPassword';

/** Saves the questions, once the password has shown whose account it is. Closes its sheet with true. */
export function ConfirmSecurityQuestions({params}: {params: UserSecurityQuestion[]}) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();

  const form = useForm({
    values: {password: ''},
    checks: {password: (password) => !password && 'Password cannot be empty.'},
    async submit({password}) {
      const DeviceInfo = await getDeviceInfo();
      const answer = await AuthService.submitSecurityQuestions({DeviceInfo, Data: params, Password: password});
      if (hasFailed(answer)) snackBar.show({message: errorText(answer)});
      else if (answer.data) sheet.close(true);
    },
  });

  const hiddenPassword = useHiddenPassword(form.values.password);

  return (
    <SheetFrame
      title="Confirm Security Questions"
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            onPress={() => sheet.close()}
            disabled={form.isSubmitting}
            testID={TestIDType.Action + 'CPCancel'}
          />
          <RuvoLoadingButton
            title="Confirm"
            onPress={form.submit}
            isLoading={form.isSubmitting}
            testID={TestIDType.Action + 'CPConfirm'}
          />
        </>
      }
    >
      <View style={styles.field}>
        <RuvoLabelTextInput
          {...form.field('password')}
          {...hiddenPassword}
          onChangeText={(password) => {
            form.set({password});
            // It lies over the buttons.
            snackBar.dismiss();
          }}
          label="To finalize your security questions, enter your current password"
          marginTop={8}
          maxLength={32}
          autoFocus
          autoCapitalize="none"
          autoComplete="current-password"
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={form.submit}
          testID={TestIDType.TextInput + 'CPPassword'}
        />
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({field: {paddingHorizontal: 16}});
