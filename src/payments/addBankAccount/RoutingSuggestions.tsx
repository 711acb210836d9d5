import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import type {RoutingSuggestion} from '@/api/records/payments';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';

type Props = {suggestions: RoutingSuggestion[]; top: number; onChoose: (bank: RoutingSuggestion) => void};

/** Lies over the form, `top` points below its beginning. */
export const RoutingSuggestions = ({suggestions, top, onChoose}: Props) => (
  <ScrollView
    nestedScrollEnabled
    keyboardShouldPersistTaps="handled"
    style={[styles.list, {top}]}
    testID={TestIDType.List + 'RoutingNos'}
  >
    {suggestions.map((bank, index) => (
      <RoutingAutoCompleteSuggestionItem key={index} bank={bank} index={index} onPress={() => onChoose(bank)} />
    ))}
  </ScrollView>
);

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
  list: {
    ...CardStyles.elavatedCard,
    ...CardStyles.outlinedCard,
    position: 'absolute',
    start: 16,
    end: 16,
    maxHeight: 200,
  },
  item: {paddingHorizontal: 16, paddingVertical: 8},
  pressed: {backgroundColor: RuvoColor.GREY100},
});
