import {useRef, useState} from 'react';
import {
  Pressable,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle as TextLook,
  type ViewStyle,
} from 'react-native';
import {windowLeft} from '../../platform/windowLeft';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {DropDownList, type Box} from './DropDownList';
import {toggle, withTypedItem, type Fields} from './dropDownItems';
import {fieldStyles} from './fieldLook';
import {ignoreSecondTap} from '../buttons/secondTap';

interface Common<Item> {
  data?: readonly Item[];
  /** The fields that hold an item's label and value. */
  labelField?: keyof Item & string;
  valueField?: keyof Item & string;
  /** The chosen item or its value. */
  defaultValue?: Item | Item[keyof Item] | null;
  /** In multi-select, the selected items. Otherwise items to mark as taken. */
  selectedItems?: readonly Item[];
  maxSelect?: number;
  'aria-label'?: string;
  placeholder?: string;
  /** Multi-select only: shown instead of the placeholder, such as "3 time zones". */
  multiSelectText?: string;
  placeholderTextColor?: string;
  searchEnabled?: boolean;
  searchPlaceholder?: string;
  onChangeText?: (search: string) => void;
  /** Offers the typed text as one more item, with the value -1. */
  addCustomItem?: boolean;
  /** The maximum length of the search text. */
  maxLength?: number;
  emptyListText?: string;
  /** Lets the caller load the items lazily. */
  onOpen?: () => void;
  disable?: boolean;
  errorMsg?: string;
  /** A red border without a message. */
  isError?: boolean;
  /** By default the list opens on the side with more room. */
  dropdownPosition?: 'auto' | 'top' | 'bottom';
  testID?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextLook>;
  selectedTextStyle?: StyleProp<TextLook>;
  rightIconColor?: string;
}
type Props<Item> = Common<Item> &
  (
    {isMultiSelect?: false; onChange?: (item: Item) => void} | {isMultiSelect: true; onChange?: (items: Item[]) => void}
  );

/** A field that opens a list to choose from. */
export function DropDownPicker<Item extends object>({
  data = [],
  labelField = 'label' as keyof Item & string,
  valueField = 'value' as keyof Item & string,
  defaultValue,
  selectedItems,
  maxSelect,
  'aria-label': label,
  placeholder,
  multiSelectText,
  placeholderTextColor = RuvoColor.GREY400,
  searchEnabled = false,
  searchPlaceholder = 'Type Something...',
  onChangeText,
  addCustomItem = false,
  maxLength = 50,
  emptyListText,
  onOpen,
  disable = false,
  errorMsg,
  isError = false,
  dropdownPosition,
  testID = '',
  style,
  containerStyle,
  itemTextStyle,
  selectedTextStyle = TextStyle.REGULAR_LARGE,
  rightIconColor = RuvoColor.PRIMARY,
  ...choice
}: Props<Item>) {
  const box = useRef<View>(null);
  /** Set while the list is open. */
  const [place, setPlace] = useState<Box>();
  const [search, setSearch] = useState('');

  const fields: Fields<Item> = {
    text: (item) => String(item[labelField] ?? ''),
    value: (item) => item[valueField],
    make: (text) => ({[labelField]: text, [valueField]: -1}) as Item,
  };
  const isItem = typeof defaultValue === 'object' && defaultValue !== null;
  const chosenValue = isItem ? fields.value(defaultValue as Item) : defaultValue;
  const chosen =
    data.find((item) => fields.value(item) === chosenValue) ?? (isItem ? (defaultValue as Item) : undefined);
  const shownText = chosen ? fields.text(chosen) : (choice.isMultiSelect && multiSelectText) || placeholder;
  const offered = addCustomItem ? withTypedItem(data, search, fields) : data;

  const measure = () =>
    box.current?.measureInWindow((x, y, width, height) => setPlace({x: x - windowLeft(), y, width, height}));

  function close() {
    ignoreSecondTap();
    setPlace(undefined);
    // Keep the search text if it is offered as an item or the caller tracks it.
    if (!addCustomItem && !onChangeText) setSearch('');
  }

  function choose(item: Item) {
    close();
    if (!choice.isMultiSelect) choice.onChange?.(item);
    else {
      const next = toggle(item, {offered, selected: selectedItems ?? [], most: maxSelect || 5}, fields);
      if (next) choice.onChange?.(next);
    }
  }

  return (
    <View style={containerStyle}>
      <Pressable
        ref={box}
        role="combobox"
        aria-label={[label, shownText].filter(Boolean).join(', ')}
        aria-expanded={!!place}
        disabled={disable}
        onPress={() => {
          onOpen?.();
          measure();
        }}
        style={[
          fieldStyles.box,
          styles.box,
          {borderColor: errorMsg || isError ? RuvoColor.DARK_RED : RuvoColor.GREY300},
          style,
        ]}
        testID={testID}
      >
        <Text
          numberOfLines={1}
          style={[
            styles.text,
            chosen
              ? selectedTextStyle
              : [TextStyle.REGULAR_LARGE, !(choice.isMultiSelect && multiSelectText) && {color: placeholderTextColor}],
          ]}
        >
          {shownText}
        </Text>
        <RuvoIcon name={place ? 'chevron-up' : 'chevron-down'} size={20} color={rightIconColor} />
      </Pressable>
      {!!errorMsg && (
        <Text aria-live="polite" style={[fieldStyles.error, {marginTop: 8}]}>
          {errorMsg}
        </Text>
      )}
      {place && (
        <DropDownList
          place={place}
          onMoved={measure}
          position={dropdownPosition}
          items={offered}
          fields={fields}
          isChosen={(item) =>
            item === chosen || !!selectedItems?.some((other) => fields.text(other) === fields.text(item))
          }
          itemTextStyle={itemTextStyle}
          emptyText={emptyListText}
          search={
            searchEnabled
              ? {
                  text: search,
                  placeholder: searchPlaceholder,
                  placeholderTextColor,
                  maxLength,
                  testID: `Input${testID}`,
                  onChangeText(text) {
                    setSearch(text);
                    onChangeText?.(text);
                  },
                }
              : undefined
          }
          onChoose={choose}
          onClose={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {height: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16},
  text: {flex: 1},
});
