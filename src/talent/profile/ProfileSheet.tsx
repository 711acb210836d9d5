/*
 * Renders one freelancer's profile as up to three stacked layers that share one state object from
 * the hook. That object goes into the context for everything below it, while the selected service
 * and portfolio piece decide whether the upper layers are mounted. A covered layer stays mounted
 * and so keeps its state; it is just hidden from assistive technology.
 */
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {OverlayProvider} from '@/foundation/overlays/OverlayProvider';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {FreelancerPortfolioDetails} from '../portfolios/FreelancerPortfolioDetails';
import {FreelancerServiceDetails} from '../services/FreelancerServiceDetails';
import {FreelancerProfileComponent} from './FreelancerProfileComponent';
import {FreelancerProfileContext, type ProfileProps} from './profileContext';
import {useProfileSheet} from './useProfileSheet';

/** The profile, a service's details over it, and a portfolio piece's details over both. */
export function ProfileSheet(props: ProfileProps) {
  // Both selections can be set at once. The portfolio's back button clears the portfolio alone, so
  // a service beneath it shows again. The service layer is keyed by its id, so choosing another
  // service starts it with fresh state.
  const {profile, selectedService, selectedPortfolio} = useProfileSheet(props);
  const {Freelancer, freelancerDetails} = profile;
  // Used as padding, the inset lifts the profile, which is in the normal flow. Absolutely
  // positioned layers are placed against the sheet's edges and do not move with it.
  const {bottom} = useSafeAreaInsets();

  return (
    // The context is outside the overlays, so that the sheets opened from the profile can read it too.
    <FreelancerProfileContext value={profile}>
      <OverlayProvider>
        <View style={[styles.sheet, {paddingBottom: bottom}]}>
          <View aria-hidden={!!(selectedService ?? selectedPortfolio)} style={CommonStyles.flex}>
            <FreelancerProfileComponent />
          </View>
          {selectedService && (
            <View aria-hidden={!!selectedPortfolio} style={StyleSheet.absoluteFill}>
              <FreelancerServiceDetails
                key={selectedService.ServiceId}
                selectedFreelancer={Freelancer}
                selectedService={selectedService}
                freelancerDetails={freelancerDetails}
              />
            </View>
          )}
          {selectedPortfolio && (
            <FreelancerPortfolioDetails
              selectedFreelancerProfile={Freelancer}
              selectedPortfolio={selectedPortfolio}
              freelancerDetails={freelancerDetails}
              getGetAQuoteRehireButtons={profile.getGetAQuoteRehireButtons}
              onBack={() => profile.showPortfolioDetails()}
            />
          )}
        </View>
      </OverlayProvider>
    </FreelancerProfileContext>
  );
}

const styles = StyleSheet.create({
  sheet: {flex: 1, backgroundColor: RuvoColor.WHITE},
});
