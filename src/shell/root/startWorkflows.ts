import {endSession} from '@/signin/session/logout';
import {loginWorkflows} from '@/signin/session/loginWorkflows';
import {alertWorkflows} from '../alerts/alertWorkflows';
import {onSessionEnd} from '@/api/http/tokens';
import {postJobWorkflows, userWorkflows} from '../store/lookUps';
import {store} from '../store/store';
import {rootWorkflow} from '../store/workflows';

/** An area with workflows of its own adds them here. */
export function startWorkflows() {
  rootWorkflow(userWorkflows, postJobWorkflows, loginWorkflows, alertWorkflows);
  onSessionEnd(() => endSession(store));
}
