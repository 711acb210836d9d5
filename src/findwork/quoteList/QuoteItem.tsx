import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {cardStyles} from '../shared/cardStyles';
import {isSameRow} from '../shared/lists';
import type {QuoteInfo} from '../shared/quoteInfo';
import {PriorityFlag, QuoteSummary} from '../shared/QuoteSummary';

interface Props {
  item: QuoteInfo;
  index: number;
  onPress: () => void;
  toggleQuotePriority: () => void;
}

export const QuoteItem = memo(function QuoteItem({item, index, onPress, toggleQuotePriority}: Props) {
  return (
    <View style={cardStyles.frame} testID={`${TestIDType.View}Quote${index}`}>
      <Pressable role="button" onPress={onPress} testID={`${TestIDType.Action}Quote${index}`}>
        <QuoteSummary quote={item} />
      </Pressable>
      <PriorityFlag isPriority={item.IsPriority} onPress={toggleQuotePriority} />
    </View>
  );
}, isSameRow);
