import {useState} from 'react';
import {Image, Pressable, StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {useIsIgnoringTaps} from '@/foundation/controls/buttons/secondTap';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {Search} from '@/foundation/controls/fields/Search';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import type {Country} from '@/foundation/tables/countries';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectBannedCountriesList} from '@/shell/store/slices';
import {findCountries} from './phoneRules';

interface Props {
  onSelectCountry: (country: Country) => void;
}

/** Sheet content: a searchable list of countries with their dial codes. */
export function CountryCodePicker({onSelectCountry}: Props) {
  const banned = useSelector(selectBannedCountriesList);
  const [search, setSearch] = useState('');
  const isIgnoringTaps = useIsIgnoringTaps();

  return (
    <SheetFrame title="Select Country">
      <View style={styles.search}>
        <Search placeholder="Search Country" onEnter={setSearch} dynamicSearchEnabled />
      </View>
      <View style={CommonStyles.flex} testID={TestIDType.List + 'Countries'}>
        <RuvoFlatList
          data={findCountries(search, banned)}
          keyExtractor={({code}) => code}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            <Text style={styles.empty} testID={TestIDType.Error + 'Country'}>
              This country can not be found
            </Text>
          }
          renderItem={({item}) => (
            <Pressable
              role="button"
              pointerEvents={isIgnoringTaps ? 'none' : undefined}
              style={({pressed}) => [styles.row, pressed && styles.pressed]}
              onPress={() => onSelectCountry(item)}
            >
              <Image source={item.flag} style={countryFlag} />
              <Text style={[TextStyle.REGULAR_LARGE, CommonStyles.flex]}>{item.name}</Text>
              <Text style={styles.dialCode}>{item.dialCode}</Text>
            </Pressable>
          )}
        />
      </View>
    </SheetFrame>
  );
}

export const countryFlag = {width: 25, height: 20} as const;

const styles = StyleSheet.create({
  search: {paddingHorizontal: 16, paddingBottom: 8},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 16, paddingVertical: 8},
  pressed: {backgroundColor: RuvoColor.GREY100},
  dialCode: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400},
  empty: {
    ...TextStyle.REGULAR_LARGE,
    alignSelf: 'stretch',
    margin: 16,
    padding: 16,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 4,
  },
});
