/** How the employer's posted jobs can be sorted. */
export const JobsSortOptions: {Key: string; Value: number; Label?: string}[] = [
  {Key: 'Recent Activity', Value: 0, Label: 'Recent'},
  {Key: 'Date Posted - Newest First', Value: 1, Label: 'Date Posted'},
  {Key: 'Job Title - A to Z', Value: 2},
  {Key: 'Job Title - Z to A', Value: 3},
];

/** The channel through which a one-time code is sent. */
export const VerificationMode = {Email: 1, Sms: 2, Call: 3, WhatsApp: 4} as const;

/** What the server checks with a one-time code. */
export const VerificationProcessType = {
  EmailVerification: 1,
  PhoneVerification: 2,
  ForgotPasswordVerification: 3,
  UnlockAccountVerification: 4,
  IdVerfication: 5,
  TFAOTP: 6,
  ForgotPasswordVerificationEmail: 7,
} as const;
