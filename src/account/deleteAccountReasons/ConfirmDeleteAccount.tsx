import {Text} from 'react-native';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {removeBiometricLogIn} from '@/signin/session/removeBiometricLogIn';
import {FormSheet} from '../shared/FormSheet';
import {PasswordField} from '../shared/PasswordField';

interface Props {
  /** The key of the chosen reason. */
  Key: number;
  /** Empty unless the reason is "Other". */
  OtherDeleteText: string;
  onDeleted: () => void;
}

/** Asks for the password and deletes the account. The return key only closes the keyboard: there is no way back. */
export function ConfirmDeleteAccount({Key, OtherDeleteText, onDeleted}: Props) {
  const form = useSheetForm({
    initialValues: {Password: ''},
    checks: {Password: (password) => !password && 'Password cannot be empty.'},
    send: ({Password}) => AccountService.deleteAccount({Key, Password, Value: OtherDeleteText || undefined}),
    onSuccess() {
      void removeBiometricLogIn();
      onDeleted();
    },
  });

  return (
    <FormSheet
      title="Delete Account"
      actions={
        <SheetFormButtons
          form={form}
          title="Delete Account"
          buttonColor={RuvoColor.MILD_RED}
          testID={TestIDType.Action + 'DADeleteAcc'}
          cancelTestID={TestIDType.Action + 'DACancel'}
        />
      }
    >
      <Text style={TextStyle.REGULAR_LARGE}>Are you sure you want to delete your Ruvo Account?</Text>
      <PasswordField label="Enter Password" {...form.field('Password')} testID={TestIDType.TextInput + 'CPPassword'} />
    </FormSheet>
  );
}
