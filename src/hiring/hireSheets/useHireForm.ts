import {useForm, type Checks} from '@/foundation/controls/useForm';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed, wasCanceled, type Answer} from '@/api/http/clients';

interface HireForm<Values, Data> {
  values: Values;
  checks?: Checks<Values>;
  send: (values: Values) => Promise<Answer<Data>>;
  onDone: (data: Data) => void;
}

/** The form of a sheet that hires or un-hires: it closes when that is done, and a refusal leaves it as it was. */
export function useHireForm<Values extends object, Data>({values, checks, send, onDone}: HireForm<Values, Data>) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const untilClosed = useCancelOnClose();
  const form = useForm({
    values,
    checks,
    async submit(filledIn) {
      const thisSheet = untilClosed();
      const answer = await send(filledIn);
      if (hasFailed(answer)) {
        if (!wasCanceled(answer)) snackBar.show({message: errorText(answer)});
      } else if (answer.status === 200) {
        // The user may have closed this sheet meanwhile, and opened another one.
        if (!thisSheet.aborted) sheet.close();
        onDone(answer.data);
      }
    },
  });
  return {...form, close: () => sheet.close()};
}
