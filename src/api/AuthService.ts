import {Base64} from 'js-base64';
import {VerificationMode} from '@/foundation/tables/codes';
import {settings} from '@/foundation/platform/settings';
import {isAndroid, isIOS} from '@/foundation/theme/constants';
import {authClient, hasFailed, publicClient, type CancelToken} from './http/clients';
import {failUnless, requireAccepted, requireBody, requireList} from './http/guards';
import {formHeaders, startNewSession, tokenAddress, tokenForm} from './http/tokens';
import type {PictureRecord, ProfileChanges} from './records/account';
import type {Enveloped} from './records/answers';
import {
  RecoveryOption,
  type AccountSecurityDetails,
  type ForgottenAccount,
  type NewAccount,
  type SecurityQuestionGroups,
  type SocialProfile,
  type SocialProvider,
  type UserSecurityQuestion,
} from './records/signIn';

const api = settings.BASE_API_URL;

/** Log-in, sign-up, password reset, account security, screen name and profile picture. */
export const AuthService = {
  async getTokenAccess(
    username: string,
    password: string,
    /** True for a password that the server issued for a social log-in. */
    encrypted = false,
    deviceInfo?: string,
    socialLoginProfileId?: string | number,
    deviceToken?: string,
    cancelToken?: CancelToken,
  ) {
    const form = tokenForm({
      grant_type: 'password',
      username,
      password,
      isMobileAppUser: true,
      encrypted,
      deviceInfo,
      appType: isIOS ? 'IOS APP' : 'Android APP',
      device_token: deviceToken || undefined,
      socialLoginProfileId: socialLoginProfileId || undefined,
    });
    const request = publicClient.put<{
      access_token: string;
      refresh_token: string;
      client_id: string;
      device_token?: string;
    }>(tokenAddress, form, {headers: {headers: formHeaders}, cancelToken});
    const answer = await failUnless(request, ({data}) => data?.access_token);
    if (!hasFailed(answer)) startNewSession();
    return answer;
  },

  checkSocialLogin: (
    providerName: SocialProvider,
    shortTermAccessToken: string,
    appleUserInfo?: {Email?: string; FirstName?: string; LastName?: string},
  ) =>
    publicClient.post<Enveloped<SocialProfile>>(`${api}accounts/socialprofileinfo`, {
      providerName,
      shortTermAccessToken,
      userType: null,
      appleUserInfo,
      IsOneTapSignIn: providerName === 'GooglePlus' && isAndroid,
    }),

  linkSocialAccount: (socialProfile: SocialProfile) => authClient.post(`${api}accounts/linkprofile`, socialProfile),

  registerSocial: (body: {
    userType: string;
    EmailConsentGiven: boolean;
    SocialEmailID: string;
    SocialLoginID: string;
    Provider: string;
    FirstName: string;
    LastName: string;
    ProfilePicture: string;
  }) =>
    requireBody(
      publicClient.post<Enveloped<{UserName: string; Value: string; SocialLoginProfileId: string | number}>>(
        `${api}accounts/registersocial`,
        body,
      ),
    ),

  register: (body: NewAccount) =>
    failUnless(publicClient.post<Enveloped<boolean>>(`${api}accounts/register`, body), ({data}) => data?.Data === true),

  /** False for an address without an account. */
  emailExists: (email: string) =>
    publicClient.post<ForgottenAccount | false>(
      `${api}accounts/forgotpassword/forgotsignincheckemail`,
      JSON.stringify(email),
    ),

  /** The response is a string containing JSON: {IsValid: "True" if the address is free, Message}. */
  checkForEmail: (email: string) =>
    publicClient.get<string>(`${api}accounts/emailexists/${encodeURIComponent(email).replaceAll('%40', '@')}/`),

  checkIfEmailVerifcationRequired: (email: string) =>
    publicClient.post<Enveloped<boolean>>(`${api}accounts/checkIfEmailVerificationRequired/`, ['', email]),

  sendRegisterVerificationCode: (EmailAddress: string) =>
    requireAccepted(publicClient.post(`${api}accounts/sendverificationcode`, {EmailAddress})),

  /** 1 by e-mail, 2 by SMS, 4 by WhatsApp. */
  getOtp: (Email: string, verificationMode: number) =>
    requireBody(publicClient.post(`${api}accounts/forgotpassword/otp`, {Email, VerificationMode: verificationMode})),

  submitOtp: (Email: string, verificationMode: number, VerificationCode: string) =>
    requireBody(
      publicClient.post(`${api}accounts/forgotpassword/otp/verify`, {
        Email,
        VerificationCode,
        RecoveryOption: verificationMode === VerificationMode.Email ? RecoveryOption.Email : RecoveryOption.Phone,
      }),
    ),

  resetPassword: (email: string, newPassword: string) =>
    requireBody(
      publicClient.post(
        `${api}accounts/forgotpassword/resetpassword`,
        {Email: Base64.encode(email), NewPassword: Base64.encode(newPassword)},
        {noRetry: true},
      ),
    ),

  getAccountSecurityDetails: (cancelToken?: CancelToken) =>
    failUnless(
      authClient.get<AccountSecurityDetails>(`${api}accounts/accountsecurity/getaccountsecuritydetails/`, {
        cancelToken,
      }),
      ({data}) => data && typeof data === 'object',
    ),

  validateSecurityAnswer: (body: {SequenceOrder: number; Answer: string; DeviceInfo: string}) =>
    requireAccepted(authClient.post(`${api}accounts/accountsecurity/validatesecurityanswer`, body)),

  verifyByEmail: () => authClient.post(`${api}accounts/accountsecurity/verifybyemail`),

  validateMailCode: (body: {UserNameorEmail: string; SecurityCode: string; DeviceInfo: string}) =>
    requireAccepted(publicClient.post(`${api}accounts/accountsecurity/validatesecuritycode`, body)),

  resendMailCode: (userName: string) =>
    requireBody(
      publicClient.post(`${api}accounts/accountsecurity/resendsecuritycodebyemail`, JSON.stringify(userName)),
    ),

  /** 2 by SMS, 4 by WhatsApp. The rate limit responds with status 200 and a `Message`. */
  sendGoogleAuthOTP: (mode: number) =>
    authClient.post<{Message: string | null} | null>(
      `${api}accounts/accountsecurity/sendgoogleauthenticationotp/${mode}`,
    ),

  /** `type`: 1 authenticator, 2 backup code, 3 texted code. */
  validateGoogleAuth: ({pin, type, deviceInfo}: {pin: string; type: number; deviceInfo: string}) =>
    requireAccepted(
      authClient.post(
        `${api}accounts/accountsecurity/validategoogleauthentication/${encodeURIComponent(pin)}/${type}`,
        JSON.stringify(deviceInfo),
      ),
    ),

  skipAccountSecurity: (deviceInfo: string) =>
    requireBody(authClient.put(`${api}accounts/accountsecurity/skip`, JSON.stringify(deviceInfo))),

  getSecurityQuestionList: (cancelToken?: CancelToken) =>
    requireBody(authClient.get<SecurityQuestionGroups>(`${api}accounts/accountsecurity/questions`, {cancelToken})),

  getUserSecurityQuestions: (cancelToken?: CancelToken) =>
    requireList(
      authClient.get<UserSecurityQuestion[] | null>(`${api}account/getuserssecurityquestions`, {cancelToken}),
    ),

  submitSecurityQuestions: (body: {DeviceInfo: string; Data: UserSecurityQuestion[]; Password: string}) =>
    requireBody(authClient.post(`${api}accounts/accountsecurity/addupdatesecurityquestions`, body, {noRetry: true})),

  get2FADetails: (cancelToken?: CancelToken) =>
    failUnless(
      authClient.post<{ManualKey: string}>(`${api}accounts/gettfagaimage`, undefined, {cancelToken}),
      ({data}) => data?.ManualKey,
    ),

  /** Works signed in or out. Returns the number of the support case. */
  contactUs: (body: {Name: string; Email: string; Phone?: string; Message: string}, accessToken?: string | null) =>
    requireBody((accessToken ? authClient : publicClient).post<number | string>(`${api}contactus/sendmessage`, body)),

  reportIssue: (body: {
    Name?: string;
    Email?: string;
    Phone: string;
    Message: string;
    IssueCategory: number;
    DeviceInfo: string;
  }) => requireAccepted(authClient.post(`${api}accounts/reportanissue`, body)),

  /** True when the name is taken. `noRetry`, because the name is saved after the answer. */
  checkScreenNameExists: (screenName: string) =>
    failUnless(
      authClient.get<boolean>(`${api}account/screennameexists/${encodeURIComponent(Base64.encode(screenName))}`, {
        noRetry: true,
      }),
      ({data}) => data || data === false,
    ),

  /** Signature, key, public id and folder for one upload. */
  getCloudinarySignature: (upload: {timestamp: number; uploadPreset: string; source: string; publicId: string}) => {
    const {timestamp, uploadPreset, source, publicId} = upload;
    const query = [
      `timestamp=${timestamp}`,
      `uploadPreset=${encodeURIComponent(uploadPreset)}`,
      `source=${encodeURIComponent(source)}`,
      `publicId=${encodeURIComponent(publicId)}`,
    ];
    return authClient.get<[signature: string, apiKey: string, publicId: string, folder: string]>(
      `${api}account/getcloudinarysignature?${query.join('&')}`,
    );
  },

  /** Goes to the image service, without the user's token. Its errors are {error: {message}}. */
  uploadToCloud: (body: {
    /** The image as a Base64 data URL. */
    file: string;
    upload_preset: string;
    folder: string;
    source: string;
    signature: string;
    timestamp: number;
    public_id: string;
    api_key: string;
  }) =>
    authClient.post<{url: string; folder: string}>(
      `${settings.IMAGE_UPLOAD_URL}/v1_1/${settings.CLOUD_NAME}/image/upload`,
      body,
    ),

  checkModerationCelebrity: ({url, celebCheckRequired}: {url: string; celebCheckRequired: boolean}) =>
    authClient.post<{IsCelebrity: boolean; Confidence: number; Label: string}>(
      `${api}account/moderationcelebritycheck/${celebCheckRequired}`,
      JSON.stringify(url),
    ),

  /** Returns the path of the stored image. */
  uploadProfilePicture: (image: PictureRecord) =>
    requireBody(authClient.post<string>(`${api}account/uploadprofilepicture`, image)),

  saveProfileInfo: (changes: ProfileChanges) =>
    failUnless(
      requireAccepted(authClient.put<Enveloped<boolean>>(`${api}accounts/Update`, changes, {noRetry: true})),
      ({data}) => data?.Data !== false,
    ),

  deleteImageFile: ({URL}: {URL: string}) => authClient.post(`${api}profile/deleteImageFileCloudinary`, {URL}),
};
