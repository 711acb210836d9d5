import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import type {RoutingSuggestion} from '@/api/records/payments';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';

interface Props {
  suggestions: RoutingSuggestion[];
  onChoose: (bank: RoutingSuggestion) => void;
  /** Gets the list's distance from the top of the form. */
  onShown: (y: number) => void;
}

/** The list of matching banks, which overlays the fields below the routing number. */
export function RoutingSuggestions({suggestions, onChoose, onShown}: Props) {
  const [height, setHeight] = useState(0);
  return (
    // A negative margin instead of an absolute position: Android does not scroll a list outside its parent's box.
    <View
      style={[styles.list, {marginBottom: -height}]}
      onLayout={({nativeEvent: {layout}}) => {
        if (!height) onShown(layout.y);
        setHeight(layout.height);
      }}
    >
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" testID={TestIDType.List + 'RoutingNos'}>
        {suggestions.map((bank, index) => (
          <RoutingAutoCompleteSuggestionItem key={index} bank={bank} index={index} onPress={() => onChoose(bank)} />
        ))}
      </ScrollView>
    </View>
  );
}

type ItemProps = {bank: RoutingSuggestion; index: number; onPress: () => void};

const RoutingAutoCompleteSuggestionItem = ({bank, index, onPress}: ItemProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({pressed}) => [styles.item, pressed && styles.pressed]}
    testID={`${TestIDType.Action}Routing${index}`}
  >
    <Text style={TextStyle.MEDIUM_MEDIUM}>{bank.BankName}</Text>
    <Text style={textStyles.note}>{bank.RoutingNumber}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  list: {...CardStyles.elavatedCard, ...CardStyles.outlinedCard, top: 4, zIndex: 1, maxHeight: 200},
  item: {paddingHorizontal: 16, paddingVertical: 8},
  pressed: {backgroundColor: RuvoColor.GREY100},
});
