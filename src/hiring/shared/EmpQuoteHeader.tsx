import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {JobType, type JobInfo} from './jobInfo';

interface Props {
  jobInfo: JobInfo;
  searchDisabled?: boolean;
  /** Called without an argument when the search is closed. */
  onSearch?: (text?: string) => void;
  bottomBorder?: boolean;
  /** Shows the "More" button instead of the search. */
  showRightIcon?: boolean;
  onPressRightIcon?: () => void;
}

/** The header of the quote list and of quote details. */
export const EmpQuoteHeader = memo(function EmpQuoteHeader({
  jobInfo,
  searchDisabled,
  onSearch,
  bottomBorder,
  showRightIcon,
  onPressRightIcon,
}: Props) {
  return (
    <BackButtonHeader
      title="Quotes"
      subTitle={() => <JobLine {...jobInfo} />}
      bottomBorder={bottomBorder}
      searchEnabled={!showRightIcon}
      searchDisabled={searchDisabled}
      searchPlaceholder="Search Quotes"
      onSubmitEditingSearch={onSearch}
      onCloseSearch={() => onSearch?.()}
      eventTag="EmpQuoteList"
      increaseMiddleSpace
      rightOptions={[
        showRightIcon && {icon: 'more', onPress: onPressRightIcon, testID: TestIDType.Action + 'HeaderMore'},
      ]}
    />
  );
});

const JobLine = (jobInfo: JobInfo) => (
  <View style={styles.line}>
    {jobInfo.JobType === JobType.Featured && (
      <View style={styles.featured}>
        <RuvoIcon name="bookmark" size={12} color={RuvoColor.PRIMARY} testID={TestIDType.Icon + 'Bookmark'} />
      </View>
    )}
    {!!jobInfo.Title && (
      <Text numberOfLines={1} style={styles.title} testID={TestIDType.Text + 'HeaderTitle'}>
        {jobInfo.Title}
      </Text>
    )}
    <Text
      role="link"
      numberOfLines={1}
      suppressHighlighting
      onPress={() => navigate('ViewJobDetails', {ProjectID: jobInfo.ProjectID!, jobInfo, editJob: true})}
      style={styles.link}
      testID={TestIDType.Action + 'ViewJobDetails'}
    >
      View Job Details
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%', marginTop: 2},
  featured: {padding: 3, borderRadius: 4, backgroundColor: RuvoColor.LIGHT_BLUE},
  title: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, flexShrink: 1, maxWidth: '65%'},
  link: {...TextStyle.REGULAR_SMALL, color: RuvoColor.PRIMARY, flexShrink: 0, paddingVertical: 6},
});
