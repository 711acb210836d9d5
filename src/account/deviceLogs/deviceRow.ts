import {getFormattedDate} from '@/foundation/helpers/dates';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {LoginStatus, type DeviceLogin} from '@/api/records/account';

export const loginStatuses = {
  successful: {statusText: 'Successful', statusIcon: 'check-circle-filled', statusColor: RuvoColor.TILE_GREEN},
  attempted: {statusText: 'Attempted', statusIcon: 'alert-circle-filled', statusColor: RuvoColor.PALE_YELLOW},
  failed: {statusText: 'Failed', statusIcon: 'cross-circle-filled', statusColor: RuvoColor.MILD_RED},
} as const;

function getStatus(status: number) {
  if (status === LoginStatus.Successful) return loginStatuses.successful;
  return status === LoginStatus.Attempted ? loginStatuses.attempted : loginStatuses.failed;
}

/** Empty for a sign-in through a browser. */
function getLoginDevice(device: string) {
  if (device.includes('Android')) return 'Android';
  return device.includes('IOS') ? 'iOS' : '';
}

/** Chrome's name for itself mentions Safari too. */
function getBrowserIcon(browser: string) {
  if (browser.includes('Chrome')) return DefaultImages.chromeLogo;
  return browser.includes('Safari') ? DefaultImages.safariLogo : undefined;
}

/** Adds what the table shows to a log-in record. */
export function prepareDeviceRow(login: DeviceLogin) {
  const {Device, OS, Browser} = login;
  const loginDevice = getLoginDevice(Device ?? '');
  return {
    ...login,
    ...getStatus(login.Status),
    loginDevice,
    deviceString: loginDevice + (OS || (Device === 'Mobile' ? Device : '')),
    loginDetails: loginDevice === 'iOS' ? 'iPhone' : loginDevice || (Browser ?? ''),
    showCheckbox: !!login.CanLoggedOut && !login.IsCurrentDevice,
    browserIcon: getBrowserIcon(Browser ?? ''),
    loggedInTime: getFormattedDate(Number(login.LoginTimestamp), 'MMM DD, YYYY h:mm A'),
  };
}
export type DeviceRow = ReturnType<typeof prepareDeviceRow>;
