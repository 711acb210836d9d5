import {useEffect, useState} from 'react';
import {FilesService} from '@/api/FilesService';
import {hasFailed} from '@/api/http/clients';
import {failUnless} from '@/api/http/guards';
import type {PickedFile} from '@/foundation/platform/filePart';

/** The upload group of a description's inline images; 0 until the server has issued one. It is changed in place. */
export interface DescriptionGroup {
  descriptionGroupID: number;
}

/** Settles with the failure when the group still has no id. */
async function ensureGroup(group: DescriptionGroup) {
  if (group.descriptionGroupID) return undefined;
  const answer = await failUnless(FilesService.getGroupIdForPostJob(), ({data}) => data?.Data);
  // Another request may have been answered meanwhile, and its group may hold an image already.
  if (group.descriptionGroupID) return undefined;
  if (hasFailed(answer)) return answer;
  group.descriptionGroupID = answer.data.Data;
  return undefined;
}

/** The `groupIdRef` for `DescriptionInputView`. Call it in the wizard's provider, and read the id when saving. */
export function useDescriptionGroup() {
  const [group] = useState<DescriptionGroup>({descriptionGroupID: 0});
  useEffect(() => void ensureGroup(group), [group]);
  return group;
}

/** Fails without a group: in group 0 the image would belong to nothing. */
export async function uploadInlineImage(photo: PickedFile, group: DescriptionGroup) {
  const failure = await ensureGroup(group);
  if (failure) return failure;
  const upload = {files: [photo], groupId: group.descriptionGroupID, resourceType: 'Project'};
  return failUnless(FilesService.uploadFilesToPostAJob(upload), ({data}) => data?.link);
}
