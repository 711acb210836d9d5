import {navigate, NavigationService} from '@/foundation/platform/navigation';

/** Resets the stack to the welcome screen with the log-in form on top. */
export function showLogIn() {
  NavigationService.reset('Login');
  navigate('LoginWithCred');
}
