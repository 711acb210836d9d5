import {useSelector} from 'react-redux';
import {useForm} from '@/foundation/controls/forms/useForm';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {SuccessFailureAlert} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {closeScreen} from '@/foundation/platform/navigation';
import {AuthService} from '@/api/AuthService';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {selectUserDetail} from '@/shell/store/slices';

export function useReportIssue(screenKey: string) {
  const {Name, Email, Phone} = useSelector(selectUserDetail);
  const sheet = useBottomSheet();
  const showError = useShowError();

  const form = useForm({
    values: {IssueCategory: 0, text: ''},
    async submit({IssueCategory, text}) {
      const answer = await AuthService.reportIssue({
        Name: Name ?? undefined,
        Email: Email ?? undefined,
        Phone: Phone ?? '',
        Message: text.trim(),
        IssueCategory,
        DeviceInfo: await getDeviceInfo(),
      });
      if (hasFailed(answer)) return showError(answer);
      form.set({text: ''});
      sheet.open({
        content: (
          <SuccessFailureAlert
            title="Issue Reported"
            subTitle="Thanks for reaching out. Our team will review the problem and help you resolve it!"
          />
        ),
        height: 240,
        hideCrossButton: true,
        onClose: () => closeScreen(screenKey),
      });
    },
  });
  return form;
}
