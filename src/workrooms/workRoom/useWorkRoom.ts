import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {isSameId} from '@/foundation/helpers/ids';
import {preventCookieConsent} from '@/foundation/helpers/site';
import {downloadFile} from '@/foundation/media/downloadFile';
import {fireEvent, useAppEvent} from '@/foundation/platform/appEvents';
import {navigate, type Routes} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import type {WebViewHandle} from '@/foundation/platform/WebView';
import {isIOS} from '@/foundation/theme/constants';
import {checkIsInternetConnected} from '@/api/http/clients';
import {isLogInPage, logInAddress} from '@/shell/screens/sitePages';
import {useWorkRoomLinks} from './useWorkRoomLinks';
import {downloadTitle, readJobId} from './workRoomLinks';

/** Time for the page's script to hide the site's own header and footer before the cover goes. */
const UNCOVER_DELAY = 200;

/** Returns the props of the room's `AuthenticatedWebView`. */
export function useWorkRoom(params: Routes['WorkRoom']) {
  const {JobId, projectTitle} = params;
  const webView = useRef<WebViewHandle>(null);
  const takeOver = useWorkRoomLinks(JobId);
  const [firstUrl] = useState(params.workRoomURl);
  const [load, setLoad] = useState({urlToLoad: logInAddress(firstUrl), loadKey: 0});
  const [hasFirstPage, setHasFirstPage] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const [canSwipe, setCanSwipe] = useState(false);
  const currentUrl = useRef('');
  /** Waits until the site has signed the user in. */
  const pendingUrl = useRef(params.nextUrl);

  const reload = () => webView.current?.reload();

  function showPage(url: string) {
    if (url === currentUrl.current) return reload();
    // The web view ignores the address that it already has, though the user has moved on from it.
    setLoad((now) => ({urlToLoad: url, loadKey: now.loadKey + Number(url === now.urlToLoad)}));
  }

  const uncover = useEffectEvent(() => {
    if (pendingUrl.current) showPage(pendingUrl.current);
    pendingUrl.current = undefined;
    setLoaded(true);
  });
  useEffect(() => {
    if (!hasFirstPage) return;
    const timer = setTimeout(uncover, UNCOVER_DELAY);
    return () => clearTimeout(timer);
  }, [hasFirstPage]);

  // Navigating to an open room hands it new params, also when they name a page that it was given before.
  const handled = useRef(params);
  const followParams = useEffectEvent(() => {
    if (handled.current === params) return;
    handled.current = params;
    if (isLoaded) showPage(params.workRoomURl);
    else pendingUrl.current = params.workRoomURl;
  });
  useEffect(() => followParams(), [params]);

  useAppEvent('UpdateWorkRoom', 'WorkRoom', (url) => {
    const jobId = readJobId(url) ?? JobId;
    navigate('WorkRoom', {workRoomURl: url, projectTitle: isSameId(jobId, JobId) ? projectTitle : '', JobId: jobId});
  });
  useAppEvent('ReloadWorkRoom', 'WorkRoom', reload);
  useAppEvent('InvoicePayment', 'WorkRoom', reload);
  useAppEvent('AddFundsVaultra', 'WorkRoom', reload);

  // In the cleanup, so that every way out counts: back button, swipe, a link to a tab, another job's page.
  useEffect(() => {
    if (isLoaded) return () => void fireEvent('ResetWorkRoomActivity', undefined, {JobId});
  }, [isLoaded, JobId]);

  return {
    ...load,
    webViewRef: webView,
    loadedUrl: isLoaded,
    allowsBackForwardNavigationGestures: isIOS && canSwipe,

    onShouldStartLoadWithRequest: (url: string) =>
      !takeOver(url) && !(isLoaded && url.startsWith(`${settings.BASE}/login`)),

    onLoadEnd(url: string) {
      if (webView.current) preventCookieConsent(webView.current);
      // Behind the first page lies the site's log-in page.
      setCanSwipe(isLoaded && url !== firstUrl);
      if (!isLogInPage(url)) setHasFirstPage(true);
    },

    onNavigationStateChange(url: string, isFromHistory: boolean) {
      currentUrl.current = url;
      checkIsInternetConnected();
      if (isFromHistory && url === firstUrl) reload();
    },

    onFileDownload: (url: string) => downloadFile(url, downloadTitle(url)),
  };
}
