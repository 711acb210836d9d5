import {getLinkAddress, isWebAddress} from './links';

export interface VideoSource {
  type: 'youtube' | 'video' | 'iframe';
  url: string;
}

const youtube = /(?:youtube(?:-nocookie)?\.com\/embed\/|youtu\.be\/|youtube\.com\/watch\?v=)[\w-]+/;
const youtubeWithShorts = /(?:youtube\.com\/shorts\/|youtube\.com\/watch\?v=|youtu\.be\/)[\w-]+/;
const otherSites =
  /^(?:https?:\/\/)?(?:www\.)?(?:vimeo\.com|dailymotion\.com|dai\.ly|veoh\.com|video\.yahoo\.com|.+\/videos\/)(?:\/\S*)?$/i;

/** Browsers ignore white space and control characters in a scheme, so they are stripped first. */
const hasScheme = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text.replace(/[\u0000-\u0020]/g, ''));

/** Parses a pasted link or embed code. A YouTube link is found anywhere in the text. */
export function extractVideoSource(text: string): VideoSource | undefined {
  const match = (text.includes('shorts') ? youtubeWithShorts : youtube).exec(text);
  if (match) return {type: 'youtube', url: match[0]};
  if (otherSites.test(text) && (isWebAddress(text) || !hasScheme(text))) return {type: 'video', url: text};
  if (!text.includes('<iframe')) return undefined;
  const url = /\ssrc="([^"]+)"/i.exec(text)?.[1];
  return url && (url.startsWith('//') || isWebAddress(url)) ? {type: 'iframe', url} : undefined;
}

const host = /(?:(?:[a-z\d](?:[a-z\d-]*[a-z\d])?\.)+[a-z]{2,}|\d{1,3}(?:\.\d{1,3}){3})/;
const webAddress = new RegExp(
  String.raw`^(?:https?://)?${host.source}(?::\d+)?(?:/[-a-z\d%_.~+]*)*(?:\?[;&a-z\d%_.~+=-]*)?(?:#[-a-z\d_]*)?$`,
  'i',
);

/** Whether a profile's video can be played: a Vimeo or YouTube address, or an embed code. */
export function isValidVideoUrl(text?: string | null) {
  if (!text) return false;
  return text.includes('<iframe') || (/vimeo|youtu/.test(text) && webAddress.test(text));
}

const video = new RegExp(
  String.raw`^(?:https?://)?(?:www\.)?(?:youtube\.com/(?:watch\?v=|shorts/)|youtu\.be/|vimeo\.com/|dailymotion\.com/video/|.+\.(?:mp4|webm|ogg|m3u8|mov|avi|wmv|flv))`,
);

/** The absolute URL of a video that can be embedded in rich text, or undefined. */
export function getVideoUrl(text: string) {
  const address = getLinkAddress(text);
  return address && isWebAddress(address) && video.test(text.trim()) ? address : undefined;
}

const youtubeShort = /^https?:\/\/(?:www\.)?youtube\.com\/shorts\/([\w-]+)/i;
/** An unlisted video has a key after its id. */
const vimeoPage = /^https?:\/\/(?:www\.)?vimeo\.com\/(?:[\w-]+\/)*?(\d+)(?:\/([\da-f]+))?\/?(?:[?#]|$)/i;
const dailymotionPage = /^https?:\/\/(?:www\.)?(?:dailymotion\.com\/video|dai\.ly)\/([a-z\d]+)/i;

const players = [
  /^https:\/\/(www\.)?youtube(-nocookie)?\.com\/embed\/[\w-]+\/?$/,
  /^https:\/\/player\.vimeo\.com\/video\/\d+\/?$/,
  /^https:\/\/www\.dailymotion\.com\/embed\/video\/\w+\/?$/,
  /^https:\/\/geo\.dailymotion\.com\/player(\/\w+)?\.html$/,
];

/** Whether it is the player of a known video site. Parsing resolves "/embed/../" and takes off a user name. */
export function isPlayer(address: string) {
  if (!isWebAddress(address)) return false;
  const {origin, pathname} = new URL(address);
  return players.some((player) => player.test(origin + pathname));
}

/** The URL that a frame has to load to play the video: the video sites let only their players be framed. */
export function getPlayerAddress(video: string) {
  const [, vimeoId, key] = vimeoPage.exec(video) ?? [];
  if (vimeoId) return `https://player.vimeo.com/video/${vimeoId}${key ? `?h=${key}` : ''}`;
  const dailymotionId = dailymotionPage.exec(video)?.[1];
  if (dailymotionId) return `https://www.dailymotion.com/embed/video/${dailymotionId}`;
  const id = video.includes('youtube.com/watch?v=')
    ? video.split('v=')[1].split('&')[0]
    : (video.split('youtu.be/')[1]?.split('?')[0] ?? youtubeShort.exec(video)?.[1]);
  return id ? `https://www.youtube.com/embed/${encodeURIComponent(id)}?autoplay=0&controls=1` : video;
}
