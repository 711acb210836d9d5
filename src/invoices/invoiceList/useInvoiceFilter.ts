import {useState} from 'react';
import {useSelector} from 'react-redux';
import {selectWorkRoomJobId, setWorkRoomJobId} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {useFilterSheet} from '@/widgets/filters/useFilterSheet';
import {emptyGroups, InvoiceTab, readGroups, type FilterGroups} from './invoiceFilter';

/** A new tab clears the filter, unless a work room's job is set: its id becomes the keyword and the rest stays. */
function startFilter(tab: InvoiceTab, jobId: number, earlier = emptyGroups()) {
  const kept = jobId ? {...earlier, keyword: {...earlier.keyword, text: String(jobId)}} : emptyGroups();
  const groups: FilterGroups = {...kept, status: {...kept.status, hide: tab === InvoiceTab.Archive}};
  return {tab, jobId, groups, ...readGroups(groups, tab)};
}

/** The list's query. It is a new object whenever the filter is applied or cleared, or the tab changes. */
export function useInvoiceFilter(tab: InvoiceTab, onClear: () => void) {
  const dispatch = useAppDispatch();
  const openSheet = useFilterSheet();
  const jobId = useSelector(selectWorkRoomJobId);
  const [filter, setFilter] = useState(() => startFilter(tab, jobId));
  if (filter.tab !== tab || filter.jobId !== jobId) setFilter(startFilter(tab, jobId, filter.groups));

  const open = () =>
    openSheet({
      title: 'Filter Invoices',
      options: Object.values(filter.groups),
      onApply: () => setFilter((now) => ({...now, ...readGroups(now.groups, now.tab)})),
      onClear() {
        // The work room's job stays in the store, even between visits of the tab, until it is cleared here.
        dispatch(setWorkRoomJobId(0));
        setFilter(startFilter(tab, 0));
        onClear();
      },
    });

  return {query: filter.query, count: filter.count, open};
}
