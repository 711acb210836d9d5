import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {FilesService} from '@/api/FilesService';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {Attachment} from '@/api/records/files';
import {pickDocuments} from '@/foundation/media/pickFiles';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import type {PickedFile} from '@/foundation/platform/filePart';

const MAX_MEGABYTES = 10;

export interface FileGroupProps {
  /** 0 while there is no file group. */
  initialGroupId: number;
  /** Called with the id of each new group, and with 0 when the group is given up. */
  onGenerateGroupId: (groupId: number) => void;
}

/**
 * The one file of a purchase order. A save attaches everything in the file group to every invoice with that number, so
 * an upload that the user gives up is deleted, and a group that might hold an unseen file is never used again.
 */
export function usePurchaseOrderFile(storedFile: Attachment | undefined, group: FileGroupProps) {
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const [groupId, setGroupId] = useState(group.initialGroupId);
  const [newFile, setNewFile] = useState<Attachment>();
  const [deletedFileIds, setDeletedFileIds] = useState<number[]>([]);
  const mayBeAttached = useRef(false);
  useUnsavedWork(!!newFile);

  function changeGroup(id: number) {
    setGroupId(id);
    group.onGenerateGroupId(id);
  }

  /** Deletes an unsaved upload after the sheet has closed. Its group can be reused only once the file is gone. */
  async function abandon({FileID}: Attachment, id: number) {
    group.onGenerateGroupId(0);
    if (!hasFailed(await FilesService.deleteFile(FileID))) group.onGenerateGroupId(id);
  }
  const onUnmount = useEffectEvent(() => {
    if (!newFile) return;
    if (mayBeAttached.current) group.onGenerateGroupId(0);
    else void abandon(newFile, groupId);
  });
  useEffect(() => () => onUnmount(), []);

  async function upload(file: PickedFile, unmounted: AbortSignal) {
    const made = groupId ? undefined : unwrap(await FilesService.getGroupId());
    if (made && hasFailed(made)) return showError(made);
    const id = made?.data ?? groupId;
    changeGroup(id);

    const answer = unwrap(await FilesService.uploadFilesToGroup({files: [file], groupId: id, resourceType: 'others'}));
    if (hasFailed(answer)) {
      if (!isRefusal(answer)) changeGroup(0);
      return showError(answer);
    }
    if (unmounted.aborted) return abandon(answer.data, id);
    mayBeAttached.current = false;
    setNewFile({...answer.data, FileName: file.name || answer.data.FileName});
  }

  return {
    groupId,
    deletedFileIds,
    file: newFile ?? (deletedFileIds.length ? undefined : storedFile),
    isNew: !!newFile,
    /** Call it when a save went through, or may have. */
    keep: () => void (mayBeAttached.current = true),

    async add() {
      const unmounted = getUnmountSignal();
      const {files, errorCode} = (await pickDocuments({maxSize: MAX_MEGABYTES})) ?? {};
      if (errorCode) snackBar.show({message: `The file must not be larger than ${MAX_MEGABYTES} MB.`});
      else if (files && !unmounted.aborted) await withProgress(modal, upload(files[0], unmounted));
    },

    async remove() {
      if (newFile) {
        const answer = await withProgress(modal, FilesService.deleteFile(newFile.FileID));
        if (hasFailed(answer)) return showError(answer);
        setNewFile(undefined);
      } else if (storedFile) {
        setDeletedFileIds([storedFile.FileID]);
        changeGroup(0);
      }
    },
  };
}
