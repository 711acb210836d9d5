/** Server messages that the app compares with. The last one is also shown for a locked account. */
export const errorMsgs = {
  tooManyAttempts: 'You have exceeded the maximum number of attempts. Please contact support for further assistance.',
  tooManyFailedAttempts: 'Too many failed attempts',
  tooManyResends: 'User exceeded the resend attempts',
  accountSecurityFailed: 'User account security is failed',
  accountLocked: 'User account is locked',
  wrongAnswer: 'This answer does not match our records.',
  wrongPin: 'incorrect pin',
  wrongCode: 'invalid code',
  wrongVerificationCode: 'invalid verification code',
  descriptionForLockedAccount: 'Your account is locked. Please contact support team.',
} as const;
