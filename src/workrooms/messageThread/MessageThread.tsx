import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {ScrollPill} from '@/foundation/controls/buttons/ScrollPill';
import {useActionSheet} from '@/foundation/overlays/ActionSheet';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {SendMessageComponent} from '../composer/SendMessageComponent';
import {ConversationFrame, Notice} from '../shared/ConversationFrame';
import {MessageHeader} from '../shared/MessageHeader';
import {MessageHtml} from '../shared/MessageHtml';
import {MessageThreadProvider, useMessageThread} from '../shared/MessageThreadProvider';
import {useListUpdateOnClose} from '../shared/useListUpdateOnClose';
import type {ThreadEntry} from './threadEntries';
import {ThreadList} from './ThreadList';
import {useConversationMenu} from './useConversationMenu';
import {useThreadMessages} from './useThreadMessages';
import {useThreadView} from './useThreadView';

/** One conversation between an employer and a freelancer about a job. */
export const MessageThread = ({route}: ScreenProps<'MessageThread'>) => (
  // A notification can hand the open screen another conversation. Nothing typed or attached may carry over to it.
  <MessageThreadProvider key={`${route.params.JobId} ${route.params.SenderId}`} params={route.params}>
    {/* Inside the thread's provider, so that its sheets can read that context. */}
    <OverlayProvider isInScreen>
      <Conversation route={route} />
    </OverlayProvider>
  </MessageThreadProvider>
);

const noEntries: ThreadEntry[] = [];

function Conversation({route}: ScreenProps<'MessageThread'>) {
  const {JobId, SenderId, SenderName, SenderImageUrl, JobTitle} = route.params;
  const {freelancerId, forgetSentAttachments} = useMessageThread();
  const markChanged = useListUpdateOnClose();
  const messages = useThreadMessages({JobId, SenderId, freelancerId, onRead: forgetSentAttachments});
  const {thread} = messages;
  const view = useThreadView(thread?.entries ?? noEntries);
  const openMenu = useConversationMenu({route, thread, onArchiveChanged: markChanged, onEnded: messages.markEnded});

  // A sheet or a menu would lie over the screen that a notification opens.
  const {close: closeSheet} = useBottomSheet();
  const {close: closeMenu} = useActionSheet();
  useFocusEffect(useCallback(() => () => closeSheet(), [closeSheet]));
  useFocusEffect(useCallback(() => closeMenu, [closeMenu]));

  async function showSentMessage() {
    markChanged();
    await messages.showSentMessage();
  }
  function lookForMessage() {
    markChanged();
    return messages.readAgain();
  }

  return (
    <ConversationFrame>
      <MessageHeader
        leftIcon={<Avatar address={SenderImageUrl} size={40} of={isEmployer ? 'freelancer' : 'employer'} />}
        title={SenderName || JobTitle}
        subTitle={SenderName && JobTitle}
        search={thread && view.search}
        onMoreOptions={openMenu}
      />
      <WhenLoaded request={messages.request}>
        {({
          entries,
          ChargableMessageString,
          IsConversationOpen,
          CanSendProjectMessage,
          BlockedText,
          IsWorkroomCreated,
        }) => (
          <>
            <View style={CommonStyles.flex}>
              {entries.length ? (
                <ThreadList messages={messages} view={view} />
              ) : (
                <EmptyView
                  icon="icon-message"
                  title={ChargableMessageString || 'Send a message to start this conversation'}
                  testID={TestIDType.Error + 'EmptyThread'}
                />
              )}
              {messages.newCount > 0 && (
                <ScrollPill
                  icon="arrow-down"
                  title={`${messages.newCount} New Messages`}
                  onPress={() => void messages.showNewMessages()}
                  style={styles.pill}
                  testID={TestIDType.Action + 'NewMessages'}
                />
              )}
            </View>
            {!IsConversationOpen && <DiscussionEnded />}
            {CanSendProjectMessage && (IsConversationOpen || isEmployer) && (
              <SendMessageComponent
                isWorkroomCreated={IsWorkroomCreated}
                onSent={showSentMessage}
                onInDoubt={lookForMessage}
              />
            )}
            {!CanSendProjectMessage && !!BlockedText && (
              <View style={styles.blocked} testID={TestIDType.View + 'BlockedText'}>
                <MessageHtml html={BlockedText} style={styles.blockedText} />
              </View>
            )}
          </>
        )}
      </WhenLoaded>
    </ConversationFrame>
  );
}

const DiscussionEnded = () =>
  isEmployer ? (
    <Notice title="You ended this discussion">Sending a message will allow the freelancer to message you again.</Notice>
  ) : (
    <Notice title="The employer has closed this discussion.">You cannot post to a closed discussion.</Notice>
  );

const styles = StyleSheet.create({
  pill: {bottom: 12},
  blocked: {paddingHorizontal: 46, paddingTop: 8, paddingBottom: 16},
  blockedText: {color: RuvoColor.GREY400, textAlign: 'center'},
});
