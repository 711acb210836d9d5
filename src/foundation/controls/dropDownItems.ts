import {removeDiacritics} from '../helpers/text';

/** How to read an item of the caller's data, and how to make one of a typed text. */
export interface Fields<Item> {
  text: (item: Item) => string;
  value: (item: Item) => unknown;
  make: (text: string) => Item;
}

/** The typed text comes last, unless one of the items says the same. */
export function withTypedItem<Item>(items: readonly Item[], typed: string, {text, make}: Fields<Item>) {
  const isKnown = items.some((item) => text(item).toLowerCase() === typed.toLowerCase());
  return !typed.trim() || isKnown ? items : [...items, make(typed)];
}

const simple = (text: string) => removeDiacritics(text.toLowerCase()).replace(/\s/g, '');

export const matching = <Item>(items: readonly Item[], search: string, {text}: Fields<Item>) =>
  items.filter((item) => simple(text(item)).includes(simple(search)));

interface Choice<Item> {
  offered: readonly Item[];
  selected: readonly Item[];
  most: number;
}

/** The chosen items after a press on one of them, in the order of the list; undefined when there is no room for it. */
export function toggle<Item>(pressed: Item, {offered, selected, most}: Choice<Item>, {value}: Fields<Item>) {
  const values = new Set(selected.map(value));
  if (!values.delete(value(pressed))) {
    if (values.size >= most) return undefined;
    values.add(value(pressed));
  }
  return offered.filter((item) => values.has(value(item)));
}
