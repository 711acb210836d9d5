import {showLogIn} from '@/shell/showLogIn';

/** The "Remember your password?" footer of the password reset screens. */
export const rememberedPassword = {
  showFooter: true,
  footerText: 'Remember your password?',
  footerButtonText: 'Log In',
  onPressFooterButton: showLogIn,
};
