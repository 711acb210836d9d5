import {fireEvent} from '@/foundation/platform/appEvents';
import {getStoredJson, setItem} from '@/foundation/platform/storage';
import {hasFailed} from '@/api/http/clients';
import {AccountService} from '@/api/AccountService';
import {setAlerts, setAlertsLoading, setAnnouncement} from '../store/slices';
import type {Run, Workflow, Workflows} from '../store/workflows';
import {completeAlert} from './alertRules';

/** The keys of the alerts hidden on this device; cleared on sign-out. */
const getHiddenAlerts = async () => (await getStoredJson<number[]>('HiddenAlerts')) ?? [];

/** Persists on this device. */
export async function hideAlert(key: number) {
  await setItem('HiddenAlerts', JSON.stringify([...(await getHiddenAlerts()), key]));
}

async function loadAlerts({dispatch, pause}: Run) {
  const answer = await pause(AccountService.getAlerts());
  if (hasFailed(answer) || !Array.isArray(answer.data)) return;
  // Read after the request, in case the user hid one meanwhile.
  const hidden = await pause(getHiddenAlerts());
  const alerts = answer.data.filter(({Key}) => !hidden.includes(Key)).map(completeAlert);
  dispatch(setAlerts(alerts));
  if (alerts.length) fireEvent('OpenAlertBottomSheet');
}

const getAlerts: Workflow<'GET_ALERTS'> = async (_, run) => {
  if (run.getState().userAuth.isAlertsLoading) return;
  run.dispatch(setAlertsLoading(true));
  try {
    await loadAlerts(run);
  } finally {
    // Sign-out has already cleared the flag, and the next user's alerts may be loading.
    if (!run.signal.aborted) run.dispatch(setAlertsLoading(false));
  }
};

const getAnnouncement: Workflow<'GET_ANNOUNCEMENT'> = async (_, {dispatch, pause}) => {
  const answer = await pause(AccountService.getAnnouncement());
  if (hasFailed(answer) || !answer.data?.Data) return;
  dispatch(setAnnouncement(answer.data));
  fireEvent('OpenAlertBottomSheet');
};

/** Removes the alert with this key. */
export const updateAlertsOnSuccess: Workflow<'UPDATE_ALERTS'> = ({payload}, {dispatch, getState}) => {
  dispatch(setAlerts(getState().userAuth.alerts.filter(({Key}) => Key !== payload)));
};

export const alertWorkflows: Workflows = {
  GET_ALERTS: getAlerts,
  GET_ANNOUNCEMENT: getAnnouncement,
  UPDATE_ALERTS: updateAlertsOnSuccess,
};
