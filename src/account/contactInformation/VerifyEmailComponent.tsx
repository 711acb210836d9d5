/*
 * Asks for an e-mail address in a sheet and sends it to the server, which mails a verification
 * link. The form checks the text, sends it and, on success, updates the stored record. The address
 * is trimmed at every step, so the checked, sent and stored texts agree.
 */
import {Text} from 'react-native';
import {useSelector} from 'react-redux';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {selectUserDetail, setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {removeBiometricLogIn} from '@/signin/session/removeBiometricLogIn';
import {checkEmail, EmailField} from '../shared/EmailField';
import {FormSheet} from '../shared/FormSheet';
import {textStyles} from '../shared/textStyles';

/** Has a verification link sent to a new address, or once more to the unverified one. Closes with true. */
export function VerifyEmailComponent({title, currentEmail}: {title: string; currentEmail: string}) {
  const dispatch = useAppDispatch();
  // Read from the store and not from `currentEmail`, which only fills the input at the start.
  const {Email, IsEmailVerified} = useSelector(selectUserDetail);

  const form = useSheetForm({
    initialValues: {address: currentEmail},
    checks: {
      // The format is checked first. The current address is refused only while it is verified; an
      // unverified one passes, which is how a link is sent once more.
      address: (text) =>
        checkEmail(text.trim()) ||
        (!!IsEmailVerified && text.trim() === Email && 'This is your current verified email address'),
    },
    send: ({address}) => AccountService.updateEmail(address.trim()),
    onSuccess(_, {address}) {
      // The stored credentials may name the account by its old address, and reading them would prompt the user.
      if (address.trim() !== Email) void removeBiometricLogIn();
      // The new address shows at once but counts as unverified, even if it is the same as before.
      dispatch(setUserDetail({IsEmailVerified: false, Email: address.trim()}));
    },
  });

  return (
    <FormSheet
      title={title}
      actions={
        <SheetFormButtons
          form={form}
          title="Update"
          testID={TestIDType.Action + 'Update'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <Text style={textStyles.note}>
        Enter the email address you would like to have verified below. We will send a verification link to that address.
      </Text>
      <EmailField label="Enter New Email" {...form.field('address')} onSubmitEditing={form.submit} />
    </FormSheet>
  );
}
