import {appendFile, type PickedFile} from '@/foundation/platform/filePart';
import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import {requireNotFalse} from './http/guards';
import type {Enveloped} from './records/answers';
import type {Attachment} from './records/files';

const api = settings.BASE_API_URL;
export const multipart = {headers: {headers: {'Content-Type': 'multipart/form-data', Accept: 'application/json'}}};

interface Upload {
  files: PickedFile[];
  /** "Project" for jobs and messages, "others" for purchase orders. */
  resourceType: string;
  groupId: number | string;
}

export const nameOf = ({name, uri}: PickedFile) => name || uri.slice(uri.lastIndexOf('/') + 1);

/** The server expects an image MIME type for every file with an extension, documents included. */
function declaredMimeType(name: string) {
  const extension = /\.(\w+)$/.exec(name)?.[1];
  return extension ? `image/${extension}` : 'application/octet-stream';
}

async function uploadForm({files, resourceType, groupId}: Upload) {
  const form = new FormData();
  form.append('resourcetype', resourceType);
  form.append('mediaId', String(groupId));
  for (const [i, file] of files.entries()) {
    const name = nameOf(file);
    await appendFile(form, `file-${i}`, {uri: file.uri, name, type: declaredMimeType(name)});
  }
  return form;
}

async function resumeForm(resourceType: string, groupId: number | string, file: PickedFile) {
  const form = new FormData();
  form.append('resourcetype', resourceType);
  form.append('mediaId', String(groupId));
  await appendFile(form, 'resumeFile', {...file, name: nameOf(file)});
  return form;
}

/** Files are uploaded into a group, which the job, message or invoice refers to when it is saved. */
export const FilesService = {
  getGroupId: (cancelToken?: CancelToken) => authClient.get<Enveloped<number>>(`${api}files/getgroupid`, {cancelToken}),

  /** Creates a new group each time; the timestamp in the URL busts the cache. */
  getGroupIdForPostJob: (cancelToken?: CancelToken) =>
    authClient.get<Enveloped<number>>(`${api}files/getgroupid?q=${Date.now()}`, {cancelToken}),

  /** One file per request. An unsupported type gives "Invalid File Type". */
  uploadFilesToGroup: (upload: Upload) =>
    authClient.post<Enveloped<Pick<Attachment, 'FileID' | 'FileURL' | 'FileName'>>>(
      `${api}files/group`,
      uploadForm(upload),
      multipart,
    ),

  /** Uploads an image for a job's description and returns its URL. */
  uploadFilesToPostAJob: (upload: Upload) =>
    authClient.post<{link: string}>(`${api}richtextinlinefiles/group/`, uploadForm(upload), multipart),

  /** `MediaId` is the group for the next upload. */
  uploadResumeFile: (resourceType: string, groupId: number | string, file: PickedFile) =>
    authClient.post<Enveloped<{FileID: number; FileName?: string; FileURL: string; MediaId: number}>>(
      `${api}files/`,
      resumeForm(resourceType, groupId, file),
      multipart,
    ),

  deleteFile: (fileId: number) => requireNotFalse(authClient.post(`${api}files/deletefile`, fileId)),
};
