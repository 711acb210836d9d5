import {useEffect, useRef, useState} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';
import {fireEvent, useScreenEvent, type AppEvents} from '@/foundation/platform/appEvents';
import {isEmployer} from '@/foundation/theme/constants';
import {processPaymentMethods, type PaymentMethod} from '../methods/paymentMethods';

function applyChange(methods: PaymentMethod[], change: NonNullable<AppEvents['updateAllAvailablePayMethods']>) {
  const isChanged = ({PayMethodID}: PaymentMethod) => PayMethodID === change.item.PayMethodID;
  if (!methods.some(isChanged)) return methods;
  if ('IsRemove' in change) return methods.filter((method) => !isChanged(method));
  if ('IsReplace' in change) return methods.map((method) => (isChanged(method) ? change.item : method));
  return methods.map((method) => ({...method, IsPrimaryMethod: isChanged(method)}));
}

/** The user's methods, kept current while other screens and sheets change them. */
export function usePayMethods() {
  /** Incrementing this drops the stale list and loads it again. */
  const [version, setVersion] = useState(0);
  const [wasEmpty, setWasEmpty] = useState(false);
  const hasChanged = useRef(false);

  const methods = useRequest(
    async (cancelToken) => {
      const answer = await PaymentsService.getAllAvailablePayMethods(cancelToken);
      return hasFailed(answer) ? answer : {data: processPaymentMethods(answer.data ?? [])};
    },
    {deps: [version], onLoaded: (loaded) => setWasEmpty(!loaded.length)},
  );

  const autoFunds = useRequest(
    async (cancelToken) => {
      const answer = await PaymentsService.getPendingAutoPayItems(cancelToken);
      return hasFailed(answer) ? answer : {data: [...(answer.data ?? [])]};
    },
    {deps: [version, wasEmpty], enabled: isEmployer && wasEmpty && !methods.isLoading},
  );

  useScreenEvent('updateAllAvailablePayMethods', 'ViewAllPayMethods', (change) => {
    hasChanged.current = true;
    if (change) methods.changeData((list) => processPaymentMethods(applyChange(list, change)));
    else setVersion((last) => last + 1);
  });
  useEffect(() => () => void (hasChanged.current && fireEvent('PayMethodsUpdated')), []);

  return {methods, autoFunds};
}
