import {settings} from '../platform/settings';

/** Whether it is a whole http or https address, and not "javascript:" or a file. */
export function isWebAddress(text: string) {
  try {
    return /^https?:$/.test(new URL(text).protocol);
  } catch {
    return false;
  }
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
