import {memo, type PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {haveSameFields} from '@/foundation/helpers/sameFields';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {ConversationType, type MessageSummary} from '@/api/records/messages';
import {BoardTile} from '../shared/BoardTile';
import {CountBadge} from '../shared/CountBadge';
import {getMessageTime} from '../shared/timeLabels';
import {SearchHighliterText} from './SearchHighliterText';

interface Props {
  item: MessageSummary;
  index: number;
  /** The time that the row's date label is relative to. */
  now: number;
  onPress: (item: MessageSummary) => void;
}

/** The snippet can be a whole message, and text layout also works through what the line has no room for. */
const MAX_SNIPPET_LENGTH = 500;

const isBoard = (item: MessageSummary) => item.ConversationType === ConversationType.QuestionBoard;

const Row = ({onPress, testID, children}: PropsWithChildren<{onPress: () => void; testID: string}>) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
    testID={testID}
  >
    {children}
  </Pressable>
);

const Heading = ({item, time}: {item: MessageSummary; time: string}) => (
  <View style={styles.heading}>
    <View style={styles.titles}>
      <Text numberOfLines={1} style={item.IsMessageRead ? TextStyle.REGULAR_LARGE : TextStyle.BOLD_LARGE}>
        {isBoard(item) ? `Q&A: ${item.JobTitle ?? ''}` : item.SenderName}
      </Text>
      {!isBoard(item) && (
        <Text numberOfLines={1} style={styles.small}>
          {item.JobTitle}
        </Text>
      )}
    </View>
    <Text style={styles.time}>{time}</Text>
  </View>
);

function Snippet({item}: {item: MessageSummary}) {
  const {width} = useWindowDimensions();
  const style = item.IsMessageRead ? styles.read : TextStyle.REGULAR_MEDIUM;
  return (
    <View style={styles.snippet}>
      {isBoard(item) ? (
        <RenderHtmlComponent
          contentWidth={width}
          source={{html: item.MessageSnippet ?? ''}}
          defaultTextProps={{numberOfLines: 1, style}}
        />
      ) : (
        <Text numberOfLines={1} style={style}>
          {item.MessageSnippet?.slice(0, MAX_SNIPPET_LENGTH)}
        </Text>
      )}
    </View>
  );
}

const shownFields = [
  'JobId',
  'JobTitle',
  'SenderId',
  'RuvoID',
  'CompanyID',
  'SenderName',
  'SenderImageUrl',
  'ConversationType',
  'IsMessageRead',
  'UnviewedMessageCount',
  'MessageSnippet',
  'LastMessageDate',
] as const;

export const MessageListItem = memo(
  function MessageListItem({item, index, now, onPress}: Props) {
    return (
      <Row onPress={() => onPress(item)} testID={`${TestIDType.View}MsgItem${index}`}>
        {isBoard(item) ? <BoardTile size={48} /> : <Avatar address={item.SenderImageUrl} size={48} of="freelancer" />}
        <View style={styles.texts}>
          <Heading item={item} time={getMessageTime(item.LastMessageDate, now)} />
          <View style={styles.heading}>
            <Snippet item={item} />
            <CountBadge count={item.UnviewedMessageCount} />
          </View>
        </View>
      </Row>
    );
  },
  // The index is part of the test identifier.
  (before, next) =>
    before.index === next.index && before.now === next.now && haveSameFields(before.item, next.item, shownFields),
);

export function SearchMessageItem({item, index, now, onPress, searchText}: Props & {searchText: string}) {
  const {width} = useWindowDimensions();
  return (
    <Row onPress={() => onPress(item)} testID={`${TestIDType.View}SearchItem${index}`}>
      <View style={styles.texts}>
        <Heading item={item} time={getMessageTime(item.DatePosted, now)} />
        <SearchHighliterText containerWidth={width} text={item.MessageSnippet ?? ''} searchText={searchText} />
      </View>
    </Row>
  );
}

export const MessagesSkeleton = () => (
  <Skeleton
    root={styles.row}
    levelone={[{attributes: {width: 48, height: 48}}, {attributes: {...CommonStyles.flex, gap: 6}, primary_key: 1}]}
    leveltwo={[
      {attributes: {...styles.heading, justifyContent: 'space-between'}, belongs_to: 1, primary_key: 1},
      {attributes: {width: '65%', height: 12}, belongs_to: 1},
      {attributes: styles.heading, belongs_to: 1, primary_key: 2},
    ]}
    levelthree={[
      {attributes: {width: '45%', height: 18}, belongs_to: 1},
      {attributes: {width: 44, height: 12}, belongs_to: 1},
      {attributes: {flex: 1, height: 18}, belongs_to: 2},
      {attributes: {width: 18, height: 18}, belongs_to: 2},
    ]}
  />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY_BACKGROUND,
  },
  pressed: {backgroundColor: RuvoColor.GREY100},
  texts: {flex: 1, gap: 4},
  heading: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  titles: {flex: 1, gap: 2},
  small: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  time: {...TextStyle.REGULAR_SMALL, lineHeight: 20, color: RuvoColor.GREY400},
  // A link in the text must not take the press from the row.
  snippet: {flex: 1, pointerEvents: 'none'},
  read: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
