import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {matching} from '@/foundation/controls/fields/dropDownItems';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {Search} from '@/foundation/controls/fields/Search';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {isSameId} from '@/foundation/helpers/ids';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import type {CountryStateItem} from '@/api/KycService';

interface Props {
  data: readonly CountryStateItem[];
  selectedItem?: CountryStateItem;
  isCountry: boolean;
  onSelectItem: (item: CountryStateItem) => void;
}

/** Sheet content: a searchable list of countries or states. */
export function CountryStatePicker({data, selectedItem, isCountry, onSelectItem}: Props) {
  const [search, setSearch] = useState('');
  const kind = isCountry ? 'Country' : 'State';
  const found = matching(data, search, {text: ({Name}) => Name});

  return (
    <SheetFrame title={`Select ${kind}`} titleTestID={TestIDType.Text + 'CSPicker'}>
      <View style={styles.search}>
        <Search placeholder={`Search ${kind}`} onEnter={setSearch} dynamicSearchEnabled />
      </View>
      <RuvoFlatList
        data={found}
        keyExtractor={({Id}) => String(Id)}
        ListEmptyComponent={
          <EmptyView
            title={`This ${kind.toLowerCase()} can not be found`}
            titleTestID={TestIDType.Error + 'CSPicker'}
          />
        }
        renderItem={({item}) => (
          <RuvoRadioButton
            title={item.Name}
            isSelected={isSameId(item.Id, selectedItem?.Id)}
            onPress={() => onSelectItem(item)}
            radioStyle={styles.row}
            textStyle={TextStyle.REGULAR_LARGE}
          />
        )}
        testID={TestIDType.List + 'CSPicker'}
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: 16, paddingBottom: 8},
  row: {minHeight: 48, paddingHorizontal: 16},
});
