import {isSameId} from '@/foundation/helpers/ids';
import {navigate} from '@/foundation/platform/navigation';
import type {Category} from '@/foundation/tables/categories';
import type {SubCategory} from '../selection/CategoryItem';
import {CategorySelectionComponent, isOtherCategory} from '../selection/CategorySelectionComponent';
import {SkillsSelectionComponent} from '../selection/SkillsSelectionComponent';
import {SubCategorySelectionComponent} from '../selection/SubCategorySelectionComponent';
import {PostJobHeader} from '../wizard/PostJobHeader';
import {usePostJob} from '../wizard/PostJobProvider';

// Another category or sub-category empties what is offered, but never the skills that are already selected.

export function PostJobCategorySelection() {
  const {jobData, setParitalJobData, setSubCategories, setSkills} = usePostJob();

  function onSelect(category: Category) {
    const isOther = isOtherCategory(category);
    if (isOther || category.Id !== jobData.Category?.Id) {
      setSubCategories(undefined);
      setSkills([]);
      setParitalJobData({Category: category, SubCategory: undefined});
    }
    navigate(isOther ? 'PostJobSkillsSelection' : 'PostJobSubCategorySelection');
  }

  return (
    <>
      <PostJobHeader step={1} />
      <CategorySelectionComponent category={jobData.Category} onSelect={onSelect} />
    </>
  );
}

export function PostJobSubCategorySelection() {
  const {jobData, setParitalJobData, subCategories, setSubCategories, setSkills} = usePostJob();

  function keepList(list?: SubCategory[]) {
    setSubCategories(list);
    if (!list || !jobData.SubCategoryID) return;
    const SubCategory = list.find(({Id}) => isSameId(Id, jobData.SubCategoryID));
    setParitalJobData({SubCategory, SubCategoryID: undefined});
  }

  function onSelect(subCategory: SubCategory) {
    if (subCategory.Id !== jobData.SubCategory?.Id) setSkills([]);
    setParitalJobData({SubCategory: subCategory});
    navigate('PostJobSkillsSelection');
  }

  return (
    <>
      <PostJobHeader step={2} />
      <SubCategorySelectionComponent
        selectedCategory={jobData.Category}
        subCategory={jobData.SubCategory}
        subCategories={subCategories}
        setSubCategories={keepList}
        onSelect={onSelect}
        onClear={() => setParitalJobData({Category: undefined, SubCategory: undefined})}
      />
    </>
  );
}

export function PostJobSkillsSelection() {
  const {jobData, setParitalJobData, skills, setSkills, matchingSkills, selectedSkills, setSelectedSkills} =
    usePostJob();
  const {Category, SubCategory} = jobData;
  return (
    <>
      <PostJobHeader step={3} />
      <SkillsSelectionComponent
        {...{skills, setSkills, matchingSkills, selectedSkills, setSelectedSkills}}
        selectedCategory={Category}
        selectedSubCategory={SubCategory}
        // In "Other", only the skills say what kind of work it is.
        selectSkillsTitle={SubCategory ? 'Select skills required (optional)' : 'Select Skills'}
        minSkills={SubCategory ? 0 : 1}
        onClear={(isCategoryToo) =>
          setParitalJobData({Category: isCategoryToo ? undefined : Category, SubCategory: undefined})
        }
        onSelect={() => navigate('PostJobPaymentInfo')}
      />
    </>
  );
}
