import {decodeEntities} from './entities';

export const containsAtleastOneAlphaNumeric = (text: string) => /^.*[a-z\d].*$/i.test(text);

/** Whether the text has no letter from A to Z, digit, "_" or white space. */
export const containsOnlySpecialChar = (text: string) => /^[^\w\s]+$/.test(text);

export const isNumberOnly = (text: string) => /^\d+$/.test(text);

/** Also accepts partial input: "", "." and "12." */
export function isValidAmount(text: string, maxWholeDigits?: number) {
  const whole = maxWholeDigits === undefined ? '\\d*' : `\\d{0,${maxWholeDigits}}`;
  return new RegExp(`^${whole}(\\.\\d{0,2})?$`).test(text);
}

/** An unclosed "<" is matched too, and kept: a match that failed would be tried again from every later "<". */
export const removeHtmlTags = (html: string) => html.replace(/<[^>]*>?/g, (tag) => (tag.endsWith('>') ? '' : tag));

/** The text that counts towards a rich text's length limit. Entities other than spaces are not decoded. */
export const getPlainText = (html: string) => removeHtmlTags(html).replaceAll('&nbsp;', ' ').trim();

/** HTML from the server as one line of plain text, as the user reads it. */
export const toSingleLine = (html?: string | null) =>
  decodeEntities(removeHtmlTags(html ?? ''))
    .replace(/\s+/g, ' ')
    .trim();

/** Whether the HTML has no content. Returns false for a missing or empty string. */
export const isDivEmpty = (html?: string | null) => !!html && !removeHtmlTags(html).trim();

/** "Design &\nArt", so that category and sub-category fit side by side. */
export const breakAfterAmpersand = (name?: string | null) => name?.replace('& ', '&\n') ?? '';

export const removeDiacritics = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** Deduplicates by a field, keeping the last item at the position of the first. */
export const getUniqueListBy = <Item>(list: Item[], field: keyof Item) => [
  ...new Map(list.map((item) => [item[field], item])).values(),
];

const units = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** 1536 is "1.5 KB". */
export function formatBytes(bytes: number | string, decimals = 2) {
  const count = Number(bytes);
  if (!count) return '0 Bytes';
  const unit = Math.max(0, Math.min(units.length - 1, Math.floor(Math.log(count) / Math.log(1024))));
  return `${Number((count / 1024 ** unit).toFixed(Math.max(0, decimals)))} ${units[unit]}`;
}

/** Encodes search text for a search path: "web / mobile-app" becomes "web-%252f-mobile--app". */
export function parseKeyword(text: string) {
  const words = text.trim().replace(/\//g, '%2f').replace(/-/g, '--').replace(/ \s*/g, '-');
  return encodeURIComponent(words).replace(/%5C/g, '%25255c');
}
