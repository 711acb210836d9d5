import {PermissionsAndroid, Platform} from 'react-native';
import Blob from 'react-native-blob-util';

async function downloadTo(path: string, url: string) {
  const file = await Blob.config({path}).fetch('GET', url);
  const {status} = file.info();
  if (status >= 400) {
    // Delete the file, which contains the server's error page.
    file.flush();
    throw new Error(`The file could not be downloaded (${status})`);
  }
  return file;
}

/** Downloads a PDF into the app's own cache, where no other app sees it. The caller has to `remove` it. */
export async function saveTemporaryPdf(url: string) {
  const file = await downloadTo(`${Blob.fs.dirs.CacheDir}/TemporaryPdf/${Date.now()}.pdf`, url);
  return {path: file.path(), remove: () => void file.flush()};
}

/** Downloads a file to a place that the user can find, and returns its path. */
export async function saveFile(url: string, name: string, mime: string) {
  if (Platform.OS === 'ios') return (await downloadTo(`${Blob.fs.dirs.DocumentDir}/${name}`, url)).path();

  const version = Number(Platform.Version);
  if (version < 33) await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE);
  // Since API level 29 only the download manager may write to the shared folder.
  const place = version < 29 ? {path: `${Blob.fs.dirs.LegacyDownloadDir}/${name}`} : {storeInDownloads: true};
  const file = await Blob.config({
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      mediaScannable: true,
      title: name,
      description: name,
      mime,
      ...place,
    },
  }).fetch('GET', url);
  return file.path();
}

/** Shows a saved file in the system's own viewer. */
export async function openFile(path: string, mime: string) {
  if (Platform.OS === 'ios') return Blob.ios.openDocument(path);
  // Fails if no app handles this type; the download's notification still links to the file.
  await Blob.android.actionViewIntent(path, mime).catch(() => {});
}
