import {getStoreVersion} from '@/foundation/platform/appStore';
import {Sentry} from '@/foundation/platform/crashReports';
import * as internet from '@/foundation/platform/internet';
import {getItem, removeItem, setItem} from '@/foundation/platform/storage';
import {checkForAppUpdate} from './checkForAppUpdate';

const lookUp = jest.mocked(getStoreVersion);
const open = jest.fn();
const isInternetReachable = jest.spyOn(internet, 'isInternetReachable');
const report = jest.spyOn(Sentry, 'captureEvent');

beforeEach(async () => {
  jest.clearAllMocks();
  isInternetReachable.mockResolvedValue(true);
  await removeItem('AppUpdateShowCount');
});

async function start() {
  open.mockClear();
  checkForAppUpdate({open});
  await jest.advanceTimersByTimeAsync(1000);
  return open.mock.calls.length;
}

test('an optional update is offered at the first start and at every third one after it', async () => {
  lookUp.mockResolvedValue({version: '1.1.0', needsUpdate: true, updateType: 'minor'});
  const offered = [await start(), await start(), await start(), await start()];
  expect(offered).toEqual([1, 0, 0, 1]);
  expect(open).toHaveBeenCalledWith(expect.objectContaining({closeOnPressMask: true, hideCrossButton: false}));
});

test('a new major version is offered at every start and leaves the count alone; the same version never', async () => {
  await setItem('AppUpdateShowCount', '2');
  lookUp.mockResolvedValue({version: '2.0.0', needsUpdate: true, updateType: 'major'});
  expect([await start(), await start()]).toEqual([1, 1]);
  expect(open).toHaveBeenCalledWith(expect.objectContaining({closeOnPressMask: false, hideCrossButton: true}));
  lookUp.mockResolvedValue({version: '1.0.0', needsUpdate: false});
  expect(await start()).toBe(0);
  expect(await getItem('AppUpdateShowCount')).toBe('2');
});

test('the store is queried once the device is online, and at most three times if it has no version', async () => {
  lookUp.mockResolvedValue({version: null, needsUpdate: false});
  isInternetReachable.mockResolvedValueOnce(false).mockResolvedValueOnce(null);
  await start();
  await jest.advanceTimersByTimeAsync(5000);
  expect(lookUp).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(lookUp).toHaveBeenCalledTimes(2);
  expect(report).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(lookUp).toHaveBeenCalledTimes(3);
  expect(report).toHaveBeenCalledTimes(1);
});
