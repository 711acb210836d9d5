import {useEffect, useState} from 'react';
import {fireEvent} from '@/foundation/platform/appEvents';
import {useBackKey} from '@/foundation/platform/useBackKey';
import type {InvoiceRow} from './invoiceRow';

/** The invoices that an employer ticks to pay together, in the order of ticking. Another `query` ends the selection. */
export function useInvoiceSelection(list: {rows: InvoiceRow[]; hasMore: boolean}, query: object) {
  const [selection, setSelection] = useState<{query: object; ids: number[]}>();
  const isActive = selection?.query === query;
  const end = () => setSelection(undefined);

  useEffect(() => {
    fireEvent('showHideToolbar', undefined, !isActive);
    return () => void fireEvent('showHideToolbar', undefined, true);
  }, [isActive]);

  useBackKey(() => {
    end();
    return isActive;
  });

  // A pull to refresh can show that a ticked invoice was paid or withdrawn meanwhile. It loads only the first page, so
  // a missing row is known to be gone only when no page follows.
  const isStillPayable = (id: number) => list.rows.find(({InvoiceId}) => InvoiceId === id)?.IsPayable ?? list.hasMore;

  return {
    isActive,
    ids: isActive ? selection.ids.filter(isStillPayable) : [],
    start: () => setSelection({query, ids: []}),
    end,
    toggle: (id: number) =>
      setSelection(
        (now) => now && {...now, ids: now.ids.includes(id) ? now.ids.filter((one) => one !== id) : [...now.ids, id]},
      ),
  };
}
