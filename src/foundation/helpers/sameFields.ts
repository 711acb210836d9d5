/** A `memo` comparator over the rendered fields. Lists reload often, and most rows come back unchanged. */
export const haveSameFields = <Item>(one: Item, other: Item, fields: readonly (keyof Item)[]) =>
  fields.every((field) => one[field] === other[field]);
