import type {CategoryCount} from '@/api/records/freelancers';
import {ALL_CATEGORIES} from '@/foundation/tables/categories';
import type {CategoryChoice} from './searchFilters';

type Row = CategoryChoice['category'];

/**
 * The first row of a list stands for the whole of its parent: it has no search name, or that of a row further up. It
 * narrows nothing down.
 */
const standsForAll = (row: Row, above: readonly Row[]) =>
  !row.Value || [...ALL_CATEGORIES, ...above].some(({Value}) => Value === row.Value);

/** What the screen searches by, from where the user stands in the sheet. */
export function finishChoice(choice: CategoryChoice): CategoryChoice {
  const {category, subCategories = [], subSubCategories = []} = choice;
  const subCategory = choice.subCategory && !standsForAll(choice.subCategory, []) ? choice.subCategory : undefined;
  const subSubCategory =
    subCategory && choice.subSubCategory && !standsForAll(choice.subSubCategory, subCategories)
      ? choice.subSubCategory
      : undefined;
  const level = !subCategory ? 0 : subSubCategories.length ? 2 : 1;
  return {
    category,
    subCategory,
    subSubCategory,
    level,
    subCategories,
    subSubCategories: level === 2 ? subSubCategories : undefined,
    isSelected: !!category.Value,
  };
}

/** Another row empties what hung below the old one. A row with a search name leads one level down. */
export function chooseRow(choice: CategoryChoice, row: Row): CategoryChoice {
  const {category, subCategory, subCategories, subSubCategories, level = 0} = choice;
  if (level === 0) return {category: row, level: row.Value ? 1 : 0};
  if (level === 1) return {category, subCategories, subCategory: row as CategoryCount, level: row.Value ? 2 : 1};
  return {category, subCategories, subCategory, subSubCategories, subSubCategory: row as CategoryCount, level};
}

export function stepBack({category, subCategory, subCategories, level}: CategoryChoice): CategoryChoice {
  return level === 2 ? {category, subCategory, subCategories, level: 1} : {category, level: 0};
}
