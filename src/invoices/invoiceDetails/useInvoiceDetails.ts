import {useState} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {useAppEvent, useScreenEvent} from '@/foundation/platform/appEvents';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {isEmployer} from '@/foundation/theme/constants';
import {selectUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {invoiceNotFound, readInvoice} from '../shared/readInvoice';
import {prepareInvoiceDetails} from './prepareInvoiceDetails';

async function loadInvoice(invoiceId: number, cancelToken: CancelToken) {
  const answer = await readInvoice(invoiceId, cancelToken);
  if (hasFailed(answer)) return answer;
  const viewer = {isEmployer, user: selectUser(store.getState()), now: Date.now(), base: settings.BASE};
  return {data: prepareInvoiceDetails(answer.data, viewer)};
}

/** Which invoice the screen shows, and its record. */
export function useInvoiceDetails({key, params}: ScreenProps<'InvoiceDetails'>['route']) {
  const showError = useShowError();
  const [shown, setShown] = useState({params, invoiceId: Number(params.invoiceId)});
  if (shown.params !== params) setShown({params, invoiceId: Number(params.invoiceId)});

  // A reload drops the old record: if it fails, an invoice that was just paid must not go on offering "Pay Invoice".
  const reload = (invoiceId?: number) => setShown((now) => ({...now, invoiceId: invoiceId || now.invoiceId}));
  const close = () => closeScreen(key);

  const request = useRequest((cancelToken) => loadInvoice(shown.invoiceId, cancelToken), {
    deps: [shown],
    onFailed(failure) {
      if (failure !== invoiceNotFound) return;
      showError(failure);
      close();
    },
  });

  // Notifications can stack several of these screens. A payment concerns them all, an edit only the one in front.
  useAppEvent('InvoicePayment', `InvoiceDetails ${key}`, () => reload());
  useScreenEvent('UpdateInvoiceDetails', 'InvoiceDetails', reload);

  return {invoiceId: shown.invoiceId, request, reload: () => reload(), close};
}
