import {useForm} from '@/foundation/controls/forms/useForm';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {replaceScreen} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {DeletionBlocker, type DeletionReason} from '@/api/records/account';
import {decodeBlockers, type Blockers} from './blockers';
import {ConfirmDeleteAccount} from './ConfirmDeleteAccount';

export const isOther = (reason?: DeletionReason) => reason?.Value === 'Other';

async function loadEligibility(cancelToken: CancelToken) {
  const code = await AccountService.canDeleteAccount(cancelToken);
  if (hasFailed(code)) return code;
  if (code.data !== DeletionBlocker.None) return {data: {blockers: decodeBlockers(code.data, isEmployer), reasons: []}};
  const reasons = await AccountService.getDeleteAccountReasons(cancelToken);
  return hasFailed(reasons) ? reasons : {data: {reasons: reasons.data}};
}

export function useDeleteAccountReasons(screenKey: string) {
  const sheet = useBottomSheet();
  const eligibility = useRequest<{blockers?: Blockers; reasons: DeletionReason[]}>(loadEligibility);

  const form = useForm<{reason?: DeletionReason; ownText: string}>({
    values: {ownText: ''},
    checks: {
      reason: (reason) => !reason && 'Please select a reason for leaving us.',
      ownText: (text, {reason}) => isOther(reason) && !text.trim() && 'Please enter a reason for leaving',
    },
    submit: ({reason, ownText}) =>
      sheet.open({
        content: (
          <ConfirmDeleteAccount
            Key={reason!.Key}
            OtherDeleteText={ownText.trim()}
            onDeleted={() => replaceScreen(screenKey, 'PostDeletion')}
          />
        ),
        height: 450,
        avoidKeyboard: true,
      }),
  });

  return {eligibility, form};
}
