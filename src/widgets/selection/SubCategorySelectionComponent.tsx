import {useState} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {goBack} from '@/foundation/platform/navigation';
import type {Category} from '@/foundation/tables/categories';
import {CategoryItem, type SubCategory} from './CategoryItem';
import {EarlierChoice, SelectionError, SelectionFrame, SelectionTitle} from './SelectionFrame';
import {useChoice} from './useChoice';

interface Props {
  /** Absent only while the step is closing after "Clear". */
  selectedCategory?: Category;
  subCategory?: SubCategory;
  /** The wizard keeps the list; the step loads it when there is none. */
  subCategories?: SubCategory[];
  setSubCategories: (subCategories: SubCategory[] | undefined) => void;
  /** "Continue" was pressed with this row chosen. */
  onSelect: (subCategory: SubCategory) => void;
  /** The category was cleared; the step then closes itself. */
  onClear: () => void;
}

async function loadSubCategories(categoryId: number) {
  const answer = unwrapList(await JobsService.getSubcategory(categoryId));
  if (hasFailed(answer)) return answer;
  const data = answer.data.filter(({Id}) => Id !== 0);
  // The user cannot continue without a choice, so an empty list counts as a failure and offers a retry.
  return data.length ? {data} : unexpectedAnswer();
}

export function SubCategorySelectionComponent({selectedCategory, subCategories, setSubCategories, ...props}: Props) {
  const {chosen, choose, isMissing, confirm} = useChoice(props.subCategory, props.onSelect);
  const rows = subCategories?.length ? subCategories : undefined;
  const [needsList] = useState(!rows);
  const request = useRequest(() => loadSubCategories(selectedCategory!.Id), {
    enabled: needsList && !!selectedCategory,
    onLoaded: setSubCategories,
  });

  function clear() {
    props.onClear();
    setSubCategories(undefined);
    goBack();
  }

  return (
    <SelectionFrame
      top={
        <>
          {selectedCategory && (
            <EarlierChoice label="Category" value={selectedCategory.Key} name="ClearCategory" onClear={clear} />
          )}
          <SelectionTitle title="Select type of work" />
          <SelectionError message={isMissing && 'Please select the type of work'} />
        </>
      }
      onContinue={rows && confirm}
    >
      <WhenLoaded request={{...request, data: rows}}>
        {(list) =>
          list.map((item) => <CategoryItem key={item.Id} item={item} selectedCategory={chosen} onSelect={choose} />)
        }
      </WhenLoaded>
    </SelectionFrame>
  );
}
