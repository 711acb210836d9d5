import {useState} from 'react';
import {showConfirmationModal, withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AccountService} from '@/api/AccountService';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer, type CancelToken} from '@/api/http/clients';
import {sentCount} from '@/api/http/sentCount';
import {prepareDeviceRow, type DeviceRow} from './deviceRow';

const PAGE_SIZE = 20;
const ACTIVE = 0;

export const filters = [
  {label: 'All', value: 4},
  {label: 'Active', value: ACTIVE},
  {label: 'Failed', value: 1},
  {label: 'Remembered', value: 2},
  {label: 'TFA', value: 3},
];

async function fetchDeviceLogs(filter: number, page: number, cancelToken: CancelToken) {
  const answer = await AccountService.getDeviceLogs(filter, page, PAGE_SIZE, cancelToken);
  if (hasFailed(answer)) return answer;
  if (!answer.data) return unexpectedAnswer();
  const logins = answer.data.Data ?? [];
  return {items: mapRows(logins, prepareDeviceRow), hasMore: sentCount(logins) === PAGE_SIZE};
}

export function useDeviceLogs() {
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const [filter, setFilter] = useState(ACTIVE);
  /** The ticked rows, in the order in which they were ticked. */
  const [ticked, setTicked] = useState<DeviceRow[]>([]);
  const list = usePagedList((page, cancelToken) => fetchDeviceLogs(filter, page, cancelToken), {
    keyOf: (row) => row.DeviceLoginID,
    deps: [filter],
  });

  function removeRows(rows: DeviceRow[]) {
    // Under the other filters the server keeps the rows, so its pages do not move.
    if (filter !== ACTIVE) list.changeItems((items) => items.filter((item) => !rows.includes(item)));
    // `removeItem` reads the last page again, which catches up with no more than a page of rows that moved up.
    else if (rows.length > PAGE_SIZE) list.restart();
    else rows.forEach(list.removeItem);
  }

  async function logOut(rows: DeviceRow[]) {
    const ids = rows.map((row) => row.DeviceLoginID).join(',');
    const answer = await withProgress(modal, AccountService.logoutDevices(ids));
    if (hasFailed(answer)) return showError(answer);
    setTicked([]);
    removeRows(rows);
    snackBar.show({message: 'Logged out successfully'});
  }

  const askToLogOut = (rows: DeviceRow[], name: string, source: string) =>
    showConfirmationModal(
      modal,
      `Logout of ${name} ?`,
      `This will remove access to your Ruvo account from ${source}`,
      () => logOut(rows),
    );

  return {
    listProps: list.listProps,
    filter,
    chooseFilter(next: number) {
      if (next !== filter) setTicked([]);
      setFilter(next);
    },
    ticked,
    toggle: (row: DeviceRow) =>
      setTicked((now) => (now.includes(row) ? now.filter((other) => other !== row) : [...now, row])),
    logOutOne: (row: DeviceRow) => askToLogOut([row], row.deviceString, 'this device'),
    logOutTicked: () => askToLogOut(ticked, 'selected device', 'these devices'),
  };
}
