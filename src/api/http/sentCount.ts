/** Only for lists that are shorter than the server sent them. */
const sentCounts = new WeakMap<readonly unknown[], number>();

/** How many rows the server sent, including the `null`s that the client has left out. Paging has to count them. */
export const sentCount = (rows: readonly unknown[]) => sentCounts.get(rows) ?? rows.length;

export function withSentCount<Row>(rows: Row[], count: number) {
  if (count !== rows.length) sentCounts.set(rows, count);
  return rows;
}
