import {AuthService} from '@/api/AuthService';
import {FilesService} from '@/api/FilesService';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {PickedFile} from '@/foundation/platform/filePart';
import type {ServiceRecord} from './serviceRecord';

/** The files of one visit to the wizard: the resume's upload group, and the clean-up of what is not kept. */
export function makeServiceFiles() {
  let resumeGroupId = 0;
  let groupRequest: Promise<void> | undefined;
  let mayBeSaved = false;

  function requestResumeGroup(cancelToken?: CancelToken) {
    groupRequest = FilesService.getGroupId(cancelToken).then((answer) => {
      resumeGroupId ||= answer.Error ? 0 : (answer.data?.Data ?? 0);
    });
    return groupRequest;
  }

  async function uploadResume(file: PickedFile) {
    // An id that arrived after the upload would name another group than the one that holds the resume.
    await groupRequest;
    if (!resumeGroupId) await requestResumeGroup();
    const answer = unwrap(await FilesService.uploadResumeFile('Profile', resumeGroupId, file));
    if (hasFailed(answer)) return answer;
    const {FileID, FileURL, FileName, MediaId} = answer.data;
    resumeGroupId = MediaId || resumeGroupId;
    return {...answer, data: {FileID, FileURL, FileName: FileName || file.name, IsLocal: true}};
  }

  return {
    requestResumeGroup,
    uploadResume,
    getResumeGroupId: () => resumeGroupId,

    /** After a save without a clear answer the server may hold an item that uses the uploads, so none is deleted. */
    keepUploads: () => void (mayBeSaved = true),

    // Files that came with a stored item are never deleted.
    discardPicture({ImageDetails}: ServiceRecord) {
      if (ImageDetails?.LocalPath && !mayBeSaved) void AuthService.deleteImageFile({URL: ImageDetails.FilePath});
    },
    discardResume({ResumeFile}: ServiceRecord) {
      if (ResumeFile?.IsLocal && ResumeFile.FileID && !mayBeSaved) void FilesService.deleteFile(ResumeFile.FileID);
    },
  };
}
