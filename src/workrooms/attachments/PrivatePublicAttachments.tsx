import {useState} from 'react';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {MessagesService} from '@/api/MessagesService';
import type {FolderFile} from '@/api/records/messages';
import {useMessageThread, type Folder} from '../shared/MessageThreadProvider';
import {AttachmentItem, FileSheet} from './FileSheet';

const listings = {Private: MessagesService.getPrivateFolderFiles, Public: MessagesService.getPublicFolderFiles};

/** Picks files for the next message from one of the job's two folders. */
export function PrivatePublicAttachments({folder}: {folder: Folder}) {
  const {jobId, folderFiles, chooseFolderFiles} = useMessageThread();
  const {close} = useBottomSheet();
  /** Absent until the user has changed a tick. */
  const [changed, setChanged] = useState<FolderFile[]>();
  const selected = changed ?? folderFiles[folder];

  const {listProps} = usePagedList<FolderFile>(
    async (page, cancelToken) => {
      const answer = await listings[folder](jobId, page, cancelToken);
      if (hasFailed(answer)) return answer;
      const {result} = answer.data;
      return result === undefined
        ? unexpectedAnswer()
        : {items: result?.FileList ?? [], total: result?.TotalFiles ?? 0};
    },
    {keyOf: ({PersonalFolderID}) => PersonalFolderID},
  );

  function renderFile({item}: {item: FolderFile}) {
    const others = selected.filter(({PersonalFolderID}) => PersonalFolderID !== item.PersonalFolderID);
    const isSelected = others.length < selected.length;
    return (
      <AttachmentItem
        file={item}
        isSelected={isSelected}
        onToggle={() => setChanged(isSelected ? others : [...selected, item])}
      />
    );
  }

  function attach() {
    chooseFolderFiles(folder, selected);
    close();
  }

  return (
    <FileSheet
      title={`Attach from ${folder} Files`}
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={close} testID={TestIDType.Action + 'CancelFolderFiles'} />
          <RuvoButton
            title="Attach Files"
            disabled={!changed?.length}
            onPress={attach}
            testID={TestIDType.Action + 'AttachFolderFiles'}
          />
        </>
      }
    >
      <RuvoFlatList
        {...listProps}
        onRefresh={undefined}
        renderItem={renderFile}
        ListEmptyComponent={<EmptyView icon="folder-o" title={`${folder} folder is empty`} />}
        testID={TestIDType.List + 'FolderFiles'}
      />
    </FileSheet>
  );
}
