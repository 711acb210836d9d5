import type {CategoryCount} from '@/api/records/freelancers';
import {ALL_CATEGORIES} from '@/foundation/tables/categories';
import type {CategoryChoice} from './searchFilters';

type Row = CategoryChoice['category'];

/** A list's first row is its "all" row: it has no slug, or repeats an ancestor's, and does not narrow the search. */
const isAllRow = (row: Row, ancestors: readonly Row[]) =>
  !row.Value || [...ALL_CATEGORIES, ...ancestors].some(({Value}) => Value === row.Value);

/** The filter to apply for the sheet's current selection. */
export function finishChoice(choice: CategoryChoice): CategoryChoice {
  const {category, subCategories = [], subSubCategories = []} = choice;
  const subCategory = choice.subCategory && !isAllRow(choice.subCategory, []) ? choice.subCategory : undefined;
  const subSubCategory =
    subCategory && choice.subSubCategory && !isAllRow(choice.subSubCategory, subCategories)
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

/** Choosing another row clears the levels below it. A row with a slug opens the next level. */
export function chooseRow(choice: CategoryChoice, row: Row): CategoryChoice {
  const {category, subCategory, subCategories, subSubCategories, level = 0} = choice;
  if (level === 0) return {category: row, level: row.Value ? 1 : 0};
  if (level === 1) return {category, subCategories, subCategory: row as CategoryCount, level: row.Value ? 2 : 1};
  return {category, subCategories, subCategory, subSubCategories, subSubCategory: row as CategoryCount, level};
}

export function stepBack({category, subCategory, subCategories, level}: CategoryChoice): CategoryChoice {
  return level === 2 ? {category, subCategory, subCategories, level: 1} : {category, level: 0};
}
