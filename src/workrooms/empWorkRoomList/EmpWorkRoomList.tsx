import type {ScreenProps} from '@/foundation/platform/navigation';
import {WorkRoomListFrame, WorkRoomTab} from '../shared/WorkRoomListFrame';
import {useEmpWorkRoomList} from './useEmpWorkRoomList';
import {ViewWorkRoom} from './ViewWorkRoom';

const emptyTexts = {
  [WorkRoomTab.Active]: 'You do not have any active WorkRooms at the moment',
  [WorkRoomTab.Archive]: 'There is no workroom archived at the moment',
};

/** The employer's work rooms, one for each job with an accepted hire. */
export function EmpWorkRoomList({route}: ScreenProps<'Manage'>) {
  const {listProps, ...controls} = useEmpWorkRoomList(route.params?.jobType);
  return (
    <WorkRoomListFrame
      {...controls}
      list={{...listProps, renderItem: ({item, index}) => <ViewWorkRoom room={item} index={index} />}}
      emptyText={emptyTexts[controls.tabs.active]}
    />
  );
}
