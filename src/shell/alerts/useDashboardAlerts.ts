import {Linking} from 'react-native';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {date} from '@/foundation/helpers/dates';
import {navigate} from '@/foundation/platform/navigation';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {ServicesTabUrl} from '@/foundation/theme/constants';
import {InvoicesService} from '@/api/InvoicesService';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {AccountService} from '@/api/AccountService';
import {AlertKey, identityAlertKeys} from '@/api/records/account';
import {
  selectAlerts,
  selectAlertsLoading,
  selectAnnouncement,
  selectCashAccountId,
  setAnnouncement,
  setUserCashAccounId,
} from '../store/slices';
import {useAppDispatch} from '../store/store';
import {workflowActions} from '../store/workflows';
import {hideAlert} from './alertWorkflows';

async function openServicesPage() {
  if (await Linking.canOpenURL(ServicesTabUrl)) await Linking.openURL(ServicesTabUrl);
}

const verifyIdentity = () => navigate('IDV');

/** The link action of each alert, by key. */
const actions: Record<number, () => unknown> = {
  [AlertKey.ContactInformation]: () => navigate('ContactInformation'),
  [AlertKey.SecondaryEmail]: () => navigate('EmailPreferences'),
  [AlertKey.Team]: () => navigate('ManageTeam'),
  [AlertKey.Membership]: () => navigate('Membership'),
  [AlertKey.VerifyPhone]: () => navigate('VerifyPhone'),
  [AlertKey.Services]: () => openServicesPage().catch(() => {}),
  ...Object.fromEntries(identityAlertKeys.map((key) => [key, verifyIdentity])),
};

/** Actions close the sheet with a callback, which runs once it has closed. */
export function useDashboardAlerts() {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const cashAccountId = useSelector(selectCashAccountId);

  const openFunding = (id: string | number) =>
    sheet.close(() => navigate('AddFundsInCashAccount', {cashAccountId: id}));

  return {
    alerts: useSelector(selectAlerts),
    announcement: useSelector(selectAnnouncement)?.Data,
    isLoading: useSelector(selectAlertsLoading),

    follow: (key: number) => sheet.close(actions[key]),

    async hide(key: number) {
      await hideAlert(key);
      dispatch({type: workflowActions.UPDATE_ALERTS, payload: key});
    },

    async fundCashAccount() {
      if (cashAccountId) return openFunding(cashAccountId);
      const today = date(Date.now(), 'dateQueryFormat');
      // The account's id is available only from the transaction history.
      const answer = await withProgress(modal, InvoicesService.getTransactionHistory(0, today, today, 1, undefined, 1));
      if (hasFailed(answer)) return showError(answer);
      const id = answer.data?.Data?.CashAccountID;
      if (!id) return showError(unexpectedAnswer());
      dispatch(setUserCashAccounId(id));
      openFunding(id);
    },

    async removeAnnouncement() {
      const answer = await AccountService.removeAnnouncement();
      if (hasFailed(answer)) return showError(answer);
      dispatch(setAnnouncement(null));
    },
  };
}
