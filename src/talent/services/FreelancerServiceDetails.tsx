import {useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import type {
  FreelancerProfileDetails,
  FreelancerServiceDescription,
  FreelancerServiceItem,
} from '@/api/records/freelancers';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType, windowWidth} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FeedbackList} from '../performance/FeedbackList';
import {PortfolioRow} from '../portfolios/PortfolioRow';
import {DetailsOverlay, OverlayLoader} from '../profile/DetailsOverlay';
import {useFreelancerProfile, type FreelancerProfile} from '../profile/profileContext';
import {Section} from '../profile/Section';
import {FreelancerSkills} from '../shared/FreelancerSkills';
import {inPairs, splitSkills} from '../shared/lists';
import {ServiceRate} from '../shared/ServiceRate';
import {useSectionTabs, type SectionKey} from './useSectionTabs';

interface Props {
  selectedFreelancer: FreelancerProfile;
  selectedService: FreelancerServiceItem;
  freelancerDetails?: FreelancerProfileDetails;
}

export function FreelancerServiceDetails({selectedFreelancer, selectedService, freelancerDetails}: Props) {
  const {showServiceDetails, getGetAQuoteRehireButtons} = useFreelancerProfile();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const {RuvoId} = selectedFreelancer;
  const {ServiceId, ServiceName} = selectedService;
  const request = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerServiceDetails(RuvoId, ServiceId, cancelToken)),
    {deps: [RuvoId, ServiceId]},
  );

  return (
    <DetailsOverlay
      name="SR"
      freelancer={selectedFreelancer}
      subtitle={`Service: ${ServiceName ?? ''}`}
      onBack={showServiceDetails}
      showsHeart
      showsWhatsApp={freelancerDetails?.IsWhatsAppConnectAllowed}
    >
      <WhenLoaded request={request} skeleton={<OverlayLoader name="SR" />}>
        {(description) => <ServiceBody service={selectedService} description={description} />}
      </WhenLoaded>
      {getGetAQuoteRehireButtons(freelancerDetails, sheet, snackBar)}
    </DetailsOverlay>
  );
}

interface BodyProps {
  service: FreelancerServiceItem;
  description: FreelancerServiceDescription;
}

function ServiceBody({service, description}: BodyProps) {
  const {freelancerFeedbacks, showPortfolioDetails} = useFreelancerProfile();
  const {LstFeedbacks, TotalFeedbackCount} = freelancerFeedbacks;
  // Decided once, so that late feedback does not add a tab while the user is reading.
  const [hasReviews] = useState(LstFeedbacks.length > 0);
  const works = description.LstPortfolios ?? [];

  const reviewsTitle = TotalFeedbackCount > 0 ? `Reviews (${TotalFeedbackCount})` : 'Reviews';
  const routes = [
    !!description.ServiceDescription && tab('desc', 'Description', 'SRDesc'),
    works.length > 0 && tab('work', 'Related Work', 'SRWork'),
    hasReviews && tab('reviews', reviewsTitle, 'SRReviews'),
  ].filter((route) => !!route);
  const keys = routes.map(({key}) => key);
  const {scrollProps, topProps, sectionProps, selectedIndex, select} = useSectionTabs(keys);

  return (
    <ScrollView
      {...scrollProps}
      stickyHeaderIndices={[1]}
      showsVerticalScrollIndicator={false}
      style={CommonStyles.flex}
      testID={TestIDType.List + 'SR'}
    >
      <View {...topProps} style={styles.summary}>
        <ServiceRate service={service} name="SR" />
        <View style={styles.categories}>
          <CategoryChip title={description.ServiceCategory} name="SRCat" />
          <CategoryChip title={description.ServiceSubCategory} name="SRSubCat" />
        </View>
        <FreelancerSkills
          Skills={splitSkills(description.LstSkills)}
          freelancerScreenName={description.ServiceName ?? ''}
        />
      </View>
      <View>
        {routes.length > 0 && (
          <RuvoTabView routes={routes} activeTabIndex={selectedIndex} onTabPressed={select} marginBottom={0} />
        )}
      </View>
      <View style={styles.sections}>
        {keys.includes('desc') && (
          <View {...sectionProps('desc')} testID={TestIDType.View + 'SRDesc'}>
            <View style={styles.description}>
              <RenderHtmlComponent
                contentWidth={windowWidth - 32}
                source={{html: description.ServiceDescriptionHtml ?? ''}}
              />
            </View>
          </View>
        )}
        {keys.includes('work') && (
          <View {...sectionProps('work')} testID={TestIDType.View + 'SRRelatedWorks'}>
            <Section title="Related Work" style={styles.section}>
              <View>
                {inPairs(works).map((pair, row) => (
                  <PortfolioRow key={row} pair={pair} onPress={showPortfolioDetails} />
                ))}
              </View>
            </Section>
          </View>
        )}
        {keys.includes('reviews') && (
          <View {...sectionProps('reviews')} testID={TestIDType.View + 'SRReviews'}>
            <Section title="Reviews" style={styles.section}>
              <FeedbackList loadMoreName="SRLoadMore" />
            </Section>
          </View>
        )}
      </View>
    </ScrollView>
  );
}

const tab = (key: SectionKey, title: string, name: string) => ({key, title, testID: TestIDType.Tab + name});

const CategoryChip = ({title, name}: {title?: string | null; name: string}) =>
  !!title && (
    <View style={styles.category}>
      <Text style={TextStyle.MEDIUM_SMALL} testID={TestIDType.Text + name}>
        {title}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  summary: {padding: 16},
  categories: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12, marginBottom: 3},
  category: {paddingHorizontal: 10, paddingVertical: 6, borderRadius: 4, backgroundColor: RuvoColor.LIGHT_BLUE},
  sections: {paddingHorizontal: 16, paddingBottom: 16},
  description: {paddingTop: 8},
  // After a jump to the section, the pinned tabs cover its first 20 points.
  section: {paddingTop: 32},
});
