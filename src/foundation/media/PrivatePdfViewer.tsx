import {useEffect, useState} from 'react';
import {WhenLoaded} from '../controls/status/LoadFailed';
import {saveTemporaryPdf} from '../platform/downloads';
import {PdfViewerComponent} from './PdfViewerComponent';

/**
 * Shows an identity paper or a bank statement, and deletes its copy on unmount. `downloadFile` would leave it in the
 * phone's shared downloads, for other apps and the next user to read.
 */
export function PrivatePdfViewer({url}: {url: string}) {
  const [attempt, setAttempt] = useState(0);
  return <Download key={`${attempt} ${url}`} url={url} reload={() => setAttempt(attempt + 1)} />;
}

function Download({url, reload}: {url: string; reload: () => void}) {
  const [result, setResult] = useState<{data?: string; error?: string}>({});

  useEffect(() => {
    const download = saveTemporaryPdf(url).catch(() => undefined);
    let isMounted = true;
    void download.then(
      (file) => isMounted && setResult(file ? {data: file.path} : {error: 'The file could not be downloaded.'}),
    );
    return () => {
      isMounted = false;
      void download.then((file) => file?.remove());
    };
  }, [url]);

  return <WhenLoaded request={{...result, reload}}>{(path) => <PdfViewerComponent pdfUrl={path} />}</WhenLoaded>;
}
