import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSelector} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {CardWithTabs} from '@/foundation/controls/tabs/CardWithTabs';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {Loader} from '@/foundation/controls/status/Loader';
import {useScrollToEndOnKeyboard} from '@/foundation/overlays/useScrollToEndOnKeyboard';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {useKeyboardHeight} from '@/foundation/platform/useKeyboardHeight';
import {isIOS, TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor} from '@/foundation/theme/theme';
import {useApplicantsSheet} from '@/hiring/applicants/useApplicantsSheet';
import {EmpSummaryTab} from '@/hiring/employerSummary/EmpSummaryTab';
import {DetailsTab} from '@/hiring/shared/DetailsTab';
import {selectUser} from '@/shell/store/slices';
import {PriorityFlag, QuoteSummary} from '../shared/QuoteSummary';
import {MyNotesTab, useNewNote} from './MyNotesTab';
import {QuoteActionBar} from './QuoteActionBar';
import {getQuoteActions, getShownTerms} from './quoteRules';
import {useFLQuoteDetails} from './useFLQuoteDetails';
import {useJobSheet} from './useJobSheet';
import {useMessageEmployer} from './useMessageEmployer';
import {useQuoteActions} from './useQuoteActions';

const getTabs = (notesCount: number) => [
  {key: 'details', title: 'Details ', testID: TestIDType.Tab + 'Details'},
  {key: 'empSummary', title: 'Employer Summary ', testID: TestIDType.Tab + 'EmployerSummary'},
  {key: 'notes', title: `My Notes (${notesCount}) `, testID: TestIDType.Tab + 'Notes'},
];

/** One quote that the freelancer has sent: its terms, the employer, private notes, and the answer to a hire. */
export function FLQuoteDetails({route}: ScreenProps<'FLQuoteDetails'>) {
  const {QuoteId, QuoteStatus} = route.params.quoteInfo;
  // A notification can lead back to this route with another quote, or with the same one after a hire.
  return <SentQuote key={`${QuoteId} ${QuoteStatus}`} route={route} />;
}

function SentQuote({route}: ScreenProps<'FLQuoteDetails'>) {
  const {quote, terms, employer, notes, ...details} = useFLQuoteDetails(route.params);
  const newNote = useNewNote(quote.QuoteId, notes.add);
  const actions = useQuoteActions(quote, route.key, details);
  const message = useMessageEmployer(quote, employer.data);
  const showJob = useJobSheet(quote.ProjectID);
  const showApplicants = useApplicantsSheet();
  const {ScreenName = '', IsAccountLocked} = useSelector(selectUser);
  const keyboardHeight = useKeyboardHeight();
  const [tab, setTab] = useState(0);
  const notesPage = useScrollToEndOnKeyboard();

  const card = (
    <>
      <QuoteSummary
        quote={quote}
        onPressQuoteCount={quote.QuotesCount ? () => showApplicants(quote.ProjectID) : undefined}
        onPressTitle={showJob}
      />
      <PriorityFlag isPriority={quote.IsPriority} onPress={details.togglePriority} />
    </>
  );

  return (
    <View style={[styles.screen, isIOS && {paddingBottom: keyboardHeight}]}>
      <BackButtonHeader
        title="Quote Details"
        rightOptions={[{icon: 'more', onPress: actions.showMenu, testID: TestIDType.Action + 'HeaderMore'}]}
      />
      {quote.NotFromQuoteList && terms.isLoading ? (
        <Loader size="large" style={LoaderStyle} />
      ) : (
        <CardWithTabs
          pageRef={tab === 2 ? notesPage : undefined}
          card={card}
          tabs={getTabs(details.notesCount)}
          tab={tab}
          onTabPressed={setTab}
        >
          {tab === 0 && (
            <WhenLoaded request={terms}>
              {(loaded) => <DetailsTab quoteInfo={getShownTerms(quote, loaded)} freelancer={{ScreenName}} />}
            </WhenLoaded>
          )}
          {tab === 1 && (
            <View style={styles.summary}>
              <WhenLoaded request={employer}>{(loaded) => <EmpSummaryTab empDetails={loaded} />}</WhenLoaded>
            </View>
          )}
          {tab === 2 && (
            <WhenLoaded request={notes}>{(loaded) => <MyNotesTab notes={loaded} form={newNote} />}</WhenLoaded>
          )}
        </CardWithTabs>
      )}
      {terms.data && (
        <QuoteActionBar
          offered={getQuoteActions(quote)}
          sending={actions.sending}
          isAccountLocked={!!IsAccountLocked}
          onMessage={message}
          onAnswerHire={actions.answerHire}
          onEdit={actions.edit}
          onEnterWorkRoom={actions.enterWorkRoom}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  summary: {paddingTop: 24},
});
