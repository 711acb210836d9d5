export const containsAtleastOneAlphaNumeric = (text: string) => /^.*[a-z\d].*$/i.test(text);

/** Neither a letter from A to Z, a digit, "_" nor white space anywhere. */
export const containsOnlySpecialChar = (text: string) => /^[^\w\s]+$/.test(text);

export const isNumberOnly = (text: string) => /^\d+$/.test(text);

/** Also true while the amount is being typed: "", "." and "12." */
export function isValidAmount(text: string, maxWholeDigits?: number) {
  const whole = maxWholeDigits === undefined ? '\\d*' : `\\d{0,${maxWholeDigits}}`;
  return new RegExp(`^${whole}(\\.\\d{0,2})?$`).test(text);
}

/** 0 and false are values too. */
export const isValidItem = (value: unknown) => value !== undefined && value !== null && value !== '';

export const removeHtmlTags = (html: string) => html.replace(/<[^>]*>/g, '');

/** What counts towards the limits of rich texts; entities other than blanks count with all their characters. */
export const getPlainText = (html: string) => removeHtmlTags(html).replaceAll('&nbsp;', ' ').trim();

/** Whether a rich text was left empty; no text at all does not count as one. */
export const isDivEmpty = (html?: string | null) => !!html && !html.replace(/<[^>]+>/g, '').trim();

export const removeDiacritics = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** One item for each value of the field: the last one, in the place of the first. */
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

/** Search words as the server reads them in a path: "web / mobile-app" is "web-%252f-mobile--app". */
export function parseKeyword(text: string) {
  const words = text.trim().replace(/\//g, '%2f').replace(/-/g, '--').replace(/ \s*/g, '-');
  return encodeURIComponent(words).replace(/%5C/g, '%25255c');
}
