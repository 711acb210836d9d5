import {isSameId} from '@/foundation/helpers/ids';
import type {Category} from '@/foundation/tables/categories';
import type {SubCategory} from './CategoryItem';
import {isOtherCategory} from './CategorySelectionComponent';
import type {useSkillLists} from './useSkillLists';

export interface CategoryChoice {
  Category?: Category;
  SubCategory?: SubCategory;
  /** A stored record's id; it is resolved to `SubCategory` once the category's list has loaded. */
  SubCategoryID?: number;
}

interface Wizard extends ReturnType<typeof useSkillLists> {
  choice: CategoryChoice;
  /** Merges into the wizard's record. */
  change: (fields: Partial<CategoryChoice>) => void;
  goTo: (step: 'subCategory' | 'skills') => void;
}

/**
 * The props that tie the three selection components to a wizard's state. Another category or sub-category empties what
 * is offered, but never the skills that are already selected.
 */
export function getSelectionProps({choice, change, goTo, ...lists}: Wizard) {
  const {subCategories, setSubCategories, skills, setSkills, matchingSkills, selectedSkills, setSelectedSkills} = lists;

  function confirmCategory(category: Category) {
    const isOther = isOtherCategory(category);
    if (isOther || category.Id !== choice.Category?.Id) {
      setSubCategories(undefined);
      setSkills([]);
      change({Category: category, SubCategory: undefined});
    }
    goTo(isOther ? 'skills' : 'subCategory');
  }

  function keepList(list?: SubCategory[]) {
    setSubCategories(list);
    if (!list || !choice.SubCategoryID) return;
    change({SubCategory: list.find(({Id}) => isSameId(Id, choice.SubCategoryID)), SubCategoryID: undefined});
  }

  function confirmSubCategory(subCategory: SubCategory) {
    if (subCategory.Id !== choice.SubCategory?.Id) setSkills([]);
    change({SubCategory: subCategory});
    goTo('skills');
  }

  const clear = (isCategoryToo: boolean) =>
    change({Category: isCategoryToo ? undefined : choice.Category, SubCategory: undefined});

  return {
    categoryStep: {category: choice.Category, onSelect: confirmCategory},
    subCategoryStep: {
      selectedCategory: choice.Category,
      subCategory: choice.SubCategory,
      subCategories,
      setSubCategories: keepList,
      onSelect: confirmSubCategory,
      onClear: () => clear(true),
    },
    skillsStep: {
      selectedCategory: choice.Category,
      selectedSubCategory: choice.SubCategory,
      skills,
      setSkills,
      matchingSkills,
      selectedSkills,
      setSelectedSkills,
      onClear: clear,
    },
  };
}
