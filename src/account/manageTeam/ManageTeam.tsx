/*
 * Shows the team page of the site in a signed-in web view and hooks into its load requests to
 * settle the team alert.
 */
import {AlertKey} from '@/api/records/account';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import {settings} from '@/foundation/platform/settings';
import {useSignedInPage} from '@/shell/screens/useSignedInPage';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {SitePage} from '../shared/SitePage';

/** The site's page of the account's team members. Opening it settles the alert that leads here. */
export function ManageTeam() {
  const dispatch = useAppDispatch();
  const page = useSignedInPage(`${settings.BASE}/manage/myteam`);
  useAndroidKeyboardAdjustResize();

  // The alert update is dispatched at every load request, whatever the page then decides. The
  // page's own answer has to be returned, as it determines whether the address loads.
  function shouldLoad(url: string) {
    dispatch({type: workflowActions.UPDATE_ALERTS, payload: AlertKey.Team});
    return page.onShouldStartLoadWithRequest(url);
  }

  // The override must come after the spread, or the page's own handler would replace it.
  return <SitePage title="Manage Team" {...page} onShouldStartLoadWithRequest={shouldLoad} />;
}
