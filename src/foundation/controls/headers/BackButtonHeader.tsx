import {useState} from 'react';
import {Pressable, StyleSheet, TextInput, View, type StyleProp, type ViewStyle} from 'react-native';
import {useAppEvent} from '../../platform/appEvents';
import {goBack} from '../../platform/navigation';
import {useBackKey} from '../../platform/useBackKey';
import {useBackHandler} from '../../overlays/BackHandler';
import {TestIDType} from '../../theme/constants';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {CommonStyles, RuvoColor} from '../../theme/theme';
import {fieldStyles} from '../fields/fieldLook';
import {HeaderFrame, TitleBox, type HeaderFrameProps, type SubTitle} from './HeaderFrame';
import {RightOptions, type HeaderOptions} from './RightOptions';

interface Props extends HeaderFrameProps {
  title?: string;
  subTitle?: SubTitle;
  rightOptions?: HeaderOptions;
  rightOptionsContainerStyle?: StyleProp<ViewStyle>;
  showBackButton?: boolean;
  /** Replaces the default of going back one screen. */
  onBackPress?: () => void;
  searchEnabled?: boolean;
  searchDisabled?: boolean;
  searchPlaceholder?: string;
  /** Also called with "" when the search is cleared or closed. */
  onSearchTextChange?: (text: string) => void;
  onSubmitEditingSearch?: (text: string) => void;
  onCloseSearch?: () => void;
  /** Firing "clearBackSearch" with this tag closes the search. */
  eventTag?: string;
  /** More room for the title, less for the options. */
  increaseMiddleSpace?: boolean;
}

export function BackButtonHeader({
  title,
  subTitle,
  rightOptions,
  rightOptionsContainerStyle,
  showBackButton = true,
  onBackPress = goBack,
  searchEnabled,
  searchDisabled,
  searchPlaceholder = 'Search',
  onSearchTextChange,
  onSubmitEditingSearch,
  onCloseSearch,
  eventTag = 'BackSearch',
  increaseMiddleSpace,
  ...frame
}: Props) {
  const {isPreventingBack} = useBackHandler();
  const [isSearching, setIsSearching] = useState(false);
  const [text, setText] = useState('');

  function search(next: string) {
    setText(next);
    onSearchTextChange?.(next);
  }
  function endSearch() {
    setIsSearching(false);
    search('');
  }
  useAppEvent('clearBackSearch', eventTag, endSearch);
  function closeSearch() {
    endSearch();
    onCloseSearch?.();
  }
  useBackKey(() => {
    if (isSearching) closeSearch();
    return isSearching;
  });

  return (
    <HeaderFrame {...frame} rowStyle={styles.row}>
      <TitleBox
        title={title}
        subTitle={subTitle}
        inset={increaseMiddleSpace ? 55 : 80}
        titleTestID={TestIDType.Text + 'HeaderTitle'}
        subTitleTestID={TestIDType.Text + 'HeaderSubTitle'}
        subTitleLines={1}
      />
      {showBackButton ? (
        <Pressable
          role="button"
          aria-label="Back"
          style={styles.back}
          onPress={() => !isPreventingBack && onBackPress()}
          testID={TestIDType.Action + 'HeaderBack'}
        >
          <RuvoIcon name="chevron-left" size={24} color={RuvoColor.PRIMARY} />
        </Pressable>
      ) : (
        <View style={styles.back} />
      )}
      <View style={styles.end}>
        <RightOptions options={rightOptions} containerStyle={rightOptionsContainerStyle} />
        {searchEnabled && (
          <Pressable
            role="button"
            aria-label={searchPlaceholder}
            hitSlop={10}
            disabled={searchDisabled}
            style={styles.searchButton}
            onPress={() => setIsSearching(true)}
            testID={TestIDType.Action + 'HeaderSearch'}
          >
            <RuvoIcon name="search" size={24} color={searchDisabled ? RuvoColor.GREY300 : RuvoColor.PRIMARY} />
          </Pressable>
        )}
      </View>
      {isSearching && (
        <View style={styles.search}>
          <View style={styles.field}>
            <TextInput
              autoFocus
              autoCapitalize="none"
              maxLength={50}
              returnKeyType="search"
              aria-label={searchPlaceholder}
              placeholder={searchPlaceholder}
              placeholderTextColor={RuvoColor.GREY300}
              style={[CommonStyles.flex, fieldStyles.text, styles.text]}
              value={text}
              onChangeText={search}
              onSubmitEditing={() => onSubmitEditingSearch?.(text)}
              testID={TestIDType.TextInput + 'HeaderSearch'}
            />
            <Pressable
              role="button"
              aria-label="Close search"
              style={styles.closeSearch}
              onPress={closeSearch}
              testID={TestIDType.Action + 'HeaderCloseSearch'}
            >
              <RuvoIcon name="cross" size={24} color={RuvoColor.BLACK} />
            </Pressable>
          </View>
        </View>
      )}
    </HeaderFrame>
  );
}

const styles = StyleSheet.create({
  row: {paddingStart: 6, paddingEnd: 16},
  back: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  end: {flexDirection: 'row', alignItems: 'center'},
  searchButton: {marginStart: 10},
  search: {
    position: 'absolute',
    start: 55,
    end: 16,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    backgroundColor: RuvoColor.WHITE,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderWidth: 1,
    borderColor: RuvoColor.GREY400,
    borderRadius: 4,
  },
  text: {height: '100%', minWidth: 0, paddingStart: 12, paddingVertical: 0},
  closeSearch: {paddingHorizontal: 9, paddingVertical: 9},
});
