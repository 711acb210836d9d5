/*
 * Shows a dead end after too many attempts, with a way to ContactUs; the rememberedPassword props
 * are spread last and so win over equal names.
 */
import {navigate} from '@/foundation/platform/navigation';
import {AuthComponent} from '../shared/AuthComponent';
import {rememberedPassword} from '../shared/rememberedPassword';

export const IncorrectVerification = () => (
  <AuthComponent
    title="Exceeded Max Attempts"
    descriptionText="You have exceeded the maximum number of attempts. Please contact support team."
    showButton1
    button1Title="Contact Support Team"
    onPressLinkButton1={() => navigate('ContactUs')}
    {...rememberedPassword}
  />
);
