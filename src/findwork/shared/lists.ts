import {sentCount} from '@/api/http/sentCount';

const PAGE_SIZE = 20;

/** Without `PageData`, a full page means that another may follow. */
export const hasMorePages = (rows: readonly unknown[], pageData?: {LastResult: number; TotalResults: number} | null) =>
  pageData ? pageData.LastResult < pageData.TotalResults : sentCount(rows) === PAGE_SIZE;

/**
 * A `memo` comparator for cards. Rows are replaced, never mutated, and a list that starts over has all new rows, so the
 * callbacks of a card with the same row are still good.
 */
export const isSameRow = <Props extends {item: unknown; index: number}>(before: Props, now: Props) =>
  before.item === now.item && before.index === now.index;
