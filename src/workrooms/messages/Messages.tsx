import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoSearchHeader} from '@/foundation/controls/headers/RuvoSearchHeader';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {MessageListItem, MessagesSkeleton, SearchMessageItem} from './MessageListItem';
import {MessagesTab, useMessages} from './useMessages';

const tabs = [
  {key: 'inbox', title: 'Inbox ', testID: TestIDType.Tab + 'Inbox'},
  {key: 'archive', title: 'Archive ', testID: TestIDType.Tab + 'Archive'},
];

const emptyTexts = {
  [MessagesTab.Inbox]: 'You do not have any messages yet',
  [MessagesTab.Archive]: 'You do not have any archived messages',
};

/** The user's conversations and question boards, and the search in their messages. */
export function Messages() {
  const {tab, searchText, now, listProps, open, chooseTab, search} = useMessages();
  const [showHeader, setShowHeader] = useState(true);

  return (
    <View style={styles.screen}>
      <RuvoSearchHeader
        placeholder="Search Messages"
        eventTag="MessagesSearch"
        onSearch={search}
        bottomBorder={!showHeader}
      />
      <RuvoFlatList
        {...listProps}
        header={<RuvoTabView activeTabIndex={tab} routes={tabs} onTabPressed={chooseTab} marginBottom={0} />}
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        renderItem={({item, index}) =>
          searchText ? (
            <SearchMessageItem item={item} index={index} now={now} onPress={open} searchText={searchText} />
          ) : (
            // A memoised row keeps its `open`, which knows the tab; phones reuse rows across tabs.
            <MessageListItem key={tab} item={item} index={index} now={now} onPress={open} />
          )
        }
        skeleton={<MessagesSkeleton />}
        ListEmptyComponent={
          <EmptyView
            icon="icon-message"
            title={searchText ? 'No messages to show for your search criteria.' : emptyTexts[tab]}
            testID={TestIDType.Error + 'NoMessages'}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: RuvoColor.WHITE}});
