import {navigate, NavigationService} from '@/foundation/platform/navigation';

/** The log-in form, with nothing but the welcome screen below it. */
export function showLogIn() {
  NavigationService.reset('Login');
  navigate('LoginWithCred');
}
