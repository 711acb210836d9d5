import {useState} from 'react';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {InvoicesService} from '@/api/InvoicesService';
import {FeedbackMark} from '@/api/records/invoices';
import {isSameId} from '@/foundation/helpers/ids';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {InvoiceTab} from './invoiceFilter';
import {prepareInvoiceRow, type InvoiceRow} from './invoiceRow';
import {useInvoiceFilter} from './useInvoiceFilter';
import {useInvoiceSelection} from './useInvoiceSelection';

export function useInvoiceList() {
  const openMenu = useActionMenu();
  const [tab, setTab] = useState(InvoiceTab.All);
  const [archiveCount, setArchiveCount] = useState(0);
  const filter = useInvoiceFilter(tab, () => restoreArchiveCount(tab));

  const archive = useRequest(
    async (cancelToken) => unwrap(await InvoicesService.getInvoices({pageNumber: 1, status: 'archived'}, cancelToken)),
    {silent: true, onLoaded: ({TotalCount}) => setArchiveCount(TotalCount ?? 0)},
  );

  /** Filtering the archive puts the filtered count into its tab's title; this reloads the full count. */
  function restoreArchiveCount(shownTab: InvoiceTab) {
    if (shownTab === InvoiceTab.All && filter.count > 0) archive.reload();
  }

  const {items, hasMore, listProps, restart, changeItems} = usePagedList<InvoiceRow>(
    async (pageNumber, cancelToken) => {
      const answer = unwrap(await InvoicesService.getInvoices({...filter.query, pageNumber}, cancelToken));
      if (hasFailed(answer)) return answer;
      const total = answer.data.TotalCount ?? 0;
      if (tab === InvoiceTab.Archive) setArchiveCount(total);
      const context = {isEmployer, now: Date.now()};
      return {items: mapRows(answer.data.Invoices, (invoice) => prepareInvoiceRow(invoice, context)), total};
    },
    {keyOf: (invoice) => invoice.InvoiceId, deps: [filter.query]},
  );
  const selection = useInvoiceSelection({rows: items, hasMore}, filter.query);

  function reload(withArchiveCount = false) {
    selection.end();
    restart();
    if (withArchiveCount) archive.reload();
  }
  useAppEvent('LoadInvoices', 'InvoiceList', reload);
  useAppEvent('InvoicePayment', 'InvoiceList', () => reload());
  useAppEvent('InvoiceFeedbackGiven', 'InvoiceList', ({invoiceId, isPositive}) =>
    changeItems((rows) =>
      rows.map((row) =>
        isSameId(row.InvoiceId, invoiceId)
          ? {...row, FeedbackGiven: isPositive ? FeedbackMark.Positive : FeedbackMark.Negative}
          : row,
      ),
    ),
  );

  const canPaySeveral = isEmployer && tab === InvoiceTab.All && items.some((invoice) => invoice.IsPayable);

  return {
    tab,
    archiveCount,
    filter,
    selection,
    listProps,
    chooseTab(next: InvoiceTab) {
      if (next === tab) return;
      setTab(next);
      restoreArchiveCount(next);
    },
    openMore: () =>
      openMenu([
        canPaySeveral && {title: 'Pay Multiple Invoices', onPress: selection.start},
        isEmployer && {title: 'View Payment Methods', onPress: () => navigate('ViewAllPayMethods')},
        {title: 'View Cash Account', onPress: () => navigate('CashAccountHistory')},
      ]),
  };
}
