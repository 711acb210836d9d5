import {useOptimisticToggle} from '@/api/hooks/useOptimisticToggle';
import {QuotesService} from '@/api/QuotesService';
import {useSnackBar} from '@/foundation/overlays/SnackBar';

type Handler = (isPriority: boolean, quoteId: number) => void;

/** Sets a quote's priority flag at once, and confirms it when the server has agreed. */
export function usePriorityToggle({apply, onSuccess}: {apply: Handler; onSuccess: Handler}) {
  const snackBar = useSnackBar();
  return useOptimisticToggle<number>({
    apply,
    send: (isOn, quoteId) => (isOn ? QuotesService.setPriorityQuote : QuotesService.removePriorityQuote)(quoteId),
    onSuccess(isOn, quoteId) {
      snackBar.show({message: isOn ? 'Quote is marked as priority' : 'Quote is no longer marked as priority'});
      onSuccess(isOn, quoteId);
    },
  });
}
