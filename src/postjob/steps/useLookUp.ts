import {useSelector} from 'react-redux';
import {selectLookUpErrors, type OptionsLookUp, type State} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';

/** One of the lists that the wizard asked for when it opened, in the form that `WhenLoaded` takes. */
export function useLookUp<Row>(workflow: OptionsLookUp, selectRows: (state: State) => Row[]) {
  const dispatch = useAppDispatch();
  const rows = useSelector(selectRows);
  const error = useSelector(selectLookUpErrors)[workflow];
  return {
    rows,
    data: rows.length ? rows : undefined,
    error: rows.length ? undefined : error,
    reload: () => dispatch({type: workflow}),
  };
}
