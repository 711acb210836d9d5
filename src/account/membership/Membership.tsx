import {useNavigation} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {isSiteOrigin} from '@/foundation/helpers/links';
import {navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {useSignedInPage} from '@/shell/screens/useSignedInPage';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {SitePage} from '../shared/SitePage';

/** Navigation events come in bursts; the page is restyled after the last one. */
const RESTYLE_DELAY = 200;

/** Takes away the site's own navigation and margins, which the app's header replaces. */
const restyleScript = `{
  const styleOf = (classes) => document.getElementsByClassName(classes)[0]?.style;
  styleOf('globalFooter')?.setProperty('display', 'none');
  styleOf('switchPanel fixedpos affix')?.setProperty('display', 'none');
  styleOf('panelHold whiteBox boxSize')?.setProperty('margin', '0');
  styleOf('module_headerCrumb control-group flex flex-center')?.setProperty('display', 'none', 'important');
}; true;`;

/** The site's membership page. */
export function Membership() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const page = useSignedInPage(`${settings.BASE}/pro/profilebuild.aspx?tab=8`);
  const {webViewRef, loadedUrl: isLoaded} = page;
  const restyleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restyleTimer.current), []);

  // The user may have settled an alert on the page. Unlike an unmount, `beforeRemove` does not fire on sign-out.
  useEffect(() => {
    if (isLoaded) return navigation.addListener('beforeRemove', () => dispatch({type: workflowActions.GET_ALERTS}));
  }, [isLoaded, navigation, dispatch]);

  function shouldLoad(url: string) {
    if (isSiteOrigin(url) && url.includes('payments/transfer-methods')) navigate('ViewAllPayMethods');
    return page.onShouldStartLoadWithRequest(url);
  }

  function restyleSoon() {
    page.onNavigationStateChange();
    clearTimeout(restyleTimer.current);
    restyleTimer.current = setTimeout(() => webViewRef.current?.injectJavaScript(restyleScript), RESTYLE_DELAY);
  }

  return (
    <SitePage
      title="Membership"
      {...page}
      onShouldStartLoadWithRequest={shouldLoad}
      onNavigationStateChange={restyleSoon}
    />
  );
}
