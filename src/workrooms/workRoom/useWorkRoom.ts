import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {isSameId} from '@/foundation/helpers/ids';
import {downloadFile} from '@/foundation/media/downloadFile';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import {navigate, type Routes} from '@/foundation/platform/navigation';
import {useSignedInPage} from '@/shell/screens/useSignedInPage';
import {useWorkRoomLinks} from './useWorkRoomLinks';
import {downloadTitle, readJobId} from './workRoomLinks';

/** Returns the props of the room's `AuthenticatedWebView`. */
export function useWorkRoom(params: Routes['WorkRoom']) {
  const {JobId, projectTitle} = params;
  const takeOver = useWorkRoomLinks(JobId);
  const [firstUrl] = useState(params.workRoomURl);
  const currentUrl = useRef('');
  /** The page to open once the site has signed the user in. */
  const pendingUrl = useRef(params.nextUrl);

  const page = useSignedInPage(firstUrl, showPendingPage);
  const isLoaded = page.loadedUrl;
  const [load, setLoad] = useState({urlToLoad: page.urlToLoad, loadKey: 0});

  const reload = () => page.webViewRef.current?.reload();

  function showPage(url: string) {
    if (url === currentUrl.current) return reload();
    // The web view ignores an unchanged `urlToLoad` even if the user has navigated away, so change `loadKey` then.
    setLoad((now) => ({urlToLoad: url, loadKey: now.loadKey + Number(url === now.urlToLoad)}));
  }

  function showPendingPage() {
    if (pendingUrl.current) showPage(pendingUrl.current);
    pendingUrl.current = undefined;
  }

  // Navigating to an open room hands it new params, also when they name a page that it was given before.
  const handled = useRef(params);
  const followParams = useEffectEvent(() => {
    if (handled.current === params) return;
    handled.current = params;
    if (isLoaded) showPage(params.workRoomURl);
    else pendingUrl.current = params.workRoomURl;
  });
  useEffect(() => followParams(), [params]);

  useAppEvent('UpdateWorkRoom', 'WorkRoom', (next) => {
    const jobId = readJobId(next.workRoomURl) ?? JobId;
    navigate('WorkRoom', {...next, JobId: jobId, ...(isSameId(jobId, JobId) && projectTitle && {projectTitle})});
  });
  useAppEvent('ReloadWorkRoom', 'WorkRoom', reload);
  useAppEvent('InvoicePayment', 'WorkRoom', reload);
  useAppEvent('AddFundsVaultra', 'WorkRoom', reload);

  // In the cleanup, so that every way out counts: back button, swipe, a link to a tab, another job's page.
  useEffect(() => {
    if (isLoaded) return () => void fireEvent('ResetWorkRoomActivity', undefined, {JobId});
  }, [isLoaded, JobId]);

  return {
    ...page,
    ...load,

    onShouldStartLoadWithRequest: (url: string) => !takeOver(url) && page.onShouldStartLoadWithRequest(url),

    onNavigationStateChange(url: string, isFromHistory: boolean) {
      currentUrl.current = url;
      page.onNavigationStateChange();
      if (isFromHistory && url === firstUrl) reload();
    },

    onFileDownload: (url: string) => downloadFile(url, downloadTitle(url)),
  };
}
