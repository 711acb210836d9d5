/** For skills that the server sends as one comma-separated text. */
export const splitSkills = (text?: string | null) => (text ?? '').split(',').filter((skill) => skill.trim());

/** The rows of a two-column grid. The last one may lack its second item. */
export const inPairs = <Item>(items: readonly Item[]) =>
  items.flatMap((item, index): [Item, Item | undefined][] => (index % 2 ? [] : [[item, items[index + 1]]]));
