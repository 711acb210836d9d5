import {Keyboard, Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';
import type {InvoiceRecord} from '@/api/records/invoices';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useNotice} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {PurchaseOrderFile} from './PurchaseOrderFile';
import {usePurchaseOrderFile, type FileGroupProps} from './usePurchaseOrderFile';

interface Props extends FileGroupProps {
  invoice: InvoiceRecord;
  /** The purchase order was saved or removed. */
  onSaved: () => void;
}

/** The sheet in which an employer adds, changes or removes the purchase order of an invoice. */
export function PurchaseOrderComponent({invoice, onSaved, ...group}: Props) {
  const {InvoiceID: invoiceId, PurchaseOrderId: purchaseOrderId} = invoice;
  const notice = useNotice();
  const attachment = usePurchaseOrderFile(invoice.POAttachments?.[0], group);

  async function save({purchaseOrderNumber}: {purchaseOrderNumber: string}) {
    const order = {purchaseOrderNumber, attachmentGroupId: attachment.groupId};
    const answer = await (purchaseOrderId
      ? InvoicesService.updatePurchaseOrder({...order, purchaseOrderId, deletedFileId: attachment.deletedFileIds})
      : InvoicesService.createPurchaseOrder({
          ...order,
          jobId: invoice.ProjectID,
          freelancerId: invoice.RuvoID,
          invoiceId,
        }));
    if (!hasFailed(answer) || !isRefusal(answer)) attachment.keep();
    return answer;
  }

  const form = useSheetForm({
    initialValues: {purchaseOrderNumber: invoice.PurchaseOrderNumber ?? ''},
    send: save,
    onSuccess: onSaved,
  });

  const removal = useSheetForm({
    initialValues: {},
    send: () => InvoicesService.deletePurchaseOrderFromInvoice(invoiceId),
    onSuccess() {
      group.onGenerateGroupId(0);
      onSaved();
    },
  });
  const isSubmitting = form.isSubmitting || removal.isSubmitting;

  function askToRemove() {
    Keyboard.dismiss();
    const message = 'This will remove the PO number as well as any associated attachments.';
    const confirm = () => {
      notice.close();
      removal.submit();
    };
    showConfirmationPopup(notice, 'Remove PO', message, confirm, 'Confirm', 250);
  }

  return (
    <SheetFrame
      title="Add Purchase Order Number"
      actions={
        <SheetFormButtons
          form={{...form, isSubmitting}}
          title="Save"
          disabled={!form.values.purchaseOrderNumber}
          testID={TestIDType.Action + 'SavePurchaseOrder'}
        />
      }
    >
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <Text style={styles.invoice}>Invoice ID: {invoiceId}</Text>
        <RuvoLabelTextInput
          {...form.field('purchaseOrderNumber')}
          label="Purchase Order Number"
          placeholder="Enter Number"
          maxLength={30}
          autoCorrect={false}
          testID={TestIDType.TextInput + 'PurchaseOrder'}
        />
        <PurchaseOrderFile attachment={attachment} disabled={isSubmitting} />
        {!!invoice.PurchaseOrderNumber && (
          <Pressable
            role="button"
            disabled={isSubmitting}
            onPress={askToRemove}
            style={styles.remove}
            testID={TestIDType.Action + 'RemovePurchaseOrder'}
          >
            <Text style={styles.removeText}>Remove PO</Text>
          </Pressable>
        )}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingBottom: 16},
  invoice: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  remove: {marginTop: 24, paddingVertical: 16, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  removeText: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.MILD_RED},
});
