import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {
  FlatList,
  Pressable,
  StyleSheet,
  Text,
  TextInput,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle as TextLook,
} from 'react-native';
import {useKeyboardHeight} from '../../platform/useKeyboardHeight';
import {Mask} from '../../overlays/Mask';
import {NestedModal} from '../../overlays/NestedModal';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {matching, type Fields} from './dropDownItems';
import {fieldStyles} from './fieldLook';

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Props<Item> {
  /** The field's frame, in window coordinates. */
  place: Box;
  /** Called when the keyboard shows or hides, which can move the field. */
  onMoved: () => void;
  position?: 'auto' | 'top' | 'bottom';
  items: readonly Item[];
  fields: Fields<Item>;
  isChosen: (item: Item) => boolean;
  itemTextStyle?: StyleProp<TextLook>;
  emptyText?: string;
  search?: TextInputProps & {text: string};
  onChoose: (item: Item) => void;
  onClose: () => void;
}

const HEIGHT = 220;

/** The open list: an overlay below its field, or above it if there is not enough room. */
export function DropDownList<Item>({
  place,
  onMoved,
  position = 'auto',
  items,
  fields,
  isChosen,
  itemTextStyle,
  emptyText,
  search,
  onChoose,
  onClose,
}: Props<Item>) {
  const list = useRef<FlatList<Item>>(null);
  // The keyboard can make this smaller than the device's window.
  const [window, setWindow] = useState(useWindowDimensions());
  const keyboard = useKeyboardHeight();
  const handleMoved = useEffectEvent(onMoved);
  useEffect(() => handleMoved(), [keyboard]);

  const input = useRef<TextInput>(null);
  // Browsers move the focus elsewhere when the list opens.
  useEffect(() => input.current?.focus(), []);

  const found = search ? matching(items, search.text, fields) : items;
  const chosen = found.findIndex(isChosen);
  const isAtChosen = useRef(false);
  function showChosen() {
    if (isAtChosen.current || chosen < 4) return;
    isAtChosen.current = true;
    list.current?.scrollToIndex({index: chosen, animated: false, viewOffset: 80});
  }

  const bottom = window.height - keyboard;
  const below = bottom - place.y - place.height;
  const isAbove = position === 'top' || (position === 'auto' && below < HEIGHT && below < place.y);
  const edge = isAbove
    ? {bottom: window.height - Math.min(place.y + 1, bottom), maxHeight: Math.min(HEIGHT, place.y)}
    : {top: place.y + place.height - 1, maxHeight: Math.min(HEIGHT, Math.max(below, 100))};

  return (
    <NestedModal onRequestClose={onClose}>
      <View
        style={styles.window}
        onLayout={({nativeEvent}) => setWindow({...window, height: nativeEvent.layout.height})}
      >
        <Mask color="transparent" onPress={onClose} />
        <View style={[styles.list, isAbove ? styles.above : styles.below, {left: place.x, width: place.width}, edge]}>
          {search && (
            <TextInput
              ref={input}
              autoFocus
              autoCorrect={false}
              selectTextOnFocus
              {...search}
              value={search.text}
              aria-label={search.placeholder}
              style={[fieldStyles.text, styles.search]}
            />
          )}
          <FlatList
            ref={list}
            data={found}
            keyExtractor={(_, index) => String(index)}
            // FlatList can only scroll to rows that it has rendered.
            initialNumToRender={chosen + 20}
            keyboardShouldPersistTaps="handled"
            onContentSizeChange={showChosen}
            onScrollToIndexFailed={() => {
              isAtChosen.current = false;
            }}
            ItemSeparatorComponent={Line}
            ListEmptyComponent={emptyText ? <Text style={styles.empty}>{emptyText}</Text> : null}
            renderItem={({item}) => {
              const isTyped = fields.value(item) === -1;
              const isMarked = isChosen(item);
              return (
                <Pressable
                  role="option"
                  aria-selected={isMarked}
                  onPress={() => onChoose(item)}
                  style={({pressed}) => pressed && styles.pressed}
                  testID={isTyped ? undefined : `DDItem${items.indexOf(item)}`}
                >
                  <Text
                    style={[
                      itemTextStyle ?? styles.item,
                      isTyped && {fontStyle: 'italic'},
                      isMarked && {color: RuvoColor.PRIMARY},
                    ]}
                  >
                    {fields.text(item)}
                  </Text>
                </Pressable>
              );
            }}
          />
        </View>
      </View>
    </NestedModal>
  );
}

const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  window: {flex: 1},
  list: {
    position: 'absolute',
    overflow: 'hidden',
    backgroundColor: RuvoColor.WHITE,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    boxShadow: '0 4px 12px #0000001F',
  },
  below: {borderTopWidth: 0, borderBottomStartRadius: 6, borderBottomEndRadius: 6},
  above: {borderBottomWidth: 0, borderTopStartRadius: 6, borderTopEndRadius: 6},
  search: {height: 44, flexShrink: 0, paddingHorizontal: 16, paddingVertical: 0, backgroundColor: RuvoColor.GREY100},
  item: {...TextStyle.REGULAR_LARGE, paddingVertical: 10, paddingHorizontal: 12},
  pressed: {backgroundColor: RuvoColor.GREY100},
  line: {height: 0.5, backgroundColor: RuvoColor.GREY200},
  empty: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, padding: 12},
});
