import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {HireAcceptance, type FLWorkRoomItem} from '@/api/records/workRooms';
import {IconButton} from '../shared/IconButton';
import type {WorkRoomPage} from '../shared/openWorkRoom';
import {Member, Shortcuts, WorkRoomCard} from '../shared/WorkRoomCard';
import {getArbitrationText, getExtraDetails, isCompleted} from './hiredJob';

interface Props {
  job: FLWorkRoomItem;
  index: number;
  onOpen: (job: FLWorkRoomItem, page: WorkRoomPage) => void;
  onMenu: (job: FLWorkRoomItem) => void;
}

export const WorkRoomListItem = memo(
  function WorkRoomListItem({job, index, onOpen, onMenu}: Props) {
    const banner = getExtraDetails(job);
    const arbitration = getArbitrationText(job);
    const requested = job.RequestAmount ?? 0;
    return (
      <WorkRoomCard index={index} onPress={() => onOpen(job, '/status')}>
        <View style={styles.top}>
          <Text style={styles.title}>{job.Title}</Text>
          <IconButton
            icon="more"
            label="Actions"
            name="WorkRoomMenu"
            color={RuvoColor.GREY400}
            onPress={() => onMenu(job)}
            style={styles.menu}
          />
        </View>
        {arbitration ? (
          <Text style={styles.warning}>{arbitration}</Text>
        ) : (
          <Text style={styles.balance}>Vaultra Balance: {currency(job.VaultraBalance ?? 0)}</Text>
        )}
        {requested > 0 && <Text style={styles.requested}>Vaultra Requested: {currency(requested)}</Text>}
        {!!job.IsCompanyDeleted && <Text style={styles.warning}>Employer no longer on Ruvo.</Text>}
        <View style={styles.bottom}>
          <Member
            picture={job.JobThumbnail}
            hasNews={!!job.ProAccepted && job.CompanyAlerts + job.PendingAgreementCount > 0}
          />
          <View style={styles.employer}>
            <Text numberOfLines={1} style={TextStyle.REGULAR_MEDIUM}>
              {job.CompanyScreenName}
            </Text>
            <Text style={styles.jobId}>Job ID: {job.ProjectID}</Text>
          </View>
          {job.ProAccepted === HireAcceptance.Accepted && !isCompleted(job) && (
            <Shortcuts
              newTasks={job.WorkRoomAlertsCount}
              newFiles={job.WorkRoomFileAlertsCount}
              onOpen={(page) => onOpen(job, page)}
            />
          )}
        </View>
        {banner && (
          <View style={[styles.banner, {backgroundColor: banner.bgColor}]} testID={TestIDType.View + 'JobBanner'}>
            {banner.icon && <RuvoIcon name={banner.icon} size={16} color={RuvoColor.WHITE} />}
            <Text style={styles.bannerTitle}>{banner.title}</Text>
          </View>
        )}
      </WorkRoomCard>
    );
  },
  // The callbacks need no comparing: they change only with the tab or filter, which also replaces the rows.
  (before, next) => before.job === next.job && before.index === next.index,
);

const styles = StyleSheet.create({
  top: {flexDirection: 'row', alignItems: 'flex-start'},
  title: {...TextStyle.BOLD_LARGE, flex: 1},
  menu: {marginVertical: -12, marginEnd: -12},
  balance: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  requested: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.DARK_ORANGE},
  warning: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED},
  bottom: {flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8},
  employer: {flex: 1, gap: 2},
  jobId: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  // Reaches over the card's padding to its edges.
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    margin: -16,
    marginTop: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
  },
  bannerTitle: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.WHITE},
});
