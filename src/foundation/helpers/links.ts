import {settings} from '../platform/settings';

/** Whether it is an absolute http(s) URL, as opposed to "javascript:" or "file:". */
export function isWebAddress(text: string) {
  try {
    return /^https?:$/.test(new URL(text).protocol);
  } catch {
    return false;
  }
}

/** Servers refuse longer addresses, and on phones `URL` is JavaScript that would take seconds over one. */
const MAX_LINK_LENGTH = 8192;

/**
 * A safe link target: a web, mailto or tel URL, with "https://" added if the scheme is missing. Returns undefined for
 * anything else ("javascript:", "file:", an incomplete URL).
 */
export function getLinkAddress(text: string) {
  // As in a browser: line breaks are dropped, spaces encoded, and "//" takes the scheme of the page.
  const link = text
    .trim()
    .replace(/[\t\r\n]/g, '')
    .replace(/\s/g, encodeURIComponent)
    .replace(/^\/\//, 'https://');
  if (link.length > MAX_LINK_LENGTH) return undefined;
  if (/^(mailto|tel):./i.test(link)) return link;
  if (/^[/\\?#]/.test(link)) return undefined;
  const isWhole = /^https?:\/\//i.test(link);
  const address = isWhole ? link : `https://${link}`;
  // With the prefix, the scheme of "file:///a" or "javascript:a()" parses as a host, but one without a dot.
  return isWebAddress(address) && (isWhole || new URL(address).hostname.includes('.')) ? address : undefined;
}

/** Whether the URL is on our own site, which may receive injected scripts and the user's token. */
export const isSiteOrigin = (address: string) =>
  isWebAddress(address) && new URL(address).origin === new URL(settings.BASE).origin;

const bareHost = (address: string) => new URL(address).hostname.replace(/^www\.|\.$/g, '');

/**
 * Whether a stranger's URL may be embedded at all: a web page that would not get the reader's session. Cookies ignore
 * the port, and can reach subdomains.
 */
export function isEmbeddable(address: string) {
  if (!isWebAddress(address)) return false;
  const host = bareHost(address);
  // On phones `URL` leaves a host such as "ｒuvo.com" as it is, while the web view reads it as "ruvo.com".
  return /^[\w.-]+$/.test(host) && !`.${host}`.endsWith(`.${bareHost(settings.BASE)}`);
}

/** Forces the https scheme, adding it if there is none. */
export function getHttpsURL<Address>(address: Address) {
  if (typeof address !== 'string' || address.startsWith('https://')) return address;
  return `https://${address.replace(/^http:\/\//, '')}`;
}

/** The query parameters after the first "?", not decoded. */
export function getQueryParamsFromURL(address: string): Record<string, string | undefined> {
  const start = address.indexOf('?');
  const pairs = start < 0 ? [] : address.slice(start + 1).split('&');
  return Object.fromEntries(pairs.filter(Boolean).map((pair) => pair.split('=', 2)));
}

/** The extension of a file name or URL, in its original case: "JPG". */
export const getExtension = (file: string) =>
  file
    .replace(/[#?].*$/s, '')
    .split('.')
    .at(-1)!
    .trim();

export const trimExtensionFromFileName = (file: string) => file.replace(/\.[^/.]+$/, '');

/** Sanitizes an untrusted file name so that it cannot escape its folder. The result may be empty. */
export const safeFileName = (name: string) =>
  name
    .split(/[/\\]/)
    .at(-1)!
    .replace(/[\u0000-\u001f\u007f-\u009f]/g, '')
    .replace(/^[\s.]+/, '')
    .trimEnd();
