import Blob from 'react-native-blob-util';
import * as constants from '../theme/constants';
import {deleteAllCopies, deletePickedCopies} from './pickedCopies';

jest.mock('expo-application', () => ({applicationId: 'com.ruvo'}));

const iPhone = {CacheDir: '/app/Library/Caches', DocumentDir: '/app/Documents', PictureDir: '/app/Pictures'};
const android = {CacheDir: '/app/cache', DocumentDir: '/app/files', PictureDir: '/sdcard/app/files/Pictures'};

async function deletedOn(dirs: typeof iPhone, action: () => Promise<void>) {
  jest.replaceProperty(constants, 'isIOS', dirs === iPhone);
  Object.assign(Blob.fs.dirs, dirs);
  const unlink = jest.mocked(Blob.fs.unlink).mockReset().mockRejectedValue(new Error('Failed to delete'));
  await action();
  return unlink.mock.calls.flat();
}

test.each([
  [android, 'file:///app/cache/ImagePicker/1.jpeg', ['/app/cache/ImagePicker/1.jpeg']],
  [android, 'file:///app/cache/DocumentPicker/1.pdf%20(2)', ['/app/cache/DocumentPicker/1.pdf (2)']],
  [android, 'content://media/external/images/media/7', []],
  [android, 'file:///sdcard/Download/Passport.pdf', []],
  [
    iPhone,
    'file:///private/app/Library/Caches/DocumentPicker/1.pdf',
    ['/app/Library/Caches/DocumentPicker/1.pdf', '/app/tmp/com.ruvo-Inbox'],
  ],
])('only copies of a picked file are deleted (%#)', async (dirs, uri, deleted) => {
  expect(await deletedOn(dirs, () => deletePickedCopies([{uri}]))).toEqual(deleted);
});

test("the cropper's and the system's folders differ by platform, and downloads stay", async () => {
  const inCache = (cache: string) =>
    ['ImagePicker', 'DocumentPicker', 'TemporaryPdf'].map((name) => `${cache}/${name}`);
  expect(await deletedOn(iPhone, deleteAllCopies)).toEqual([
    ...inCache('/app/Library/Caches'),
    '/app/tmp/com.ruvo-Inbox',
    '/app/tmp/react-native-image-crop-picker',
  ]);
  expect(await deletedOn(android, deleteAllCopies)).toEqual([
    ...inCache('/app/cache'),
    '/app/cache/react-native-image-crop-picker',
    '/sdcard/app/files/Pictures',
  ]);
});
