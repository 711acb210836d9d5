/** For a list from the server, which can be `null` or hold `null`s. */
export const withoutNulls = <Item>(list?: readonly (Item | null)[] | null) =>
  (list ?? []).filter((item) => item !== null);
