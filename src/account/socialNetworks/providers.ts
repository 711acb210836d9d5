import type {BottomSheet} from '@/foundation/overlays/host';
import type {useSnackBar} from '@/foundation/overlays/SnackBar';
import {DefaultImages} from '@/foundation/theme/constants';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import type {LinkedProfile, SocialNetworkName} from '@/api/records/account';
import {SocialLoginUtils} from '@/signin/social/SocialLoginUtils';

export interface Provider {
  type: LinkedProfile['ProviderType'];
  /** The name used in requests, and in the question before unlinking. */
  name: SocialNetworkName;
  /** The name shown in the provider's row. */
  label: string;
  icon: IconName;
  logo: string;
  /** Runs the provider's own sign-in. Resolves with its token; rejects when it failed or was cancelled. */
  signIn: (overlays: {sheet: BottomSheet; snackBar: ReturnType<typeof useSnackBar>}) => Promise<string>;
}

export const providers: Provider[] = [
  {
    type: 1,
    name: 'Facebook',
    label: 'Facebook',
    icon: 'facebook-filled',
    logo: DefaultImages.facebookLogo,
    signIn: ({snackBar}) => SocialLoginUtils.loginWithFacebook(snackBar),
  },
  {
    type: 8,
    name: 'LinkedIn',
    label: 'Linkedin',
    icon: 'linkedin-filled',
    logo: DefaultImages.linkedInLogo,
    signIn: async ({sheet}) => (await SocialLoginUtils.loginWithLinkedIn(sheet)).token,
  },
  {
    type: 3,
    name: 'GooglePlus',
    label: 'Google',
    icon: 'google',
    logo: DefaultImages.googleLogo,
    signIn: async () => (await SocialLoginUtils.loginWithGoogle()).token,
  },
  {
    type: 18,
    name: 'Apple',
    label: 'Apple',
    icon: 'apple',
    logo: DefaultImages.appleLogo,
    signIn: async ({snackBar}) => (await SocialLoginUtils.loginWithApple(snackBar)).token,
  },
];

export const isGoogle = ({name}: Provider) => name === 'GooglePlus';

/** How the row names the linked account. */
export const describeProfile = (provider: Provider, {Email, FirstName, LastName}: LinkedProfile) =>
  isGoogle(provider) ? (Email ?? '') : [FirstName, LastName].filter(Boolean).join(' ');
