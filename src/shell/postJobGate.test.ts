import {registerEvent} from '@/foundation/platform/appEvents';
import * as navigation from '@/foundation/platform/navigation';
import {fakeServer, ok, refused} from '@/testing/fakeServer';
import {onPressPostAJob} from './postJobGate';

const navigate = jest.spyOn(navigation, 'navigate').mockImplementation(() => {});

test.each([
  {answer: ok(true), opened: 'PostJob'},
  {answer: ok(false), opened: 'UnqualifiedEmployer'},
])('two quick presses send one request and open $opened once', async ({answer, opened}) => {
  navigate.mockClear();
  const {requests} = fakeServer({'GET employer/isqualifiedemployer': answer});
  await Promise.all([onPressPostAJob(), onPressPostAJob()]);
  expect(requests).toHaveLength(1);
  expect(navigate.mock.calls).toEqual([[opened]]);
});

test('a check that fails shows why, and sends nobody to verification', async () => {
  navigate.mockClear();
  const showSnackBar = jest.fn();
  registerEvent('ShowSnackBar', 'App', showSnackBar);
  fakeServer({'GET employer/isqualifiedemployer': refused('Not now')});
  await onPressPostAJob();
  expect(showSnackBar).toHaveBeenCalledWith('Not now');
  expect(navigate).not.toHaveBeenCalled();
});
