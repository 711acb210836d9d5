import {z} from 'zod';
import {filled, id, oneOf} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {categories, findSkill, skills, subCategories} from '../world/categories';

const OTHER = 1900;

/** The position of a job or a service in the category tree. A skill that the user typed has the key -1. */
export const Classification = {
  CategoryID: oneOf(categories.map((category) => category.id)),
  SubCategoryID: id.optional(),
  Skills: z.array(z.strictObject({key: oneOf([-1, ...skills.map((skill) => skill.id)]), value: filled})),
};

export function readClassification({CategoryID, SubCategoryID, Skills}: z.output<z.ZodObject<typeof Classification>>) {
  const subCategory = subCategories.find((one) => one.id === SubCategoryID);
  if (CategoryID === OTHER ? SubCategoryID !== undefined : subCategory?.categoryId !== CategoryID)
    refuse('SubCategoryID: does not belong to the category');
  return {categoryId: CategoryID, subCategoryId: subCategory?.id ?? 0, skills: Skills.map(({value}) => value)};
}

export const skillRows = (names: string[]) => names.map((Name) => ({ID: findSkill(Name)?.id ?? -1, Name}));
