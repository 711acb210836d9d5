import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {QnAMessage} from '@/api/records/messages';
import {MessageHtml} from '../shared/MessageHtml';

const question = {letter: 'Q', color: '#CD8C3F', backgroundColor: '#FFEEDA', alignItems: 'flex-start'} as const;
const answer = {letter: 'A', color: '#47BA90', backgroundColor: '#DAFFED', alignItems: 'center'} as const;

interface Props {
  item: QnAMessage & {dateToShow: string};
  /** See `useOpenedPages`. */
  openedPages: Set<string>;
}

export function QnAItem({item, openedPages}: Props) {
  const isQuestion = item.SenderType === 'Freelancer';
  const {letter, color, backgroundColor, alignItems} = isQuestion ? question : answer;
  return (
    <View style={[styles.row, {alignItems}]} testID={TestIDType.View + (isQuestion ? 'Question' : 'Answer')}>
      <View style={[styles.tile, {backgroundColor}]}>
        <Text style={[TextStyle.SEMIBOLD_XXLARGE, {color}]}>{letter}</Text>
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <View style={CommonStyles.flex}>
            <MessageHtml html={item.Message} openedPages={openedPages} />
          </View>
          <Text style={styles.small}>{item.dateToShow}</Text>
        </View>
        {isQuestion && <Text style={styles.small}>{item.SenderScreenName}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10},
  tile: {width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 4},
  texts: {flex: 1, gap: 2},
  line: {flexDirection: 'row', gap: 8},
  small: {...TextStyle.REGULAR_SMALL, lineHeight: 20, color: RuvoColor.GREY400},
});
