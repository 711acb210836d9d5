import {Pressable} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {useFreelancerProfile} from '../profile/profileContext';

/** The heart of the open profile. */
export function FavoriteIcon({ScreenName}: {ScreenName: string}) {
  const {freelancerDetails, toggleFavorite} = useFreelancerProfile();
  const isFavorite = freelancerDetails?.IsFavorite;
  return (
    <Pressable
      role="button"
      aria-label={isFavorite ? `Remove ${ScreenName} from favorites` : `Add ${ScreenName} to favorites`}
      disabled={!freelancerDetails}
      onPress={toggleFavorite}
      style={CommonStyles.touchTarget}
      testID={TestIDType.Action + 'RuvoFavorite'}
    >
      <RuvoIcon
        name={isFavorite ? 'heart-filled' : 'heart-empty'}
        size={20}
        color={isFavorite ? RuvoColor.PRIMARY : RuvoColor.GREY400}
      />
    </Pressable>
  );
}
