import {showLogIn} from '@/shell/showLogIn';

/** The way out of every step to a new password, at the foot of the screen. */
export const rememberedPassword = {
  showFooter: true,
  footerText: 'Remember your password?',
  footerButtonText: 'Log In',
  onPressFooterButton: showLogIn,
};
