import {useRef, useState} from 'react';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isAndroid} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {isGoogle, type Provider} from './providers';

export function useSocialNetworks() {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const profiles = useRequest(AccountService.getSocialProfiles);
  const [busy, setBusy] = useState<Provider[]>([]);
  const [isTaken, setIsTaken] = useState(false);
  /** One provider's sign-in at a time. */
  const isLinking = useRef(false);

  async function withSpinner<Result>(provider: Provider, step: Promise<Result>) {
    setBusy((now) => [...now, provider]);
    const result = await step;
    setBusy((now) => now.filter((other) => other !== provider));
    return result;
  }

  const announce = (provider: Provider, outcome: 'linked' | 'unlinked') =>
    snackBar.show({
      message: `Your ${isGoogle(provider) ? 'Google+' : provider.name} account has been ${outcome} successfully.`,
    });

  async function linkSocialProfile(provider: Provider, token: string) {
    const answer = await AccountService.linkSocialProfile({
      ShortTermAccessToken: token,
      ProviderName: provider.name,
      IsOneTapSignIn: isGoogle(provider) ? isAndroid : undefined,
    });
    if (hasFailed(answer)) return showError(answer);
    if (!answer.data.Data.length) return setIsTaken(true);
    const [{SocialIDProvider, PrimaryEmail, FirstName, LastName}] = answer.data.Data;
    profiles.changeData((now) => [...now, {ProviderType: SocialIDProvider, Email: PrimaryEmail, FirstName, LastName}]);
    announce(provider, 'linked');
  }

  async function link(provider: Provider) {
    setIsTaken(false);
    if (isLinking.current) return;
    isLinking.current = true;
    const unmounted = getUnmountSignal();
    // A failed sign-in has shown its own message.
    const signIn = provider.signIn({sheet, snackBar}).catch(() => undefined);
    // A spinner blocks going back, and with that the closing of LinkedIn's sheet.
    const token = await (provider.name === 'LinkedIn' ? signIn : withSpinner(provider, signIn));
    // By now somebody else may be signed in.
    if (token && !unmounted.aborted) await withSpinner(provider, linkSocialProfile(provider, token));
    isLinking.current = false;
  }

  async function unlink(provider: Provider) {
    sheet.close();
    const answer = await withSpinner(provider, AccountService.deLinkSocialProfile(provider.name));
    if (hasFailed(answer)) return showError(answer);
    profiles.changeData((now) => now.filter(({ProviderType}) => ProviderType !== provider.type));
    announce(provider, 'unlinked');
  }

  function askToUnlink(provider: Provider) {
    const question = `Are you sure you want to unlink '${provider.name}' account?`;
    showConfirmationPopup(sheet, 'Unlink Social Account', question, () => unlink(provider), 'Unlink', 250);
  }

  return {profiles, busy, isTaken, link, askToUnlink};
}
