import type {notifications as Native} from '../notifications';

export const notifications: typeof Native = {
  prepare: jest.fn(async () => {}),
  show: jest.fn(async () => {}),
  cancelAll: jest.fn(async () => {}),
  listen: jest.fn(),
  takeLaunchTap: jest.fn(),
  openSettings: jest.fn(async () => {}),
};
