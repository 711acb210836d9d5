import {useRef, useState} from 'react';
import {StyleSheet, Text, type TextInput} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {FormSheet} from '../shared/FormSheet';
import {PasswordField} from '../shared/PasswordField';
import {textStyles} from '../shared/textStyles';
import {checkUsername, incorrectPassword, markIfMissing, MISSING, refusalOf} from './credentialRules';

interface Props {
  currentUsername: string;
  /** Shows it in the screen's snack bar, which outlives this sheet. */
  showMessage: (message: string) => void;
  updateCurrentUsername: (name: string) => void;
  /** Reads the name again, which may have changed although there was no clear answer. */
  reload: () => void;
}

export function UpdateUsernameComponent({currentUsername, showMessage, updateCurrentUsername, reload}: Props) {
  const passwordField = useRef<TextInput>(null);
  const [isIncomplete, setIsIncomplete] = useState(false);

  const form = useSheetForm({
    initialValues: {Username: currentUsername, Password: ''},
    checks: {
      Username: (name, {Password}) => (name.trim() ? Password && checkUsername(name.trim(), currentUsername) : MISSING),
      Password: (password) => !password && MISSING,
    },
    send: ({Username, Password}) => AccountService.updateUsername({Username: Username.trim(), Password}),
    onSuccess(_, {Username}) {
      showMessage('Username updated successfully');
      updateCurrentUsername(Username.trim());
    },
    onFailure(failure, closeSheet) {
      if (refusalOf(failure, 'Password')) return {Password: incorrectPassword};
      const Username = refusalOf(failure, 'Username');
      if (Username) return {Username};
      closeSheet();
      showMessage('Something went wrong.');
      reload();
    },
  });

  function submit() {
    setIsIncomplete(!form.values.Username.trim() || !form.values.Password);
    form.submit();
  }

  return (
    <FormSheet
      title="Change Username"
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
      <APIErrorBanner
        isAPISuccess={!isIncomplete}
        errorMsgForUnsuccessfulAPI="Please fill in the required information"
        testID={TestIDType.Error + 'Banner'}
      />
      <RuvoLabelTextInput
        label="Enter New Username"
        {...markIfMissing(form.field('Username'))}
        placeholder="Enter Username"
        maxLength={64}
        marginTop={12}
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        testID={TestIDType.TextInput + 'Username'}
      />
      <Text style={styles.note}>Please verify using current password</Text>
      <PasswordField
        ref={passwordField}
        label="Current Password"
        {...markIfMissing(form.field('Password'))}
        maxLength={33}
        marginTop={12}
        onSubmitEditing={submit}
        testID={TestIDType.TextInput + 'Password'}
      />
    </FormSheet>
  );
}

const styles = StyleSheet.create({note: {...textStyles.note, marginTop: 24}});
