import {useEffect, useRef, useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {Search} from '@/foundation/controls/fields/Search';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useNewestAnswer} from '@/api/hooks/requests';
import {errorText} from '@/api/http/clients';
import type {PlaceSuggestion} from '@/api/records/places';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {getPlaceAutoComplete, onPlaceSelected, type PlaceAddress} from './places';

interface Props {
  marginTop?: number;
  onAddress: (address: PlaceAddress) => void;
}

/** A field that opens the place search. */
export function PlaceAutoCompleteSuggestions({marginTop, onAddress}: Props) {
  const sheet = useBottomSheet();
  // The sheet keeps the `onClose` that it was opened with, while the form goes on loading its countries.
  const latestOnAddress = useRef(onAddress);
  useEffect(() => {
    latestOnAddress.current = onAddress;
  });

  const openSearch = () =>
    sheet.open({
      avoidKeyboard: true,
      content: <PlaceAutoCompleteSuggestionsBottomSheet />,
      onClose: (address?: PlaceAddress) => address && latestOnAddress.current(address),
    });

  return (
    <RuvoTextInput
      editable={false}
      onPress={openSearch}
      placeholder="Search Address"
      leftIcon="search"
      containerStyle={{marginTop}}
      testID={TestIDType.TextInput + 'SearchAddress'}
    />
  );
}

/** Closes its sheet with the chosen address. */
function PlaceAutoCompleteSuggestionsBottomSheet() {
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const ask = useNewestAnswer();
  const [query, setQuery] = useState('');
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>();
  const [error, setError] = useState<string>();

  // Not `useRequest`: the previous suggestions stay on screen while the user types on.
  async function search(text: string) {
    setQuery(text);
    setError(undefined);
    const answer = await ask((cancelToken) => getPlaceAutoComplete(text, cancelToken));
    if (!answer) return;
    if ('data' in answer) return setSuggestions(answer.data);
    setError(errorText(answer));
  }

  async function choose({Key}: PlaceSuggestion) {
    const address = await withProgress(modal, onPlaceSelected({placeId: Key}));
    if (Object.keys(address).length > 0) sheet.close(address);
    else snackBar.show({message: 'This address did not load. Please try again.'});
  }

  return (
    <SheetFrame title="Search Address">
      <View style={styles.search}>
        <Search placeholder="Search Address" onEnter={search} dynamicSearchEnabled autoFocus />
      </View>
      <RuvoFlatList
        data={error ? [] : suggestions}
        error={error}
        onRetry={() => search(query)}
        keyExtractor={({Key}) => Key}
        ListEmptyComponent={
          <EmptyView title="This location can not be found" titleTestID={TestIDType.Error + 'Location'} />
        }
        renderItem={({item}) => (
          <Pressable
            role="button"
            onPress={() => choose(item)}
            style={({pressed}) => [styles.row, pressed && styles.pressed]}
          >
            <Text numberOfLines={2} style={TextStyle.REGULAR_LARGE}>
              {item.Value}
            </Text>
          </Pressable>
        )}
        testID={TestIDType.List + 'Locations'}
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: 16, paddingBottom: 8},
  row: {minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8},
  pressed: {backgroundColor: RuvoColor.GREY100},
});
