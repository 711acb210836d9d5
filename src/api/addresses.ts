import {Base64} from 'js-base64';

/** Base64 for a query string, where a bare "+" would be read as a space. */
export const base64InQuery = (text: string) => Base64.encode(text).replace(/\+/g, '%2B');
