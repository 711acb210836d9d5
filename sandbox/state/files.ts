import {randomBytes} from 'node:crypto';
import {mkdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {extname, join} from 'node:path';
import type {Upload} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {type Account, originMark} from './accounts';
import type {Marketplace} from './marketplace';
import type {State} from './state';

/** Allowed uploads. HTML and SVG are left out, because they can contain scripts. */
const types: Record<string, string> = {
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
  '.csv': 'text/csv; charset=utf-8',
  '.rtf': 'application/rtf',
  '.doc': 'application/msword',
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  '.xls': 'application/vnd.ms-excel',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  '.ppt': 'application/vnd.ms-powerpoint',
  '.pptx': 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  '.zip': 'application/zip',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.bmp': 'image/bmp',
  '.heic': 'image/heic',
  '.tif': 'image/tiff',
  '.tiff': 'image/tiff',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.aac': 'audio/aac',
  '.wav': 'audio/wav',
  '.ogg': 'audio/ogg',
  '.mp4': 'video/mp4',
  '.mov': 'video/quicktime',
  '.webm': 'video/webm',
};

/** By extension, because the apps declare every upload as an image. */
export const typeOf = (name: string): string | undefined => types[extname(name).toLowerCase()];
export const isPicture = (name: string) => !!typeOf(name)?.startsWith('image/');

/** Uploads go into a group; the record that is saved later names the group. */
export interface StoredFile {
  FileID: number;
  FileName: string;
  FileSize: number;
  FileURL: string;
  groupId: number;
  /** An unguessable key in the file store. */
  key: string;
}

export interface FileGroup {
  id: number;
  ownerId: number;
}

/** File contents, kept outside the state: in memory, or in a folder when the state is persisted. */
export interface FileStore {
  write: (key: string, content: Buffer) => void;
  read: (key: string) => Buffer | undefined;
  remove: (key: string) => void;
}

export function makeFileStore(folder?: string): FileStore {
  if (!folder) {
    const contents = new Map<string, Buffer>();
    return {
      write: (key, content) => contents.set(key, content),
      read: (key) => contents.get(key),
      remove: (key) => contents.delete(key),
    };
  }
  mkdirSync(folder, {recursive: true, mode: 0o700});
  // Keys are alphanumeric, never a user's file name.
  const pathOf = (key: string) => join(folder, key.replace(/\W/g, ''));
  return {
    write: (key, content) => writeFileSync(pathOf(key), content),
    read: (key) => {
      try {
        return readFileSync(pathOf(key));
      } catch {
        return undefined;
      }
    },
    remove: (key) => rmSync(pathOf(key), {force: true}),
  };
}

export const newKey = () => randomBytes(16).toString('hex');

export function newGroup(state: State, owner: Account) {
  state.nextId += 1;
  state.groups.push({id: state.nextId, ownerId: owner.id});
  return state.nextId;
}

/** Refuses a file group that does not belong to `owner`. Group 0 means none, and passes. */
export function checkOwnGroup(state: State, owner: Account, groupId: number, field: string) {
  if (groupId && !state.groups.some((group) => group.id === groupId && group.ownerId === owner.id))
    refuse(`${field}: there is no such group`);
}

/** The group's files, in the shape in which a saved record stores them. Group 0 is empty. */
export const filesOfGroup = (state: State, groupId: number) =>
  state.files
    .filter((file) => groupId && file.groupId === groupId)
    .map(({FileID, FileName, FileSize, FileURL}) => ({FileID, FileName, FileSize, FileURL}));

export function storeFile({state, files}: Marketplace, groupId: number, {name, content}: Upload): StoredFile {
  const key = newKey();
  files.write(key, content);
  state.nextId += 1;
  const file = {
    FileID: state.nextId,
    FileName: name,
    FileSize: content.length,
    FileURL: `${originMark}/files/${key}${extname(name).toLowerCase()}`,
    groupId,
    key,
  };
  state.files.push(file);
  return file;
}

/** An uploaded image's URL has an unguessable key followed by the original file name. */
export function readPictureAddress(address: string) {
  const [, ownerId, key, name] = address.match(/\/users\/(\d+)\/([\da-f]{32})-([^/]*)\.\w+$/) ?? [];
  return key ? {ownerId: Number(ownerId), key, name} : undefined;
}
