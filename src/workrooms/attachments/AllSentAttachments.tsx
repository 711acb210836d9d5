import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {date} from '@/foundation/helpers/dates';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {MessagesService} from '@/api/MessagesService';
import type {SentAttachment} from '@/api/records/messages';
import {useMessageThread, type Folder} from '../shared/MessageThreadProvider';
import {AttachmentItem, FileSheet} from './FileSheet';
import {useDownloadAll} from './useDownloadAll';

/** "2024-3-5-14-7-9" becomes "2024-3-5T14:7:9". */
function toUploadDate(dateSent: string | null) {
  const parts = (dateSent ?? '').split('-');
  return `${parts.slice(0, 3).join('-')}T${parts.slice(3).join(':')}`;
}

function useSentAttachments() {
  const {jobId, freelancerId, sentAttachmentPages} = useMessageThread();
  return usePagedList<SentAttachment>(
    async (page, cancelToken) => {
      const pages = sentAttachmentPages.current;
      if (pages.has(page)) return pages.get(page)!;
      if (!freelancerId) return unexpectedAnswer();
      const answer = unwrap(await MessagesService.getAllAttachments(jobId, freelancerId, page, cancelToken));
      if (hasFailed(answer)) return answer;
      const loaded = {items: answer.data.AttachmentInfo?.Attachments ?? [], total: answer.data.TotalCount};
      pages.set(page, loaded);
      return loaded;
    },
    {keyOf: ({FileID}) => FileID, deps: [freelancerId]},
  );
}

/** Every file of a conversation, to download or to copy into the job's folders. */
export function AllSentAttachments({isWorkroomCreated}: {isWorkroomCreated: boolean}) {
  const {jobId} = useMessageThread();
  const {items, listProps} = useSentAttachments();
  const [selectedIds, setSelectedIds] = useState<number[]>([]);
  const selected = items.filter(({FileID}) => selectedIds.includes(FileID));
  const downloadAllAttachments = useDownloadAll();
  const openMenu = useActionMenu();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();

  const toggle = (id: number) =>
    setSelectedIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  async function copyTo(folder: Folder) {
    const request = MessagesService.copyFilesToSharedFolder({
      filesDTO: {FileList: selected.map((file) => ({...file, DateUploaded: toUploadDate(file.DateSent)}))},
      ruvoIDs: [],
      isPersonalFolderIncluded: folder === 'Private',
      isSharedFolderIncluded: folder === 'Public',
      projectID: jobId,
    });
    const answer = await withProgress(modal, request);
    if (hasFailed(answer)) return showError(answer);
    snackBar.show({message: `${selected.length} ${selected.length > 1 ? 'Files' : 'File'} successfully copied`});
  }

  const chooseFolder = () =>
    openMenu(
      [
        {title: 'Private Files', onPress: () => copyTo('Private')},
        {title: 'Public Files', onPress: () => copyTo('Public')},
      ],
      {title: 'Copy selected files to'},
    );

  return (
    <FileSheet
      title="All Attachments"
      actions={
        <>
          {isWorkroomCreated && (
            <RuvoOutlineButton
              title="Copy to"
              disabled={!selected.length}
              onPress={chooseFolder}
              testID={TestIDType.Action + 'CopyTo'}
            />
          )}
          <RuvoButton
            title="Download"
            disabled={!selected.length}
            onPress={() => downloadAllAttachments(selected)}
            testID={TestIDType.Action + 'Download'}
          />
        </>
      }
    >
      <RuvoFlatList
        {...listProps}
        onRefresh={undefined}
        renderItem={({item}) => (
          <AttachmentItem
            file={item}
            isSelected={selectedIds.includes(item.FileID)}
            onToggle={() => toggle(item.FileID)}
          >
            <Text numberOfLines={1} style={styles.origin}>
              {[date(item.DateCreated, 'shortDate'), item.SenderName].filter(Boolean).join(' · ')}
            </Text>
          </AttachmentItem>
        )}
        ListEmptyComponent={<EmptyView icon="attachment" title="No Attachments Added" />}
        testID={TestIDType.List + 'Attachments'}
      />
    </FileSheet>
  );
}

const styles = StyleSheet.create({origin: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400}});
