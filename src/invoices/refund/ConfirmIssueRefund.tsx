import {StyleSheet, Text, View} from 'react-native';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {useShowError} from '@/api/hooks/useShowError';
import {isRefusal, type ApiErrorResult} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  invoiceId: number;
  amount: string;
  onRefunded: () => void;
  /** The request failed in a way that does not tell whether the money has moved. */
  onOutcomeUnknown: (failure: ApiErrorResult) => void;
}

export function ConfirmIssueRefund({invoiceId, amount, onRefunded, onOutcomeUnknown}: Props) {
  const sheet = useBottomSheet();
  const showError = useShowError();
  const form = useSheetForm({
    initialValues: {},
    send: () => InvoicesService.issueRefund(invoiceId, amount),
    onSuccess: onRefunded,
    onFailure(failure) {
      if (isRefusal(failure)) return showError(failure);
      // Another press on the button could pay the money back twice.
      sheet.close();
      onOutcomeUnknown(failure);
    },
  });

  return (
    <SheetFrame
      title="Issue a Refund"
      actions={
        <RuvoLoadingButton
          title="Confirm Refund"
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'ConfirmRefund'}
        />
      }
    >
      <View style={styles.body}>
        <Text style={TextStyle.REGULAR_LARGE}>Confirm Amount to Refund</Text>
        <Text style={styles.amount}>{currency(amount)}</Text>
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {gap: 8, paddingHorizontal: 16, paddingTop: 8},
  amount: {...TextStyle.BOLD_XLARGE, fontSize: 28, lineHeight: 34},
});
