import {Alert} from 'react-native';
import {getExtension, safeFileName} from '../helpers/links';
import {errorFacts, Sentry} from '../platform/crashReports';
import {openFile, saveFile} from '../platform/downloads';
import {navigate} from '../platform/navigation';
import {isProgressModalShown} from '../overlays/dialogs';
import type {BottomSheet} from '../overlays/host';
import {isIOS} from '../theme/constants';
import {PdfViewerComponent} from './PdfViewerComponent';

interface Options {
  /** Show an alert when the download has finished. */
  showAlert?: boolean;
  showPreview?: boolean;
  /** Shows a PDF in the app instead of the system's viewer, on its own screen or in `bottomSheet`. */
  openPdfViewer?: boolean;
  /** For a PDF whose name has no extension. */
  isPdf?: boolean;
  bottomSheet?: Pick<BottomSheet, 'open'>;
  height?: number;
}

const mimeTypes = new Map([
  ['pdf', 'application/pdf'],
  ['txt', 'text/plain'],
  ['png', 'image/png'],
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['csv', 'text/csv'],
  ['gif', 'image/gif'],
  ['mp4', 'video/mp4'],
  ['doc', 'application/msword'],
  ['docx', 'application/msword'],
  ['xls', 'application/vnd.ms-excel'],
  ['xlsx', 'application/vnd.ms-excel'],
  ['ppt', 'application/vnd.ms-powerpoint'],
  ['pptx', 'application/vnd.ms-powerpoint'],
  ['mp3', 'audio/mpeg'],
]);

/** File names and URLs come from other users, so guard against path traversal. */
function getFileName(fileUrl: string, title?: string | null) {
  const name = safeFileName(title ?? '') || String(Math.floor(Date.now() / 1000));
  const extension = getExtension(fileUrl);
  return name.includes('.') || !/^\w+$/.test(extension) ? name : `${name}.${extension}`;
}

const DOWNLOADED = 'File downloaded successfully';

const pause = () => new Promise((done) => setTimeout(done, 300));

/** Downloads a file and opens it. Resolves to false if either step failed, but does not wait for iOS's own viewer. */
export async function downloadFile(
  fileUrl: string,
  title?: string | null,
  options: Options = {showAlert: true, showPreview: true},
) {
  const {showAlert, showPreview, openPdfViewer, isPdf} = options;
  const name = getFileName(fileUrl, title);
  const mime = mimeTypes.get(getExtension(name).toLowerCase()) ?? '*/*';
  const opensInApp = openPdfViewer && (isPdf ?? name.endsWith('.pdf'));
  let path: string | undefined;

  function fail(error: unknown) {
    const {message} = errorFacts(error);
    const [stage, fingerprint] = path ? ['preview', 'FilePreview'] : ['downloading', 'FileDownload'];
    if (!path) Alert.alert('Error', message);
    Sentry.captureEvent({
      message: `Error in ${stage} file`,
      fingerprint: [fingerprint],
      extra: {fileUrl, errorMessage: message, path},
    });
    return false;
  }

  try {
    path = await saveFile(fileUrl, name, mime);
    if (showPreview && isIOS && !opensInApp) {
      // Not awaited: the caller may keep a progress modal open until this function has settled.
      previewOnIOS(path, mime, showAlert).catch(fail);
      return true;
    }
    if (showAlert) Alert.alert(DOWNLOADED);
    if (showPreview) {
      await pause();
      if (opensInApp) showPdf(path, name, options);
      else await openFile(path, mime);
    }
    return true;
  } catch (error) {
    return fail(error);
  }
}

/** iOS presents its viewer from whatever is on top, so that must not be something that is about to be dismissed. */
async function previewOnIOS(path: string, mime: string, showAlert?: boolean) {
  if (showAlert) await new Promise((onPress) => Alert.alert(DOWNLOADED, undefined, [{text: 'OK', onPress}]));
  while (isProgressModalShown()) await pause();
  // UIKit finishes dismissing a little later.
  await pause();
  await openFile(path, mime);
}

function showPdf(path: string, name: string, {bottomSheet, height}: Options) {
  if (bottomSheet) bottomSheet.open({height, content: <PdfViewerComponent pdfUrl={path} />});
  else navigate('PdfViewer', {title: name, pdfUrl: path});
}
