import {useRef, useState} from 'react';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {InvoicesService} from '@/api/InvoicesService';
import {addDaysToDate, date} from '@/foundation/helpers/dates';
import {downloadFile} from '@/foundation/media/downloadFile';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {setCashAccountBalance, setUserCashAccounId} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import type {DateRangeOption, SingleOption} from '@/widgets/filters/filterOptions';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import {activityTypes, countChanges, getDefaultFilter, type HistoryFilter} from './historyFilter';

const formatDay = (day: Date) => date(day, 'dateQueryFormat');

export function useCashAccountHistory() {
  const dispatch = useAppDispatch();
  const modal = useModal();
  const showError = useShowError();
  const openMenu = useActionMenu();
  const openFilterSheet = useFilterSheet();
  const [defaults] = useState(getDefaultFilter);
  const [filter, setFilter] = useState(defaults);
  const [account, setAccount] = useState<{id: number; balance: number}>();
  const lastPage = useRef(1);

  const {items, listProps, reload, restart} = usePagedList(
    async (page, cancelToken) => {
      lastPage.current = page;
      // The server leaves the last day out.
      const range = [formatDay(filter.fromDate), formatDay(addDaysToDate(new Date(filter.toDate), 1))] as const;
      const answer = unwrap(await InvoicesService.getTransactionHistory(filter.type, ...range, page, cancelToken));
      if (hasFailed(answer)) return answer;
      const {History, CashAccountID, TotalBalance, TotalItems} = answer.data;
      if (page === 1 && !cancelToken.aborted) {
        setAccount({id: CashAccountID, balance: TotalBalance});
        // The negative-balance alert needs the account's id to open the funding screen.
        dispatch(setUserCashAccounId(CashAccountID));
        // The drawer's balance is as old as the session, and money may have come in since.
        if (Number.isFinite(TotalBalance)) dispatch(setCashAccountBalance(TotalBalance));
      }
      return {items: History ?? [], total: TotalItems};
    },
    // An entry has no id of its own.
    {keyOf: (entry) => [entry.BatchID, entry.Date, entry.TransactionCategory, entry.Amount, entry.Balance].join()},
  );

  useAppEvent('AddFundsCash', 'CashAccount', reload);
  useAppEvent('ResetCashAccount', 'CashAccount', () => {
    setFilter(defaults);
    reload();
  });

  function applyFilter(next: HistoryFilter) {
    setFilter(next);
    restart();
  }

  function chooseFilter() {
    // The sheet writes into these copies; only "Apply" takes them over.
    const type: SingleOption = {type: 'single', title: 'Type', options: activityTypes, filterType: filter.type};
    const {fromDate, toDate} = filter;
    const days: DateRangeOption = {type: 'daterange', title: 'Date Range', fromDate, toDate};
    openFilterSheet({
      title: 'Filter Transactions',
      options: [type, days],
      onApply: () =>
        applyFilter({type: type.filterType ?? 0, fromDate: days.fromDate ?? fromDate, toDate: days.toDate ?? toDate}),
      onClear: () => applyFilter(defaults),
    });
  }

  async function download(generate: typeof InvoicesService.downloadTransactionHistoryCSV) {
    const {type, fromDate, toDate} = filter;
    const range = {FromDate: fromDate.toISOString(), ToDate: toDate.toISOString()};
    const file = unwrap(await generate({ActiveTab: type, ...range, PageNumber: lastPage.current, PageSize: 0}));
    if (hasFailed(file)) return showError(file);
    await downloadFile(file.data, `CashAccount${formatDay(fromDate)}-To-${formatDay(toDate)}`);
  }

  const chooseExport = () =>
    openMenu(
      [
        {
          title: 'Download as CSV',
          onPress: () => withProgress(modal, download(InvoicesService.downloadTransactionHistoryCSV)),
        },
        {
          title: 'Download as PDF',
          onPress: () => withProgress(modal, download(InvoicesService.downloadTransactionHistoryPDF)),
        },
      ],
      {title: 'Download'},
    );

  return {
    account,
    listProps,
    canExport: items.length > 0,
    filterCount: countChanges(filter, defaults),
    chooseFilter,
    chooseExport,
  };
}
