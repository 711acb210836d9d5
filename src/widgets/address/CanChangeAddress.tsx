import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import {isSameId} from '@/foundation/helpers/ids';
import type {BottomSheet} from '@/foundation/overlays/host';
import {selectUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {NonCompliance} from './NonCompliance';

interface Request {
  /** The country that the form is about to save. */
  countryId: number | null | undefined;
  /** `onCancel` and `onConfirm` have to close it. Closed by its cross or backdrop, it calls neither. */
  bottomSheet: Pick<BottomSheet, 'open'>;
  /** The sheet is about to ask the user. */
  onCanNotChange?: () => void;
  /** The user declined, or the check failed with this message. */
  onCancel: (message?: string) => void;
  onConfirm: () => void;
}

export const CanChangeAddress = {
  /**
   * Call before saving an address: a move to another country can revoke the identity verification and delete transfer
   * methods, so the user has to confirm it. Settles once a callback has run, without waiting for the user.
   */
  async validate({countryId, bottomSheet, onCanNotChange, onCancel, onConfirm}: Request) {
    const {Country} = selectUserDetail(store.getState());
    const answer = await KycService.canChangeContactAddress();
    if (hasFailed(answer)) return onCancel(wasCanceled(answer) ? undefined : errorText(answer));
    if (isSameId(countryId, Country?.Key) || !Object.values(answer.data).includes(true)) return onConfirm();
    onCanNotChange?.();
    bottomSheet.open({
      height: 550,
      content: <NonCompliance data={answer.data} onCancel={onCancel} onConfirm={onConfirm} />,
    });
  },
};
