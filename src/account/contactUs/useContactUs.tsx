import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {useForm} from '@/foundation/controls/forms/useForm';
import {ValidationRules} from '@/foundation/helpers/validation';
import {goBack} from '@/foundation/platform/navigation';
import {TokenKeychain} from '@/foundation/platform/secureSlots';
import {SuccessFailureAlert} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectUserDetail} from '@/shell/store/slices';

interface Message {
  Name: string;
  Email: string;
  Phone?: string;
  Message: string;
}

const {email, phone} = ValidationRules;

export function useContactUs() {
  const account = useSelector(selectUserDetail);
  const {open, close} = useBottomSheet();
  const showError = useShowError();
  const screen = useNavigation();

  // Close the sheet whose link opened this screen, if any.
  useEffect(() => close(), [close]);

  // The account may still be loading; when it arrives it fills the fields that the user has not touched.
  const known: Message = {
    Name: account.Name || '',
    Email: account.Email || '',
    Phone: account.Phone || undefined,
    Message: '',
  };

  const form = useForm<Partial<Message>>({
    values: {},
    checks: {
      Name: (name = known.Name) => !name && 'Please enter name',
      Email: (address = known.Email) => !email.pattern.value.test(address) && email.pattern.message,
      Phone: (number = known.Phone) => !!number && !phone.pattern.value.test(number) && phone.pattern.message,
      Message: (text = '') => text.trim().length < 25 && 'Minimum 25 characters',
    },
    async submit(typed) {
      // Without a token the message is sent as a guest.
      const token = await TokenKeychain.getInternetCredentials('_accessToken').catch(() => undefined);
      const answer = await AuthService.contactUs({...known, ...typed}, token);
      if (hasFailed(answer)) return showError(answer);
      form.set({Message: ''});
      const caseNumber = `Your case number is : ${answer.data}`;
      open({
        content: <SuccessFailureAlert title="Thank you for contacting support!" subTitle={caseNumber} />,
        height: 250,
        hideCrossButton: true,
      });
      if (screen.isFocused()) goBack();
    },
  });

  return {
    ...form,
    field: (name: keyof Message) => ({...form.field(name), value: form.values[name] ?? known[name]}),
  };
}
