import {createContext, use, useRef, useState, type PropsWithChildren} from 'react';
import {useSelector} from 'react-redux';
import type {PickResult} from '@/foundation/media/pickFiles';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {Routes} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {FilesService} from '@/api/FilesService';
import type {Page} from '@/api/hooks/usePagedList';
import {errorText} from '@/api/http/clients';
import type {FolderFile, SentAttachment} from '@/api/records/messages';
import {selectUser} from '@/shell/store/slices';
import type {ShownFile} from '@/widgets/uploads/FileRow';
import {uploadProjectFile} from '@/widgets/uploads/uploadQueue';
import {useUploadQueue} from '@/widgets/uploads/useUploadQueue';

/** Megabytes of uploads for one message. Files from the job's folders do not count. */
export const MAX_UPLOAD_SIZE = 25;

export type Folder = 'Private' | 'Public';
const noFolderFiles: Record<Folder, FolderFile[]> = {Private: [], Public: []};

/** A file that will go with the next message, from the phone or from a folder. */
interface PendingAttachment {
  key: string;
  file: ShownFile;
  remove: () => void;
}

function useThreadState({JobId, JobTitle, SenderId}: Routes['MessageThread']) {
  const {RuvoID} = useSelector(selectUser);
  const snackBar = useSnackBar();
  const [folderFiles, setFolderFiles] = useState(noFolderFiles);
  const [isLimitExceeded, setLimitExceeded] = useState(false);
  const [isSending, setSending] = useState(false);
  const sentAttachmentPages = useRef(new Map<number, Page<SentAttachment>>());

  function report(message: string) {
    if (!fireEvent('ShowAttachmentError', 'ShowAllAttachmentsToSend', message)) snackBar.show({message});
  }

  const uploads = useUploadQueue({
    maxSize: MAX_UPLOAD_SIZE,
    requestGroup: FilesService.getGroupIdForPostJob,
    upload: uploadProjectFile,
    onError: (failure) => report(errorText(failure)),
  });

  const chooseFolderFiles = (folder: Folder, files: FolderFile[]) =>
    setFolderFiles((now) => ({...now, [folder]: files}));

  const fromFolder = (folder: Folder) =>
    folderFiles[folder].map((file) => ({
      key: `${folder} ${file.PersonalFolderID}`,
      file,
      remove: () => setFolderFiles((now) => ({...now, [folder]: now[folder].filter((other) => other !== file)})),
    }));

  const attachmentsToSend: PendingAttachment[] = [
    ...uploads.files.map((file) => ({key: `Upload ${file.key}`, file, remove: () => uploads.remove(file)})),
    ...fromFolder('Private'),
    ...fromFolder('Public'),
  ];

  return {
    jobId: JobId,
    jobTitle: JobTitle,
    /** Identifies the conversation in both editions. */
    freelancerId: isEmployer ? SenderId : RuvoID,

    uploads,
    folderFiles,
    chooseFolderFiles,
    attachmentsToSend,
    /** Megabytes, with two decimals. */
    attachmentsToSendSize: (uploads.usedBytes / 1024 / 1024).toFixed(2),
    /** The latest pick held a file that did not fit. */
    isLimitExceeded,
    /** The files are part of a request and must not change. */
    isSending,
    setSending,

    addPhoneFiles({files}: PickResult) {
      if (!files) return report('Couldn’t attach the selected files.');
      const {tooLarge, withoutSize} = uploads.add(files);
      setLimitExceeded(tooLarge.length > 0);
      if (withoutSize.length) report('Some files failed to upload due to not getting file size');
    },

    clearAttachments() {
      uploads.reset();
      setFolderFiles(noFolderFiles);
      setLimitExceeded(false);
    },

    /** The pages that "All Attachments" has loaded, so that it opens at once the next time. */
    sentAttachmentPages,
    forgetSentAttachments: () => void (sentAttachmentPages.current = new Map()),
  };
}

const ThreadContext = createContext<ReturnType<typeof useThreadState> | undefined>(undefined);

/** What a thread shares with its composer and its sheets. */
export const useMessageThread = () => use(ThreadContext)!;

export function MessageThreadProvider({params, children}: PropsWithChildren<{params: Routes['MessageThread']}>) {
  return <ThreadContext value={useThreadState(params)}>{children}</ThreadContext>;
}
