import {useRef} from 'react';
import type {InvoiceRecord} from '@/api/records/invoices';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {PurchaseOrderComponent} from './PurchaseOrderComponent';

/** Opens the purchase-order sheet. A file group made in one opening serves the next, but never another invoice. */
export function usePurchaseOrderSheet(onSaved: () => void) {
  const sheet = useBottomSheet();
  const group = useRef({invoiceId: 0, id: 0});

  return function openPurchaseOrder(invoice: InvoiceRecord) {
    const invoiceId = invoice.InvoiceID;
    sheet.open({
      avoidKeyboard: true,
      content: (
        <PurchaseOrderComponent
          invoice={invoice}
          initialGroupId={group.current.invoiceId === invoiceId ? group.current.id : 0}
          onGenerateGroupId={(id) => void (group.current = {invoiceId, id})}
          onSaved={onSaved}
        />
      ),
    });
  };
}
