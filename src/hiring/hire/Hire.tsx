import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {useAppEvent, type AppEvents} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {JobsSortOptions} from '@/foundation/tables/codes';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {onPressPostAJob} from '@/shell/postJobGate';
import {HireJobItem} from './HireJobItem';
import {HireJobSkeleton} from './HireJobSkeleton';
import {JobRejectedPopup} from './JobRejectedPopup';
import {JobTab, useHire} from './useHire';

/** The employer's posted jobs. */
export function Hire() {
  const openRejection = useRejectionSheet();
  const {tab, jobs, listProps, ...hire} = useHire((job) =>
    openRejection({
      JobId: job.ProjectID!,
      JobTitle: job.Title ?? '',
      JobType: job.JobType,
      RejectionId: job.JobRejectionID ?? 0,
    }),
  );
  const [showHeader, setShowHeader] = useState(true);
  const canSort = jobs.length > 1;

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <RuvoSearchHeader
        placeholder="Search"
        eventTag="HireSearch"
        onSearch={hire.search}
        showPostJobButton
        bottomBorder={!showHeader}
      />
      <View style={CommonStyles.flex}>
        <RuvoFlatList
          {...listProps}
          onRetry={hire.retry}
          header={
            <RuvoTabView
              activeTabIndex={tab}
              routes={[
                {key: 'active', title: 'Active Jobs', testID: TestIDType.Tab + 'Active'},
                {key: 'archived', title: `Archive (${hire.archiveCount})`, testID: TestIDType.Tab + 'Archive'},
              ]}
              onTabPressed={hire.chooseTab}
            />
          }
          showHeader={showHeader}
          setShowHeader={setShowHeader}
          renderItem={({item, index}) => <HireJobItem item={item} index={index} onJobSelected={hire.openJob} />}
          skeleton={<HireJobSkeleton />}
          ListEmptyComponent={<NoJobs tab={tab} isSearching={!!hire.searchText} />}
          paddingBottom={canSort ? 60 : 0}
        />
        {canSort && (
          <SortFloatingButton sortArray={JobsSortOptions} selectedIndex={hire.sortIndex} onSelect={hire.sort} />
        )}
      </View>
    </View>
  );
}

/** Also opens when the employer taps the notification about the rejection. */
function useRejectionSheet() {
  const sheet = useBottomSheet();
  function open({JobId, JobTitle = '', JobType, RejectionId}: AppEvents['OnEditJobRejected']) {
    sheet.open({
      height: 440,
      content: (
        <JobRejectedPopup
          jobTitle={JobTitle}
          rejectionId={RejectionId}
          close={() => sheet.close()}
          onEditJob={() => sheet.close(true)}
        />
      ),
      onClose: (isEditing) => isEditing && navigate('PostJob', {editJob: true, jobId: JobId, jobType: JobType}),
    });
  }
  useAppEvent('OnEditJobRejected', 'Hire', open);
  return open;
}

function NoJobs({tab, isSearching}: {tab: JobTab; isSearching: boolean}) {
  if (isSearching) {
    return (
      <EmptyView
        icon="search"
        title="No jobs to show for your search criteria."
        titleTestID={TestIDType.Error + 'NoJobsSearch'}
      />
    );
  }
  const isActive = tab === JobTab.Active;
  return (
    <EmptyView
      icon="hire"
      title={isActive ? 'You have not posted any jobs yet' : "You don't have any archived jobs"}
      testID={TestIDType.Error + 'NoJobs'}
      titleTestID={TestIDType.Error + 'NoJobsTitle'}
    >
      {isActive && (
        <View style={styles.actions}>
          <View style={CommonStyles.row}>
            <RuvoButton title="Post a Job" onPress={onPressPostAJob} testID={TestIDType.Action + 'HirePostJob'} />
          </View>
          <Text style={styles.or}>OR</Text>
          <View style={CommonStyles.row}>
            <RuvoOutlineButton
              title="Find Talent"
              onPress={() => navigate('Find Talent')}
              testID={TestIDType.Action + 'HireFind'}
            />
          </View>
        </View>
      )}
    </EmptyView>
  );
}

const styles = StyleSheet.create({
  actions: {gap: 12, width: 220, marginTop: 8},
  or: {...TextStyle.REGULAR_MEDIUM, textAlign: 'center'},
});
