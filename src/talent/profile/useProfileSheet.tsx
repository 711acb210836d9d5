import {useCallback, useState} from 'react';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import type {FreelancerProfileDetails, FreelancerServiceItem, PortfolioSummary} from '@/api/records/freelancers';
import {ConversationType} from '@/api/records/messages';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {navigate} from '@/foundation/platform/navigation';
import {useFavorite} from '../favorites/useFavorite';
import {openGetAQuote} from '../invitations/openGetAQuote';
import {useFeedbacks} from '../performance/useFeedbacks';
import {ProfileButtons} from './ProfileButtons';
import type {FreelancerProfile, Profile, ProfileProps} from './profileContext';

const fillCard = (card: FreelancerProfile, details?: FreelancerProfileDetails): FreelancerProfile => ({
  ...card,
  Location: card.Location || details?.FreelancerLocation,
  MembershipType: card.MembershipType || details?.MembershipType,
  Revenue12: card.Revenue12 || details?.YearlyEarning,
  AvgFeedback12: card.AvgFeedback12 || details?.YearlyRating,
});

/** The item that an overlay shows. `select` is stable, for memoised cards. */
function useSelection<Item>(specialClick: string) {
  const [selected, setSelected] = useState<Item>();
  const select = useCallback(
    (item?: Item) => {
      setSelected(item);
      if (item) FirebaseAnalytics.logSpecialClick(specialClick);
    },
    [specialClick],
  );
  return [selected, select] as const;
}

export function useProfileSheet({Freelancer: card, FromFavorite = false}: ProfileProps) {
  const outerSheet = useBottomSheet();
  const {RuvoId} = card;
  const {data: freelancerDetails, changeData: setFreelancersDetails} = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerDetails(RuvoId, cancelToken)),
    {deps: [RuvoId]},
  );
  const feedbacks = useFeedbacks(RuvoId);
  const setFavorite = useFavorite(card, (IsFavorite) => setFreelancersDetails((now) => ({...now, IsFavorite})));
  const [totalServices, setTotalServices] = useState(0);
  const [selectedService, showServiceDetails] = useSelection<FreelancerServiceItem>('ServiceTitle');
  const [selectedPortfolio, showPortfolioDetails] = useSelection<PortfolioSummary>('PortfolioImage');

  const close = () => outerSheet.close();

  const showGetAQuoteAction: Profile['showGetAQuoteAction'] = (isRehire, sheet, snackBar) =>
    openGetAQuote(sheet, snackBar, {
      RuvoId,
      freelancerScreenName: card.ScreenName,
      isRehire,
      fromFavorite: FromFavorite,
    });

  function sendMessage({LastHiredJobId, LastHiredJobName, FreelancerScreenName}: FreelancerProfileDetails) {
    close();
    navigate('MessageThread', {
      JobId: LastHiredJobId,
      SenderId: RuvoId,
      SenderName: FreelancerScreenName ?? card.ScreenName,
      SenderImageUrl: card.Thumbnail ?? undefined,
      JobTitle: LastHiredJobName ?? '',
      conversionType: ConversationType.Job,
      activeTabIndex: 0,
    });
  }

  const profile: Profile = {
    Freelancer: fillCard(card, freelancerDetails),
    freelancerDetails,
    setFreelancersDetails,
    toggleFavorite: () => setFavorite(!freelancerDetails?.IsFavorite),
    totalServices,
    setTotalServices,
    ...feedbacks,
    showServiceDetails,
    showPortfolioDetails,
    showGetAQuoteAction,
    getGetAQuoteRehireButtons: (details, sheet, snackBar) => (
      <ProfileButtons
        details={details}
        onGetAQuote={() => showGetAQuoteAction(false, sheet, snackBar)}
        onRehire={() => showGetAQuoteAction(true, sheet, snackBar)}
        onSendMessage={sendMessage}
      />
    ),
    close,
  };
  return {profile, selectedService, selectedPortfolio};
}
