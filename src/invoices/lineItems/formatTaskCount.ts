export const formatTaskCount = (count?: number | null) =>
  count && count > 1 ? `${count} Tasks` : `${count ?? 0} Task`;
