import type {PickedFile} from '@/foundation/platform/filePart';
import {FilesService} from '@/api/FilesService';
import {
  hasFailed,
  isRefusal,
  unexpectedAnswer,
  wasCanceled,
  type Answer,
  type ApiErrorResult,
  type CancelToken,
} from '@/api/http/clients';
import type {Enveloped} from '@/api/records/answers';

/** A file that the server holds. */
export interface StoredFile {
  FileID: number;
  FileURL: string;
  FileName: string;
  /** Bytes. */
  FileSize?: number | null;
}

/** A row of the list. It has neither `FileID` nor `FileURL` while it waits for an upload to succeed. */
export interface QueuedFile {
  /** Stays the same from the pick on, and rises in list order. */
  key: number;
  FileName: string;
  /** Bytes. */
  FileSize: number;
  FileID?: number;
  FileURL?: string;
  /** Uploaded here; false for a file that the edited record already had. */
  IsLocal: boolean;
  /** The local file, kept after the upload in case that has to be repeated. */
  picked?: PickedFile;
}

/** `groupId` is set only when the upload itself created the group. */
export type Uploaded = Pick<StoredFile, 'FileID' | 'FileURL'> & {groupId?: number};

export interface UploadOptions {
  /** The limit for all files together, in megabytes. */
  maxSize: number;
  upload: (file: PickedFile, groupId: number) => Promise<Uploaded | ApiErrorResult>;
  /** Without it the first file goes to group 0, and its answer names the group for the others. */
  requestGroup?: (cancelToken: CancelToken) => Promise<Answer<Enveloped<number>>>;
  /** An upload or a deletion failed. The list has already been corrected. */
  onError: (failure: ApiErrorResult) => void;
}

export interface UploadState {
  files: readonly QueuedFile[];
  /** 0 while there is no group. */
  groupId: number;
  /** Files of the edited record that the user took off the list. They are not deleted here: the save names them. */
  removedFiles: readonly QueuedFile[];
  /** How many deletions are under way. */
  deletions: number;
}

export const isPending = ({IsLocal, FileURL}: QueuedFile) => IsLocal && !FileURL;

const uploadedIds = (files: readonly QueuedFile[]) =>
  files.flatMap(({IsLocal, FileID}) => (IsLocal && FileID ? FileID : []));

export const usedBytes = (files: readonly QueuedFile[]) => files.reduce((sum, {FileSize}) => sum + FileSize, 0);

/** The `upload` of jobs and messages. */
export async function uploadProjectFile(file: PickedFile, groupId: number): Promise<Uploaded | ApiErrorResult> {
  const answer = await FilesService.uploadFilesToGroup({files: [file], resourceType: 'Project', groupId});
  if (hasFailed(answer)) return answer;
  const stored = answer.data?.Data;
  return stored?.FileURL ? {FileID: stored.FileID, FileURL: stored.FileURL} : unexpectedAnswer();
}

/** The state behind `useUploadQueue`. It lives outside React, so that an upload outlasts the step that began it. */
export function makeUploadQueue(initialOptions: UploadOptions) {
  let options = initialOptions;
  const listeners = new Set<() => void>();
  let state: UploadState = {files: [], groupId: 0, removedFiles: [], deletions: 0};
  let lastKey = 0;
  /** Aborted by `reset` and `close`: answers that come later belong to another record and change nothing. */
  let run = new AbortController();
  let uploads = Promise.resolve();
  let groupRequest: Promise<ApiErrorResult | undefined> | undefined;
  const deletions = new Set<Promise<boolean>>();
  /** Uploads in abandoned groups. Only `discard` deletes them: a send whose answer was lost may have used them. */
  let abandonedIds: number[] = [];

  function change(next: Partial<UploadState>) {
    state = {...state, ...next};
    listeners.forEach((notify) => notify());
  }

  const without = ({key}: QueuedFile) => state.files.filter((file) => file.key !== key);

  /** Settles with the failure when there is no group to be had; the next call asks again. */
  async function ensureGroup() {
    const {requestGroup} = options;
    const {signal} = run;
    if (state.groupId || !requestGroup) return undefined;
    groupRequest ??= requestGroup(signal).then((answer) => {
      if (signal.aborted) return undefined;
      groupRequest = undefined;
      if (hasFailed(answer)) return answer;
      if (!answer.data?.Data) return unexpectedAnswer();
      change({groupId: answer.data.Data});
      return undefined;
    });
    return groupRequest;
  }

  /**
   * For a group that may hold a file which the list does not show. A group cannot be listed, so that file cannot be
   * deleted either: the local ones among `files` go up again into a new group.
   */
  function abandonGroup(files: readonly QueuedFile[]) {
    abandonedIds.push(...uploadedIds(files));
    change({
      groupId: 0,
      files: files.map((one) => (one.IsLocal ? {...one, FileID: undefined, FileURL: undefined} : one)),
    });
    void ensureGroup();
  }

  async function send(row: QueuedFile, signal: AbortSignal) {
    // Wait out a running group request: if it fails, this file gets a fresh attempt instead of its error.
    await groupRequest;
    const noGroup = signal.aborted ? undefined : await ensureGroup();
    if (signal.aborted) return;
    const answer = noGroup ?? (await options.upload(row.picked!, state.groupId));
    if (signal.aborted) return;

    if ('Error' in answer) {
      const mayHaveArrived = !noGroup && !isRefusal(answer);
      if (mayHaveArrived) abandonGroup(without(row));
      else change({files: without(row)});
      if (!wasCanceled(answer)) options.onError(answer);
      return;
    }
    const {FileID, FileURL, groupId = state.groupId} = answer;
    change({groupId, files: state.files.map((one) => (one.key === row.key ? {...one, FileID, FileURL} : one))});
  }

  /** In list order. Every failure takes a file off the list, so this ends however often the group is abandoned. */
  async function sendPending(signal: AbortSignal) {
    while (!signal.aborted) {
      const row = state.files.find(isPending);
      if (!row) return;
      await send(row, signal);
    }
  }

  async function deleteUpload(row: QueuedFile, fileId: number, signal: AbortSignal) {
    const {groupId} = state;
    const answer = await FilesService.deleteFile(fileId);
    if (signal.aborted) return false;
    // A file that is still in the current group would go out with it, so the user has to see it.
    const isBack = hasFailed(answer) && groupId === state.groupId;
    const files = isBack ? [...state.files, row].sort((a, b) => a.key - b.key) : state.files;
    change({files, deletions: state.deletions - 1});
    if (isBack && !wasCanceled(answer)) options.onError(answer);
    return !isBack;
  }

  function restart() {
    run.abort();
    run = new AbortController();
    uploads = Promise.resolve();
    groupRequest = undefined;
    deletions.clear();
    abandonedIds = [];
  }

  const actions = {
    /** The state as it is now, for code that has awaited something since the last render. */
    read: () => state,

    /** Lists and uploads the files that fit, in this order, and returns the others. */
    add(picked: readonly PickedFile[]) {
      const refused = {withoutSize: [] as PickedFile[], tooLarge: [] as PickedFile[]};
      const {signal} = run;
      for (const file of picked) {
        if (!file.size) refused.withoutSize.push(file);
        else if (usedBytes(state.files) + file.size > options.maxSize * 1024 * 1024) refused.tooLarge.push(file);
        else {
          const FileName = file.name || file.uri.slice(file.uri.lastIndexOf('/') + 1);
          const row = {key: ++lastKey, FileName, FileSize: file.size, IsLocal: true, picked: file};
          change({files: [...state.files, row]});
        }
      }
      uploads = uploads.then(() => sendPending(signal));
      return refused;
    },

    /** A file that is still uploading stays. */
    remove({key}: QueuedFile) {
      const row = state.files.find((file) => file.key === key);
      if (!row?.FileID) return;
      if (!row.IsLocal) return change({files: without(row), removedFiles: [...state.removedFiles, row]});
      change({files: without(row), deletions: state.deletions + 1});
      const deletion = deleteUpload(row, row.FileID, run.signal).finally(() => deletions.delete(deletion));
      deletions.add(deletion);
    },

    /** Await it before naming the group in a request. False: a file came back into the list, so do not send. */
    waitForDeletions: async () => (await Promise.all([...deletions])).every(Boolean),

    /** Starts on another record, with the files that it already has and a new group. Nothing is deleted. */
    reset(stored: readonly StoredFile[] = []) {
      restart();
      const files = stored.map(({FileID, FileURL, FileName, FileSize}) => ({
        key: ++lastKey,
        FileID,
        FileURL,
        FileName,
        FileSize: FileSize ?? 0,
        IsLocal: false,
      }));
      change({files, groupId: 0, removedFiles: [], deletions: 0});
      void ensureGroup();
    },

    /** For a record that stays the same but is saved as a new one: the removed files are no longer its own. */
    forgetRemovedFiles: () => change({removedFiles: []}),

    /** The user gave the record up: deletes what was uploaded for it, without waiting. */
    discard() {
      for (const fileId of [...abandonedIds, ...uploadedIds(state.files)]) void FilesService.deleteFile(fileId);
      restart();
      change({files: [], groupId: 0, removedFiles: [], deletions: 0});
    },
  };

  return {
    actions,
    setOptions: (next: UploadOptions) => void (options = next),
    open: () => void ensureGroup(),
    close: restart,
    subscribe(notify: () => void) {
      listeners.add(notify);
      return () => void listeners.delete(notify);
    },
  };
}
