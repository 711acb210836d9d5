import {useEffect, useRef, type ComponentProps} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {FastList, type ListHandle} from '@/foundation/controls/lists/FastList';
import {Loader} from '@/foundation/controls/status/Loader';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer, isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {BoardTile} from '../shared/BoardTile';
import {ConversationFrame, Notice} from '../shared/ConversationFrame';
import {MessageEditor} from '../shared/MessageEditor';
import {MessageHeader} from '../shared/MessageHeader';
import {useOpenedPages} from '../shared/useOpenedPages';
import {BlockedReasonComponent} from './BlockedReasonComponent';
import type {BoardAccess} from './boardAccess';
import {QnAItem} from './QnAItem';
import {useQnAMessages} from './useQnAMessages';

const UNAVAILABLE = 'Sorry, Q&A is unavailable';

/** The public questions about a job, which freelancers ask and its employer answers. */
export const QnAMessages = ({route: {params}}: ScreenProps<'QnAMessages'>) => (
  <ConversationFrame>
    <MessageHeader leftIcon={<BoardTile size={40} />} title={`Q&A: ${params.JobTitle}`} />
    <Board key={params.JobId} jobId={params.JobId} />
  </ConversationFrame>
);

function Board({jobId}: {jobId: number}) {
  const {board, access, draft, send} = useQnAMessages(jobId);
  return (
    <WhenLoaded request={board}>
      {({messages, isBlocked}) => (
        <>
          <View style={CommonStyles.flex}>
            {messages.length > 0 && <Questions messages={messages} />}
            {!messages.length && isFreelancer && <NoQuestions isBlocked={isBlocked} {...access} />}
          </View>
          {board.isReloading && <Loader style={styles.reloading} />}
          {access.notice && <BlockedReasonComponent kind={access.notice} />}
          {isBlocked ? (
            <WhyBlocked {...access} hasMessages={messages.length > 0} />
          ) : (
            (isFreelancer || messages.length > 0) && (
              <MessageEditor
                basic
                draft={draft}
                placeholder={isEmployer ? 'Start typing answers...' : 'Type a question'}
                onSend={send}
                isSendDisabled={board.isReloading}
              />
            )
          )}
        </>
      )}
    </WhenLoaded>
  );
}

function Questions({messages}: {messages: ComponentProps<typeof QnAItem>['item'][]}) {
  const list = useRef<ListHandle>(null);
  const openedPagesOf = useOpenedPages();
  useEffect(() => void list.current?.scrollToEnd(), [messages]);
  return (
    <FastList
      ref={list}
      data={messages}
      keyExtractor={({DatePosted}) => String(DatePosted)}
      renderItem={({item}) => <QnAItem item={item} openedPages={openedPagesOf(String(item.DatePosted))} />}
      keyboardShouldPersistTaps="handled"
      style={CommonStyles.flex}
      contentContainerStyle={styles.questions}
      testID={TestIDType.List + 'QnA'}
    />
  );
}

const NoQuestions = ({isBlocked, blockedText}: BoardAccess & {isBlocked: boolean}) => (
  <EmptyView
    icon="question"
    title={isBlocked ? UNAVAILABLE : 'Ask a Question'}
    testID={TestIDType.Error + 'NoQuestions'}
  >
    <Text style={styles.hint}>
      {isBlocked ? blockedText : 'Add your questions to Q&A to learn more about the job.'}
    </Text>
  </EmptyView>
);

function WhyBlocked({needsMembership, blockedText, hasMessages}: BoardAccess & {hasMessages: boolean}) {
  if (needsMembership)
    return <Notice>The ability to send questions requires membership. Visit our website to know more.</Notice>;
  return hasMessages && <Notice title={UNAVAILABLE}>{blockedText}</Notice>;
}

const styles = StyleSheet.create({
  questions: {paddingVertical: 6},
  reloading: {padding: 8},
  hint: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
});
