import {Alert} from 'react-native';
import {downloadFile} from '@/foundation/media/downloadFile';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import type {MessageFile} from '@/api/records/messages';

/** Downloads several files side by side, with one alert at the end. */
export function useDownloadAll() {
  const snackBar = useSnackBar();
  return async function downloadAllAttachments(files: readonly MessageFile[]) {
    snackBar.show({message: 'Downloading...'});
    const results = await Promise.all(
      // Files without a name must not overwrite each other.
      files.map(({FileURL, FileName}, index) =>
        downloadFile(FileURL, FileName || `${Date.now()}-${index + 1}`, {showAlert: false, showPreview: false}),
      ),
    );
    snackBar.dismiss();
    Alert.alert(results.every(Boolean) ? 'All attachments downloaded' : 'Few attachments failed to download');
  };
}
