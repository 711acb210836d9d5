import {useState, type ReactNode} from 'react';
import {StyleSheet, Text, TextInput, View} from 'react-native';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {HeaderFrame} from '@/foundation/controls/headers/HeaderFrame';
import {goBack} from '@/foundation/platform/navigation';
import {useBackKey} from '@/foundation/platform/useBackKey';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {IconButton} from './IconButton';

interface HeaderSearch {
  /** Gets an empty text when the bar is closed. */
  onSearch: (text: string) => void;
  allSearchCount: number;
  /** Absent while there is no occurrence in that direction. */
  onPrevSearch?: () => void;
  onNextSearch?: () => void;
}

interface Props {
  leftIcon: ReactNode;
  title: string;
  subTitle?: string;
  search?: HeaderSearch;
  onMoreOptions?: () => void;
}

/** The top bar of a conversation and of a question board. */
export function MessageHeader({leftIcon, title, subTitle, search, onMoreOptions}: Props) {
  const [isSearching, setSearching] = useState(false);

  function closeSearch() {
    setSearching(false);
    search?.onSearch('');
  }
  useBackKey(() => {
    if (isSearching) closeSearch();
    return isSearching;
  });

  return (
    <HeaderFrame rowStyle={styles.row}>
      <IconButton icon="chevron-left" label="Back" name="HeaderBack" onPress={isSearching ? closeSearch : goBack} />
      {isSearching && search ? (
        <SearchBar {...search} onClose={closeSearch} />
      ) : (
        <>
          {leftIcon}
          <View style={styles.titles}>
            <Text
              role="heading"
              numberOfLines={1}
              style={TextStyle.MEDIUM_LARGE}
              testID={TestIDType.Text + 'HeaderTitle'}
            >
              {title}
            </Text>
            {!!subTitle && (
              <Text numberOfLines={1} style={styles.subTitle} testID={TestIDType.Text + 'HeaderSubTitle'}>
                {subTitle}
              </Text>
            )}
          </View>
          {search && <IconButton icon="search" label="Search" name="HeaderSearch" onPress={() => setSearching(true)} />}
          {onMoreOptions && <IconButton icon="more" label="More Options" name="MoreOptions" onPress={onMoreOptions} />}
        </>
      )}
    </HeaderFrame>
  );
}

function SearchBar({
  onSearch,
  allSearchCount,
  onPrevSearch,
  onNextSearch,
  onClose,
}: HeaderSearch & {onClose: () => void}) {
  const [text, setText] = useState('');
  return (
    <>
      <View style={styles.field}>
        <TextInput
          autoFocus
          autoCapitalize="none"
          returnKeyType="search"
          aria-label="Search"
          placeholder="Search"
          placeholderTextColor={RuvoColor.GREY400}
          style={[CommonStyles.flex, fieldStyles.text, styles.input]}
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => onSearch(text)}
          testID={TestIDType.TextInput + 'HeaderSearch'}
        />
        <IconButton
          icon="cross"
          label="Close search"
          name="HeaderCloseSearch"
          color={RuvoColor.BLACK}
          onPress={onClose}
        />
      </View>
      <IconButton
        icon="chevron-up"
        label="Previous match"
        name="PrevSearch"
        disabled={!onPrevSearch}
        onPress={() => onPrevSearch?.()}
      />
      <Text aria-live="polite" style={TextStyle.MEDIUM_MEDIUM} testID={TestIDType.Text + 'SearchCount'}>
        {allSearchCount}
      </Text>
      <IconButton
        icon="chevron-down"
        label="Next match"
        name="NextSearch"
        disabled={!onNextSearch}
        onPress={() => onNextSearch?.()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {paddingStart: 8, paddingEnd: 6},
  titles: {flex: 1, gap: 2, marginStart: 10, marginEnd: 4},
  subTitle: {...TextStyle.REGULAR_SMALL, lineHeight: 16, color: RuvoColor.GREY400},
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderWidth: 1,
    borderColor: RuvoColor.GREY400,
    borderRadius: 4,
  },
  input: {height: '100%', minWidth: 0, paddingStart: 12, paddingVertical: 0},
});
