import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {EmpWorkRoomItem} from '@/api/records/workRooms';
import {openWorkRoom, type WorkRoomPage} from '../shared/openWorkRoom';
import {Member, Shortcuts, WorkRoomCard} from '../shared/WorkRoomCard';

export const ViewWorkRoom = memo(function ViewWorkRoom({room, index}: {room: EmpWorkRoomItem; index: number}) {
  const open = (page: WorkRoomPage) => openWorkRoom(room.ProjectId, room.ProjectTitle, page);
  return (
    <WorkRoomCard index={index} onPress={() => open('')}>
      <Text style={TextStyle.BOLD_LARGE}>{room.ProjectTitle}</Text>
      <Text style={styles.balance}>Vaultra Balance: {room.FormattedVaultraBalance}</Text>
      <View style={styles.bottom}>
        <View style={styles.members}>
          {room.Freealancers?.slice(0, 3).map(({ThumbnailSmallUrl, ActivityCount}, i) => (
            <Member key={i} picture={ThumbnailSmallUrl} hasNews={ActivityCount > 0} />
          ))}
        </View>
        <Shortcuts newTasks={room.WorkRoomTaskAlertsCount} newFiles={room.WorkRoomFileAlertsCount} onOpen={open} />
      </View>
    </WorkRoomCard>
  );
});

const styles = StyleSheet.create({
  balance: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  bottom: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 8},
  members: {flexDirection: 'row', gap: 8},
});
