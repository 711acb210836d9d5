import {ALL_CATEGORIES, type Category} from '@/foundation/tables/categories';
import {CategoryItem} from './CategoryItem';
import {SelectionError, SelectionFrame, SelectionTitle} from './SelectionFrame';
import {useChoice} from './useChoice';

const ANY_CATEGORY_ID = 10;
const OTHER_CATEGORY_ID = 1900;
const categories = ALL_CATEGORIES.filter(({Id}) => Id !== ANY_CATEGORY_ID);

/** "Other" has no sub-categories, so a wizard skips that step. */
export const isOtherCategory = ({Id}: Category) => Id === OTHER_CATEGORY_ID;

interface Props {
  category?: Category;
  /** "Continue" was pressed with this row chosen. */
  onSelect: (category: Category) => void;
}

export function CategorySelectionComponent({category, onSelect}: Props) {
  const {chosen, choose, isMissing, confirm} = useChoice(category, onSelect);
  return (
    <SelectionFrame
      top={
        <>
          <SelectionTitle title="Select Category" />
          <SelectionError message={isMissing && 'Please select a category'} />
        </>
      }
      onContinue={confirm}
    >
      {categories.map((item) => (
        <CategoryItem key={item.Id} item={item} selectedCategory={chosen} onSelect={choose} />
      ))}
    </SelectionFrame>
  );
}
