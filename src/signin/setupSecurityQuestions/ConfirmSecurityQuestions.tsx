import {StyleSheet, View} from 'react-native';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useHiddenPassword} from '@/foundation/controls/fields/useHiddenPassword';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {AuthService} from '@/api/AuthService';
import type {UserSecurityQuestion} from '@/api/records/signIn';

interface Props {
  params: UserSecurityQuestion[];
  /** Without an answer they may have been saved all the same. */
  onInDoubt: () => void;
}

/** Asks for the current password and saves the questions. Closes its sheet with true on success. */
export function ConfirmSecurityQuestions({params, onInDoubt}: Props) {
  const snackBar = useSnackBar();

  const form = useSheetForm({
    initialValues: {password: ''},
    checks: {password: (password) => !password && 'Password cannot be empty.'},
    send: async ({password}) =>
      AuthService.submitSecurityQuestions({DeviceInfo: await getDeviceInfo(), Data: params, Password: password}),
    onInDoubt,
  });

  const hiddenPassword = useHiddenPassword(form.values.password);

  return (
    <SheetFrame
      title="Confirm Security Questions"
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            onPress={form.cancel}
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
            // The snack bar covers the buttons.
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
