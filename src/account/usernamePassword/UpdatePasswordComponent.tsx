import {useEffect, useRef, useState} from 'react';
import {StyleSheet, Text, type ScrollView, type TextInput} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {removeBiometricLogIn} from '@/signin/session/removeBiometricLogIn';
import {FormSheet} from '../shared/FormSheet';
import {PasswordField} from '../shared/PasswordField';
import {checkNewPassword, incorrectPassword, markIfMissing, MISSING, refusalOf} from './credentialRules';
import {PasswordCriteria} from './PasswordCriteria';

/** The criteria follow the typing once it pauses. */
const CRITERIA_DELAY = 250;

interface Props {
  /** Shows it in the screen's snack bar, which outlives this sheet. */
  showMessage: (message: string) => void;
}

/** Changes the password and signs the user out. */
export function UpdatePasswordComponent({showMessage}: Props) {
  const dispatch = useAppDispatch();
  const page = useRef<ScrollView>(null);
  const newPasswordField = useRef<TextInput>(null);
  const [banner, setBanner] = useState('');
  const [evaluated, setEvaluated] = useState('');

  const form = useSheetForm({
    initialValues: {CurrentPassword: '', NewPassword: ''},
    checks: {
      CurrentPassword: (password) => !password && MISSING,
      NewPassword: (password, values) => (password ? values.CurrentPassword && checkNewPassword(password) : MISSING),
    },
    send: AccountService.updatePassword,
    async onSuccess() {
      showMessage('Password updated successfully');
      // The welcome screen offers the biometric log-in as long as it finds one.
      await removeBiometricLogIn();
      dispatch({type: workflowActions.LOGOUT});
    },
    onFailure(failure, closeSheet) {
      if (refusalOf(failure, 'CurrentPassword')) return {CurrentPassword: incorrectPassword};
      const NewPassword = refusalOf(failure, 'NewPassword');
      if (NewPassword) return {NewPassword};
      closeSheet();
      showMessage('Something went wrong.');
    },
  });
  const {CurrentPassword, NewPassword} = form.values;

  useEffect(() => {
    const timer = setTimeout(setEvaluated, CRITERIA_DELAY, NewPassword);
    return () => clearTimeout(timer);
  }, [NewPassword]);

  // With the keyboard open, the banner may be out of sight.
  useEffect(() => {
    if (banner) page.current?.scrollTo({y: 0});
  }, [banner]);

  function typeNewPassword(text: string) {
    form.set({NewPassword: text});
    if (text) setBanner('');
  }

  function submit() {
    const isComplete = !!CurrentPassword && !!NewPassword;
    if (isComplete && CurrentPassword === NewPassword)
      return setBanner('New password cannot be same as current password');
    setBanner(isComplete ? '' : 'You must complete all of the required fields');
    setEvaluated(NewPassword);
    form.submit();
  }

  return (
    <FormSheet
      ref={page}
      title="Change Password"
      actions={
        <SheetFormButtons
          form={{...form, submit}}
          title="Update"
          canCancelWhileSending
          testID={TestIDType.Action + 'Update'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <APIErrorBanner isAPISuccess={!banner} errorMsgForUnsuccessfulAPI={banner} testID={TestIDType.Error + 'Banner'} />
      <PasswordField
        label="Enter Current Password"
        {...markIfMissing(form.field('CurrentPassword'))}
        marginTop={12}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => newPasswordField.current?.focus()}
        testID={TestIDType.TextInput + 'Password'}
      />
      <PasswordField
        ref={newPasswordField}
        label="Set New Password"
        {...markIfMissing(form.field('NewPassword'))}
        onChangeText={typeNewPassword}
        autoComplete="new-password"
        marginTop={16}
        onSubmitEditing={submit}
        testID={TestIDType.TextInput + 'NewPassword'}
      />
      <PasswordCriteria password={evaluated} />
      <Text style={styles.note}>
        Note: You will be required to login again after successfully updating your password.
      </Text>
    </FormSheet>
  );
}

const styles = StyleSheet.create({note: {...TextStyle.REGULAR_MEDIUM, marginTop: 16}});
