import type {push as Native} from '../push';

const off = () => {};

/** A device whose user has not answered the notification permission prompt yet. */
export const push: typeof Native = {
  askPermission: jest.fn(() => new Promise(() => {})),
  getToken: jest.fn(async () => 'phone-1'),
  dropToken: jest.fn(async () => {}),
  onNewToken: jest.fn(() => off),
  onMessage: jest.fn(() => off),
  onBackgroundMessage: jest.fn(),
  onTap: jest.fn(() => off),
  takeLaunchTap: jest.fn(async () => null),
};
