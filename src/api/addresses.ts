import {Base64} from 'js-base64';

/** Base64 for the part of an address behind the "?", where a bare "+" would be read as a blank. */
export const base64InQuery = (text: string) => Base64.encode(text).replace(/\+/g, '%2B');
