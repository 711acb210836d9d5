import type {Account} from './accounts';
import {day, hour, now} from './clock';
import type {Session} from './sessions';
import type {State} from './state';

/** A log-in, or an attempt at one, as the list of devices shows it. */
export interface Device {
  accountId: number;
  sessionKey: string;
  DeviceLoginID: number;
  Device: string;
  OS: string;
  Browser: string;
  /** 2 signed in, 0 attempted, 1 failed. */
  Status: 0 | 1 | 2;
  IP: string;
  LoginTimestamp: number;
  IsTFADevice: boolean;
  IsRemeberedDeveice: boolean;
}

export function noteLogin(
  state: State,
  account: Account,
  {status, appType, sessionKey = '', isKnown}: {status: 1 | 2; appType?: string; sessionKey?: string; isKnown: boolean},
) {
  const system = appType === 'IOS APP' ? 'IOS' : 'Android';
  state.devices.push({
    accountId: account.id,
    sessionKey,
    DeviceLoginID: (state.nextId += 1),
    Device: `Mobile ${system}`,
    // The apps write the system's name before this.
    OS: system === 'IOS' ? ' 17.5' : ' 14',
    Browser: 'Ruvo app',
    Status: status,
    IP: '127.0.0.1',
    LoginTimestamp: now(state),
    IsTFADevice: account.security.type === 2,
    IsRemeberedDeveice: isKnown,
  });
}

type Earlier = Pick<Device, 'Device' | 'OS' | 'Browser' | 'Status'> & {ago: number};

const usualLogins: Earlier[] = [
  {Device: 'Desktop', OS: 'Windows 11', Browser: 'Chrome 126', Status: 2, ago: 3 * day},
  {Device: 'Mobile Android', OS: ' 14', Browser: 'Ruvo app', Status: 2, ago: 9 * day},
  {Device: 'Desktop', OS: 'macOS', Browser: 'Safari', Status: 1, ago: 20 * day + 5 * hour},
];

const otherDevices = [
  {Device: 'Mobile IOS', OS: ' 17.5', Browser: 'Ruvo app'},
  {Device: 'Desktop', OS: 'Linux', Browser: 'Firefox 128'},
  {Device: 'Mobile', OS: '', Browser: 'Mobile Safari'},
  {Device: 'Desktop', OS: 'Windows 10', Browser: 'Edge'},
];

/** Priya is signed in on 45 devices, which fill three pages; one more log-in was only attempted. */
const manyLogins: Earlier[] = Array.from({length: 44}, (_, i) => ({
  ...otherDevices[i % otherDevices.length],
  Status: i === 0 ? 0 : 2,
  ago: (21 + i) * day + i * hour,
}));

/** Seed log-ins for the list of devices. */
export const makeDevices = (accounts: Account[], today: number): Device[] =>
  accounts
    .filter(({id}) => id % 1000 < 100)
    .flatMap((account) =>
      [...usualLogins, ...(account.userName === 'priya' ? manyLogins : [])].map(({ago, ...device}, index) => ({
        ...device,
        accountId: account.id,
        sessionKey: `earlier-${account.id}-${index}`,
        DeviceLoginID: account.id * 100 + index,
        IP: `198.51.100.${(account.id % 100) * 5 + index}`,
        LoginTimestamp: today - ago,
        IsTFADevice: index % 7 === 6,
        IsRemeberedDeveice: index % 5 === 1,
      })),
    );

/** Active sessions for those log-ins, so that there is something to sign out. */
export const earlierSessions = (devices: Device[]): Session[] =>
  devices
    .filter(({Status}) => Status === 2)
    .map(({sessionKey, accountId}) => ({key: sessionKey, accountId, firstToken: 1, lastToken: 0, hasEnded: false}));
