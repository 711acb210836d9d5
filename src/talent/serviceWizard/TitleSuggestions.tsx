import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {keepsFocus} from '@/foundation/helpers/keepsFocus';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

type Suggestion = {Key: string};

/** Covers the top of its parent. */
export const TitleSuggestions = ({
  suggestions,
  onSelect,
}: {
  suggestions: Suggestion[];
  onSelect: (item: Suggestion) => void;
}) => (
  <ScrollView
    {...keepsFocus}
    nestedScrollEnabled
    keyboardShouldPersistTaps="always"
    style={styles.list}
    testID={TestIDType.List + 'ResourceName'}
  >
    {suggestions.map((item, index) => (
      <DedicatedResourceSuggestionItem key={index} item={item} index={index} onSelect={onSelect} />
    ))}
  </ScrollView>
);

interface ItemProps {
  item: Suggestion;
  index: number;
  onSelect: (item: Suggestion) => void;
}

const DedicatedResourceSuggestionItem = ({item, index, onSelect}: ItemProps) => (
  <Pressable
    role="button"
    onPress={() => onSelect(item)}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
    testID={`${TestIDType.Action}Resource${index}`}
  >
    <Text style={TextStyle.REGULAR_LARGE}>{item.Key}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  list: {
    ...CardStyles.outlinedCard,
    ...CardStyles.elavatedCard,
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    maxHeight: 200,
  },
  row: {paddingHorizontal: 16, paddingVertical: 12},
  pressed: {backgroundColor: RuvoColor.GREYF6},
});
