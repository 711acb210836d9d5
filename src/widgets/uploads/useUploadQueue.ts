import {useEffect, useState, useSyncExternalStore} from 'react';
import {isPending, makeUploadQueue, usedBytes, type UploadOptions} from './uploadQueue';

/**
 * The files of one job, message or invoice. They are uploaded as soon as they are picked, one at a time and into one
 * group, which the request that saves the record names. Do not save while `isUploading`: the group may still change.
 * Call it where the record lives, such as a wizard's provider:
 *
 *     const uploads = useUploadQueue({
 *       maxSize: 10,
 *       requestGroup: FilesService.getGroupIdForPostJob,
 *       upload: uploadProjectFile,
 *       onError: showError,
 *     });
 *     if (uploads.add(picked).tooLarge.length) snackBar.show(…);
 *     if (await uploads.waitForDeletions()) save(uploads.read().groupId);
 */
export function useUploadQueue(options: UploadOptions) {
  const [queue] = useState(() => makeUploadQueue(options));
  const state = useSyncExternalStore(queue.subscribe, queue.actions.read, queue.actions.read);

  useEffect(() => queue.setOptions(options));
  useEffect(() => {
    queue.open();
    return queue.close;
  }, [queue]);

  return {
    ...queue.actions,
    files: state.files,
    groupId: state.groupId,
    removedFiles: state.removedFiles,
    /** Whether they differ from the stored record's. */
    hasChanged: state.removedFiles.length > 0 || state.files.some(({IsLocal}) => IsLocal),
    usedBytes: usedBytes(state.files),
    isUploading: state.files.some(isPending),
    isDeleting: state.deletions > 0,
  };
}
