import type {ScreenProps} from '@/foundation/platform/navigation';
import {FLJobType} from '@/api/records/workRooms';
import {WorkRoomListFrame} from '../shared/WorkRoomListFrame';
import {useFLWorkRoomList} from './useFLWorkRoomList';
import {WorkRoomListItem} from './WorkRoomListItem';

const noneFound = 'You do not have any active\nWorkRooms for your search criteria.';
const emptyTexts = {
  [FLJobType.All]: 'You do not have any active\nWorkRooms at the moment',
  [FLJobType.Completed]: noneFound,
  [FLJobType.WithFunds]: noneFound,
  [FLJobType.Archived]: 'There is no workroom\narchived at the moment',
  [FLJobType.ArchivedWithFunds]: 'There is no workroom\narchived for your search criteria.',
};

/** The jobs that the freelancer was hired for, also those that still wait for an answer. */
export function FLWorkRoomList({route}: ScreenProps<'Jobs'>) {
  const {listProps, jobType, open, showActions, controls} = useFLWorkRoomList(route.params?.jobType);
  return (
    <WorkRoomListFrame
      {...controls}
      list={{
        ...listProps,
        renderItem: ({item, index}) => <WorkRoomListItem job={item} index={index} onOpen={open} onMenu={showActions} />,
      }}
      emptyText={emptyTexts[jobType]}
    />
  );
}
