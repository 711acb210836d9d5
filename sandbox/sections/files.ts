/*
 * Takes in uploaded files for several parts of the app and deletes them again. Files belong to
 * groups and groups to accounts, so a file's owner is found through its group. The upload routes
 * pass through store, which checks the group and the file type before saving; they differ in field
 * names, extra checks and the shape of their answers.
 */
import {z} from 'zod';
import {id, text, type Upload, upload} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {isPicture, newGroup, storeFile, typeOf} from '../state/files';
import type {Marketplace} from '../state/marketplace';

/**
 * Ownership is checked before the file type, so a wrong group is reported first when both are
 * wrong. Nothing is stored until both checks pass.
 */
function store(market: Marketplace, account: Account, groupId: number, file: Upload) {
  if (!market.state.groups.some((group) => group.id === groupId && group.ownerId === account.id))
    refuse('mediaId: there is no such group');
  if (!typeOf(file.name)) refuse('Invalid File Type');
  return storeFile(market, groupId, file);
}

export const fileRoutes = [
  route('GET files/getgroupid', {who: 'user', query: {q: text.optional()}}, ({state, account}) => ({
    Data: newGroup(state, account),
  })),

  route(
    'POST files/group',
    {
      who: 'user',
      sent: 'multipart',
      body: {resourcetype: z.enum(['Project', 'others']), mediaId: id, 'file-0': upload},
    },
    ({market, account, body}) => {
      // The fields are picked by name because the stored record holds more, such as the key and
      // the group id, which this answer leaves out.
      const {FileID, FileURL, FileName} = store(market, account, body.mediaId, body['file-0']);
      return {Data: {FileID, FileURL, FileName}};
    },
  ),

  route(
    'POST richtextinlinefiles/group/',
    {
      who: 'user',
      sent: 'multipart',
      body: {
        resourcetype: z.enum(['Project', 'others']),
        mediaId: id,
        'file-0': upload,
        file: z.unknown().optional(),
      },
    },
    ({market, account, body}) => {
      // Inline files must be pictures, a further condition on top of the type check in store.
      if (!isPicture(body['file-0'].name)) refuse('Invalid File Type');
      return {link: store(market, account, body.mediaId, body['file-0']).FileURL};
    },
  ),

  route(
    'POST files/',
    {who: 'user', sent: 'multipart', body: {resourcetype: z.literal('Profile'), mediaId: id, resumeFile: upload}},
    ({market, account, body}) => {
      const {FileID, FileName, FileURL} = store(market, account, body.mediaId, body.resumeFile);
      return {Data: {FileID, FileName, FileURL, MediaId: body.mediaId}};
    },
  ),

  route(
    'POST kyc/uploadattachment',
    {
      who: 'user',
      sent: 'multipart',
      body: {0: upload, GroupId: id, source: z.enum(['6', '12', '13', '14']), userType: z.enum(['1', '2'])},
    },
    ({market, state, account, body}) => {
      // This endpoint reports a rejected file with status 200.
      if (!typeOf(body[0].name)) return {Data: {result: [{errorMessage: 'Invalid File Type'}]}};
      // A GroupId of 0 means that there is no group yet, so a new one is made for the account and
      // its id goes back in the answer. The type is tested before this, so a rejected file creates
      // no group.
      const file = store(market, account, body.GroupId || newGroup(state, account), body[0]);
      return {
        Data: {result: [{Fileurl: file.FileURL, GroupId: file.groupId, FileId: file.FileID, Name: file.FileName}]},
      };
    },
  ),

  route('POST files/deletefile', {who: 'user', body: id}, ({market, state, account, body}) => {
    const file = state.files.find((one) => one.FileID === body);
    // A missing file and a file in someone else's group both end quietly here, so the caller
    // cannot tell them apart.
    if (!file || !state.groups.some((group) => group.id === file.groupId && group.ownerId === account.id)) return;
    // The record leaves the state first, then the stored content is removed by its key; dropping
    // just the record would leave the content behind.
    state.files = state.files.filter((one) => one !== file);
    market.files.remove(file.key);
  }),
];
