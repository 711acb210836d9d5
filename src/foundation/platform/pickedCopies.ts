// The camera, the pickers and the cropper copy each file into a folder of the app, and never delete the copy.
import {applicationId} from 'expo-application';
import Blob from 'react-native-blob-util';
import {isIOS} from '../theme/constants';
import type {PickedFile} from './filePart';

const inCache = (path: string) => `${Blob.fs.dirs.CacheDir}/${path}`;
const inIOSTemp = (path: string) => Blob.fs.dirs.DocumentDir.replace(/[^/]+$/, `tmp/${path}`);

/** iOS puts a picked document here, from where the picker copies it once more. */
const systemCopies = () => (isIOS ? [inIOSTemp(`${applicationId}-Inbox`)] : []);

function cropperFolders() {
  const name = 'react-native-image-crop-picker';
  // Android's `PictureDir` is the app's own folder, not the gallery. The resized photo goes there.
  return isIOS ? [inIOSTemp(name)] : [inCache(name), Blob.fs.dirs.PictureDir];
}

/** Never rejects: Android reports a path that does not exist as an error. */
async function remove(paths: string[]) {
  await Promise.all(paths.filter(Boolean).map((path) => Blob.fs.unlink(path).catch(() => {})));
}

/** Call when nothing will read these files again. Whatever their URIs say, only the app's own copies are deleted. */
export async function deletePickedCopies(files: readonly PickedFile[]) {
  const copies = files.flatMap(({uri}) => /^file:.*\/((?:Image|Document)Picker\/[^/]+)$/.exec(uri)?.[1] ?? []);
  await remove([...copies.map((copy) => inCache(decodeURIComponent(copy))), ...systemCopies()]);
}

/** Only for when no form is open: an attachment's copy may still be shown or sent again. */
export async function deleteAllCopies() {
  // `saveTemporaryPdf` leaves its file behind if the app is killed while showing it.
  const folders = ['ImagePicker', 'DocumentPicker', 'TemporaryPdf'].map(inCache);
  await remove([...folders, ...systemCopies(), ...cropperFolders()]);
}
