/*
 * Ends a failed code check with a description from the route and two ways out: contacting support
 * or starting over with another account. For a locked account the title is empty, so the
 * description alone explains it.
 */
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';

export function IncorrectCode({route}: ScreenProps<'IncorrectCode'>) {
  const {descriptionText, isAccountLocked} = route.params;
  const {startOver} = useChallenge();

  return (
    <AuthComponent
      title={isAccountLocked ? '' : 'Incorrect Verification Code'}
      descriptionText={descriptionText}
      showButton1
      button1Title="Contact Support Team"
      onPressLinkButton1={() => navigate('ContactUs')}
      showButton2
      button2Title="Login with another account"
      onPressLinkButton2={startOver}
    />
  );
}
