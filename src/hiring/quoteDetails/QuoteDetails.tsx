import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {WhenLoaded} from '@/foundation/controls/LoadFailed';
import {RuvoButton} from '@/foundation/controls/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {RuvoOutlineIconButton} from '@/foundation/controls/RuvoOutlineIconButton';
import {RuvoTabView} from '@/foundation/controls/RuvoTabView';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {bottomButtonViewStyle, CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {DetailsTab} from '../shared/DetailsTab';
import {EmpQuoteHeader} from '../shared/EmpQuoteHeader';
import {QuoteListItem} from '../shared/QuoteListItem';
import {AboutTab} from './AboutTab';
import {FeedbackTab} from './FeedbackTab';
import {useQuoteDetails} from './useQuoteDetails';

const tabs = [
  {key: 'details', title: 'Details', testID: TestIDType.Tab + 'Details'},
  {key: 'about', title: 'About', testID: TestIDType.Tab + 'About'},
  {key: 'feedback', title: 'Feedback', testID: TestIDType.Tab + 'Feedback'},
];
const TAB_BAR_HEIGHT = 40;
const basicMemberships = ['Basic', 'Basic+'];

/** One quote that the employer received: who sent it, on what terms, and what to do about it. */
export function QuoteDetails({route: {params}}: ScreenProps<'QuoteDetails'>) {
  const {quoteInfo} = params;
  const {jobInfo, ...quote} = useQuoteDetails(params);
  const {bottom} = useSafeAreaInsets();
  const [tab, setTab] = useState(0);
  const [isMore, setIsMore] = useState(false);
  const page = useRef<ScrollView>(null);
  const cardHeight = useRef(0);
  const [pageHeight, setPageHeight] = useState(0);

  function openTab(index: number) {
    setTab(index);
    setTimeout(() => page.current?.scrollTo({y: cardHeight.current}), 200);
  }

  return (
    <View style={styles.screen}>
      <EmpQuoteHeader jobInfo={jobInfo} showRightIcon onPressRightIcon={quote.showMore} bottomBorder />
      <ScrollView
        ref={page}
        style={CommonStyles.flex}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={[1]}
        onLayout={({nativeEvent}) => setPageHeight(nativeEvent.layout.height)}
      >
        <View style={styles.card} onLayout={({nativeEvent}) => (cardHeight.current = nativeEvent.layout.height)}>
          <QuoteListItem
            item={quoteInfo}
            index={0}
            fromQuoteDetails
            isMinProfessionalMemberType={!basicMemberships.includes(quoteInfo.MembershipType)}
            projectID={jobInfo.ProjectID}
            isShortListed={quote.isShortListed}
            isMore={isMore}
            onPressMore={() => setIsMore(!isMore)}
            openFreelancerProfile={quote.openFreelancerProfile}
            openVideoProfile={quote.openVideoProfile}
            shortListQuote={quote.shortListQuote}
          />
        </View>
        <RuvoTabView activeTabIndex={tab} routes={tabs} onTabPressed={openTab} scrollEnabled={false} marginBottom={0} />
        {/* Tall enough to keep the tab bar pinned when the user switches to a short tab. */}
        <View style={{minHeight: pageHeight - TAB_BAR_HEIGHT}}>
          <View style={styles.tabContent}>
            {tab === 0 && (
              <WhenLoaded request={quote.terms}>
                {(terms) => <DetailsTab quoteInfo={terms} freelancer={quoteInfo} />}
              </WhenLoaded>
            )}
            {tab === 1 && <WhenLoaded request={quote.about}>{(about) => <AboutTab aboutContent={about} />}</WhenLoaded>}
            {tab === 2 && (
              <WhenLoaded request={quote.feedback}>{(feedback) => <FeedbackTab feedback={feedback} />}</WhenLoaded>
            )}
          </View>
        </View>
      </ScrollView>
      <View style={[bottomButtonViewStyle, {paddingBottom: 9 + bottom}]}>
        {quote.canCancelHire && (
          <RuvoOutlineButton
            title="Cancel Hire"
            buttonColor={RuvoColor.MILD_RED}
            onPress={quote.cancelHire}
            testID={TestIDType.Action + 'CancelHire'}
          />
        )}
        <RuvoOutlineIconButton
          title="Message"
          icon="message"
          onPress={quote.message}
          testID={TestIDType.Action + 'Message'}
        />
        {quote.canHire && <RuvoButton title="Hire" onPress={quote.hire} testID={TestIDType.Action + 'Hire'} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  card: {paddingBottom: 16},
  // Does not fill the tall tab, whose centre is below the fold: the spinner and the failure view stay in sight.
  tabContent: {minHeight: 120},
});
