import {useForm, type Checks, type Messages} from '@/foundation/controls/forms/useForm';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {hasFailed, isRefusal, wasCanceled, type Answer, type ApiErrorResult, type CancelToken} from '../http/clients';
import {useCancelOnClose} from './requests';
import {useShowError} from './useShowError';

interface SheetForm<Values, Data> {
  initialValues: Values;
  checks?: Checks<Values>;
  /** `cancelToken` aborts when the sheet has closed, for what is read before the request itself. */
  send: (values: Values, cancelToken: CancelToken) => Promise<Answer<Data>>;
  /** Also runs when the user closed the sheet while the request was in flight. */
  onSuccess?: (data: Data, values: Values) => void;
  /** Replaces the snack bar. A returned text goes to `form.banner`, a record of texts to its fields. */
  onFailure?: (failure: ApiErrorResult, closeSheet: () => void) => string | Messages<Values> | void;
  /** Runs after a failure that is no refusal. The request may have taken effect, so other screens have to reload. */
  onInDoubt?: () => void;
}

/**
 * `useForm` for the content of a bottom sheet. Success closes the sheet with `true`, for the opener's `onClose`; a
 * failure shows its text in the sheet's own snack bar and keeps the sheet open with its values.
 *
 *     const form = useSheetForm({initialValues: {note: ''}, send: ({note}) => QuotesService.addNote(quoteId, note)});
 *     <SheetFrame title="Add a Note" actions={<SheetFormButtons form={form} title="Save" />}>…</SheetFrame>
 */
export function useSheetForm<Values extends object, Data>(options: SheetForm<Values, Data>) {
  const sheet = useBottomSheet();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const {initialValues, checks, send, onSuccess, onInDoubt, onFailure = (failure) => void showError(failure)} = options;

  const form = useForm({
    values: initialValues,
    checks,
    async submit(values) {
      const unmounted = getUnmountSignal();
      const answer = await send(values, unmounted);
      if (wasCanceled(answer)) return;
      // If this sheet is gone, `close` would hit whichever sheet the user has opened since.
      const close = (value?: true) => void (unmounted.aborted || sheet.close(value));
      if (hasFailed(answer)) {
        if (!isRefusal(answer)) onInDoubt?.();
        return onFailure(answer, close);
      }
      close(true);
      onSuccess?.(answer.data, values);
    },
  });

  return {...form, cancel: () => sheet.close()};
}
