import {removeDiacritics} from '../../helpers/text';

/** Accessors for the caller's items, and a factory for a typed one. */
export interface Fields<Item> {
  text: (item: Item) => string;
  value: (item: Item) => unknown;
  make: (text: string) => Item;
}

/** Appends the typed text as an item, unless an item already has that label. */
export function withTypedItem<Item>(items: readonly Item[], typed: string, {text, make}: Fields<Item>) {
  const isKnown = items.some((item) => text(item).toLowerCase() === typed.toLowerCase());
  return !typed.trim() || isKnown ? items : [...items, make(typed)];
}

const simple = (text: string) => removeDiacritics(text.toLowerCase()).replace(/\s/g, '');

/** Ignores case, accents and spaces. */
export const matching = <Item>(items: readonly Item[], search: string, {text}: Pick<Fields<Item>, 'text'>) =>
  items.filter((item) => simple(text(item)).includes(simple(search)));

interface Choice<Item> {
  offered: readonly Item[];
  selected: readonly Item[];
  most: number;
}

/** The selection after pressing an item, in list order; undefined if the maximum is reached. */
export function toggle<Item>(pressed: Item, {offered, selected, most}: Choice<Item>, {value}: Fields<Item>) {
  const values = new Set(selected.map(value));
  if (!values.delete(value(pressed))) {
    if (values.size >= most) return undefined;
    values.add(value(pressed));
  }
  return offered.filter((item) => values.has(value(item)));
}
