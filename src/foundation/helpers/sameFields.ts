/**
 * For `memo`: whether two records agree in the fields that are drawn. Lists load often, and nearly all of their rows
 * come back as they were.
 */
export const haveSameFields = <Item>(one: Item, other: Item, fields: readonly (keyof Item)[]) =>
  fields.every((field) => one[field] === other[field]);
