/*
 * Lets the user pick the job to bill, either from a paged list that can be sorted and filtered by
 * employer, or through a billing code in a bottom sheet. Both ways end in `choose`, which stores
 * the job in the shared wizard state and opens the next step. Sort order and employer are local
 * state that is passed to `useAwardedJobs`, so a change of either loads the list anew.
 */
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {useRequest} from '@/api/hooks/useRequest';
import type {AwardedProject, PastEmployer} from '@/api/records/createInvoice';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {radioList} from '@/widgets/filters/tickList';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import {billingCodeSheet} from '../billingCode/billingCodeSheet';
import {EnterBillingCode} from '../billingCode/EnterBillingCode';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {stepStyles} from '../frame/stepStyles';
import {miscellaneousStart} from '../invoiceDraft';
import {AwardedJob, AwardedJobSkeletonLoader} from './rows';
import {useAwardedJobs} from './useAwardedJobs';

/** The position is the server's sort code. */
const sortOrders = ['Date Hired (New)', 'Date Hired (Old)', 'Job Title (A - Z)', 'Job Title (Z - A)'].map((Key) => ({
  Key,
}));

/**
 * Holds the employer that narrows the list; undefined means all of them. Until employers have
 * arrived, or if none do, `isAvailable` is false and the header has no filter button.
 */
function useEmployerFilter() {
  const openFilter = useFilterSheet();
  const {data: employers = []} = useRequest(CreateInvoiceService.getEmployerList, {silent: true});
  const [employerID, setEmployerID] = useState<number>();

  function open() {
    const rows = employers.map(({ScreenName, EmployerID}) => ({text: ScreenName ?? '', value: EmployerID}));
    // "Any Employer" has the value undefined, the same as the state without a filter, so applying
    // that row and clearing the sheet come to the same result.
    const {option, readChosen} = radioList([{text: 'Any Employer', value: undefined}, ...rows], employerID);
    openFilter({
      title: 'Posted By',
      height: 550,
      options: [option],
      // The choice is read only on Apply; until then the list keeps its present employer.
      onApply: () => setEmployerID(readChosen()),
      onClear: () => setEmployerID(undefined),
    });
  }

  return {employerID, isAvailable: employers.length > 0, open};
}

/** The first step of an invoice that was begun in the invoice list: which job is it for? */
export function AwardedJobs() {
  const {setSelectedJob, reset} = useCreateInvoice();
  const sheet = useBottomSheet();
  const filter = useEmployerFilter();
  const [sort, setSort] = useState(0);
  // Kept here and handed to the sheet with its setter, so that a list stored during one opening is
  // passed in at the next.
  const [pastEmployers, setPastEmployers] = useState<PastEmployer[]>();
  const {items, listProps} = useAwardedJobs(sort, filter.employerID);
  // False only when loading has ended without rows. The sort button then goes, and so does the
  // list header unless there was an error, because the empty view has its own billing code link.
  const hasList = listProps.isLoading || items.length > 0;

  // The job has to be stored separately, since the start values given to `reset` don't contain
  // one.
  function choose(job: AwardedProject) {
    setSelectedJob(job);
    // With an agreement the draft isn't reset yet: the next step does that once the user has
    // chosen a milestone, a task or other work.
    if (job.AgreementType) return navigate('SelectInvoiceToCreate');
    // Without an agreement there is nothing to choose between, so the draft starts with one empty
    // line and a fee of 0, and the choice step is skipped.
    reset(miscellaneousStart());
    navigate('CreateTaskOrMiscellaneousInvoice');
  }

  function enterBillingCode() {
    const content = (
      <EnterBillingCode
        pastEmployerList={pastEmployers}
        setPastEmployerList={setPastEmployers}
        onJobSelected={choose}
      />
    );
    // `choose` goes both to the content and to the sheet's own settings, so a job found either way
    // continues like one tapped in the list.
    sheet.open(billingCodeSheet(625, content, choose));
  }

  // One element for two places, the list header and the empty view.
  const billingCodeLink = (
    <Pressable role="button" onPress={enterBillingCode} style={styles.link} testID={TestIDType.Action + 'BillingCode'}>
      <Text style={[TextStyle.MEDIUM_MEDIUM, stepStyles.link]}>Enter Billing Code</Text>
      <RuvoIcon name="chevron-right" size={16} color={RuvoColor.PRIMARY} />
    </Pressable>
  );

  return (
    <View style={styles.screen}>
      <BackButtonHeader
        title="Create Invoice"
        subTitle={() => <Text style={styles.subTitle}>Select the job you want to be paid for</Text>}
        increaseMiddleSpace
        rightOptions={[
          filter.isAvailable && {
            icon: 'filter',
            badgeCount: filter.employerID ? 1 : 0,
            onPress: filter.open,
            testID: TestIDType.Action + 'PostedBy',
          },
        ]}
      />
      <RuvoFlatList
        {...listProps}
        renderItem={({item}) => <AwardedJob item={item} onPress={() => choose(item)} />}
        skeleton={<AwardedJobSkeletonLoader />}
        skeletonCount={10}
        paddingBottom={90}
        ListHeaderComponent={
          hasList || listProps.error ? (
            <View style={styles.newJob}>
              <Text style={styles.newJobText}>Create Invoice for a new job</Text>
              {billingCodeLink}
            </View>
          ) : null
        }
        ListEmptyComponent={
          <EmptyView icon="find-jobs" title="You aren't currently hired to work on any jobs.">
            <Text style={styles.advice}>
              Still want to create an invoice? If you have a billing code from an employer, you can invoice them for a
              new job or one that has not been offered to you.
            </Text>
            {billingCodeLink}
          </EmptyView>
        }
      />
      {hasList && (
        <SortFloatingButton
          sortArray={sortOrders}
          selectedIndex={sort}
          onSelect={setSort}
          bottomSheetHeight={330}
          disabled={listProps.isLoading}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  // The header's usual size would cut it off on a narrow phone.
  subTitle: {...TextStyle.REGULAR_SMALL, textAlign: 'center'},
  newJob: {...stepStyles.spread, paddingHorizontal: 16, paddingVertical: 4, backgroundColor: RuvoColor.BLUE_BACKGROUND},
  newJobText: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1},
  link: {flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: 44},
  advice: {...stepStyles.note, textAlign: 'center'},
});
