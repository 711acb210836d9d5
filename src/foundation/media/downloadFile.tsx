import {Alert} from 'react-native';
import {getExtension, safeFileName} from '../helpers/links';
import {errorFacts, Sentry} from '../platform/crashReports';
import {openFile, saveFile} from '../platform/downloads';
import {navigate} from '../platform/navigation';
import type {BottomSheet} from '../overlays/host';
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

const mimeTypes: Record<string, string> = {
  pdf: 'application/pdf',
  txt: 'text/plain',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  csv: 'text/csv',
  gif: 'image/gif',
  mp4: 'video/mp4',
  doc: 'application/msword',
  docx: 'application/msword',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.ms-excel',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.ms-powerpoint',
  mp3: 'audio/mpeg',
};

/** File names and URLs come from other users, so guard against path traversal. */
function getFileName(fileUrl: string, title = '') {
  const name = safeFileName(title) || String(Math.floor(Date.now() / 1000));
  const extension = getExtension(fileUrl);
  return name.includes('.') || !/^\w+$/.test(extension) ? name : `${name}.${extension}`;
}

/** Downloads a file and opens it. Resolves to false if either step failed. */
export async function downloadFile(
  fileUrl: string,
  title?: string,
  options: Options = {showAlert: true, showPreview: true},
) {
  const name = getFileName(fileUrl, title);
  const mime = mimeTypes[getExtension(name).toLowerCase()] ?? '*/*';
  let path: string | undefined;
  try {
    path = await saveFile(fileUrl, name, mime);
    if (options.showAlert) Alert.alert('File downloaded successfully');
    if (options.showPreview) {
      await new Promise((done) => setTimeout(done, 300));
      await preview(path, name, mime, options);
    }
    return true;
  } catch (error) {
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
}

function preview(path: string, name: string, mime: string, {openPdfViewer, isPdf, bottomSheet, height}: Options) {
  if (!openPdfViewer || !(isPdf ?? name.endsWith('.pdf'))) return openFile(path, mime);
  if (bottomSheet) bottomSheet.open({height, content: <PdfViewerComponent pdfUrl={path} />});
  else navigate('PdfViewer', {title: name, pdfUrl: path});
}
