import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {CardWithTabs} from '@/foundation/controls/tabs/CardWithTabs';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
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
const basicMemberships = ['Basic', 'Basic+'];

/** One quote that the employer received: who sent it, on what terms, and what to do about it. */
export function QuoteDetails({route: {params}}: ScreenProps<'QuoteDetails'>) {
  const {quoteInfo} = params;
  const {jobInfo, ...quote} = useQuoteDetails(params);
  const [tab, setTab] = useState(0);
  const [isMore, setIsMore] = useState(false);

  const card = (
    <View style={styles.card}>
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
  );

  return (
    <View style={styles.screen}>
      <EmpQuoteHeader jobInfo={jobInfo} showRightIcon onPressRightIcon={quote.showMore} bottomBorder />
      <CardWithTabs card={card} tabs={tabs} tab={tab} onTabPressed={setTab} hasEqualTabs>
        {tab === 0 && (
          <WhenLoaded request={quote.terms}>
            {(terms) => <DetailsTab quoteInfo={terms} freelancer={quoteInfo} />}
          </WhenLoaded>
        )}
        {tab === 1 && <WhenLoaded request={quote.about}>{(about) => <AboutTab aboutContent={about} />}</WhenLoaded>}
        {tab === 2 && (
          <WhenLoaded request={quote.feedback}>{(feedback) => <FeedbackTab feedback={feedback} />}</WhenLoaded>
        )}
      </CardWithTabs>
      <BottomBar>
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
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  card: {paddingBottom: 16},
});
