import {SecurityType} from '@/api/records/signIn';
import {navigate} from '@/foundation/platform/navigation';

const withRefresh = {IsEditAccount: true, RefreshOnUpdate: true};
const setUpTwoFactor = () => navigate('Setup2FA', withRefresh);

/** The two second factors: their texts, and the set-up screens that each action opens. */
export const securityMethods = {
  twoFactor: {
    title: 'Two-Factor Authentication',
    message: 'System will prompt a combination of password and 6 digit code using Google Authenticator',
    activeText: 'Two-Factor Authentication is active on your account',
    editTitle: 'Setup 2FA Again',
    name: '2FA',
    setUp: setUpTwoFactor,
    switchTo: setUpTwoFactor,
    // Editing also refreshes the settings screen, because a new set-up replaces the backup codes.
    edit: setUpTwoFactor,
  },
  questions: {
    title: 'Security Questions',
    message: 'System will prompt you to answer questions that you have setup and only known by you',
    activeText: 'Security questions are active on your account',
    editTitle: 'Edit Security Questions',
    name: 'SQ',
    setUp: () => navigate('SetupSecurityQuestions', withRefresh),
    switchTo: () => navigate('SetupSecurityQuestions', {...withRefresh, SwitchSecurityQuestions: true}),
    edit: () => navigate('SetupSecurityQuestions', {IsEditAccount: true}),
  },
};
export type SecurityMethod = keyof typeof securityMethods;

export function toMethod(securityType?: SecurityType): SecurityMethod | undefined {
  if (securityType === SecurityType.Questions) return 'questions';
  return securityType === SecurityType.Authenticator ? 'twoFactor' : undefined;
}
