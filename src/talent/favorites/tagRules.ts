import type {Tag} from '@/api/records/freelancers';
import {isSameId} from '@/foundation/helpers/ids';

/** Validates new tags only; a rename takes any text. */
export const isValidTagName = (text: string) => /^[\w\s@!#$%^&*()+\-={}[\],.?/<>~;:]{0,25}$/.test(text);

export const hasTag = (tags: readonly Tag[], id: number) => tags.some(({Value}) => isSameId(Value, id));

/** Gives the tag a new name, or removes it if there is none. */
export const changeTag = (tags: readonly Tag[], id: number, name?: string) =>
  tags.flatMap((tag) => (!isSameId(tag.Value, id) ? tag : name ? {...tag, Key: name} : []));

export const sortTags = (tags: readonly Tag[]) =>
  [...tags].sort((a, b) => a.Key.toLowerCase().localeCompare(b.Key.toLowerCase()));
