import {FreelancersService} from '@/api/FreelancersService';
import {useOptimisticToggle} from '@/api/hooks/useOptimisticToggle';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {FreelancerProfile} from '../profile/profileContext';

/** Call it once per profile: its overlays have hearts too, and all of them have to wait for the same request. */
export function useFavorite({RuvoId, ScreenName}: FreelancerProfile, apply: (isFavorite: boolean) => void) {
  const snackBar = useSnackBar();
  return useOptimisticToggle({
    apply,
    send(isFavorite) {
      if (!isFavorite) return FreelancersService.removeFavoriteFreelancer([RuvoId]);
      FirebaseAnalytics.logSpecialClick('SavetoFavoritesHeart', 'employer');
      return FreelancersService.addFavoriteFreelancer([RuvoId]);
    },
    onSuccess(isFavorite) {
      const change = isFavorite ? 'added to' : 'removed from';
      snackBar.show({message: `${ScreenName} was successfully ${change} Favorite Freelancers.`});
      fireEvent('RefreshFavoriteFL');
    },
  });
}
