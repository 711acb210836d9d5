import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {TestIDType} from '@/foundation/theme/constants';
import {rowStyles} from './SelectionFrame';

export interface SubCategory {
  Id: number;
  Key: string;
}

interface Props<Item> {
  item: Item;
  selectedCategory?: Item;
  onSelect: (item: Item) => void;
}

/** A category or sub-category in its list. */
export const CategoryItem = <Item extends SubCategory>({item, selectedCategory, onSelect}: Props<Item>) => (
  <RuvoRadioButton
    title={item.Key}
    isSelected={item.Id === selectedCategory?.Id}
    onPress={() => onSelect(item)}
    radioStyle={rowStyles.row}
    textStyle={rowStyles.title}
    testID={`${TestIDType.RadioButton}Category${item.Id}`}
  />
);
