import {settings} from '../platform/settings';

/** Whether it is a whole http or https address, and not "javascript:" or a file. */
export function isWebAddress(text: string) {
  try {
    return /^https?:$/.test(new URL(text).protocol);
  } catch {
    return false;
  }
}

/**
 * What a link may lead to: a web, mail or phone address, with "https://" before one that a user typed without a scheme.
 * Anything else ("javascript:", a file, half an address) gives nothing.
 */
export function getLinkAddress(text: string) {
  const link = text.trim();
  if (/^(mailto|tel):\S+$/i.test(link)) return link;
  if (/\s|^[/\\?#]/.test(link)) return undefined;
  const isWhole = /^https?:\/\//i.test(link);
  const address = isWhole ? link : `https://${link}`;
  // In "file:///a" and "javascript:a()" the scheme now stands where a host should: it has no dot.
  return isWebAddress(address) && (isWhole || new URL(address).hostname.includes('.')) ? address : undefined;
}

/** Whether the address lies on our own web site, which may get scripts and the user's token. */
export const isSiteOrigin = (address: string) =>
  isWebAddress(address) && new URL(address).origin === new URL(settings.BASE).origin;

/** The address with a secure scheme; one without a scheme gets it. */
export function getHttpsURL<Address>(address: Address) {
  if (typeof address !== 'string' || address.startsWith('https://')) return address;
  return `https://${address.replace(/^http:\/\//, '')}`;
}

/** The pairs behind the first "?", as they stand in the address: not decoded. */
export function getQueryParamsFromURL(address: string): Record<string, string | undefined> {
  const start = address.indexOf('?');
  const pairs = start < 0 ? [] : address.slice(start + 1).split('&');
  return Object.fromEntries(pairs.filter(Boolean).map((pair) => pair.split('=', 2)));
}

/** The file type in a name or address, as it is written there: "JPG". */
export const getExtension = (file: string) =>
  file
    .replace(/[#?].*$/s, '')
    .split('.')
    .at(-1)!
    .trim();

export const trimExtensionFromFileName = (file: string) => file.replace(/\.[^/.]+$/, '');

/** What is left of a stranger's file name once it can no longer lead out of its folder; may be empty. */
export const safeFileName = (name: string) =>
  name
    .split(/[/\\]/)
    .at(-1)!
    .replace(/[\u0000-\u001f\u007f-\u009f]/g, '')
    .replace(/^[\s.]+/, '')
    .trimEnd();
