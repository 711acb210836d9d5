import {getLinkAddress} from '@/foundation/helpers/links';
import {getPlayerAddress, type VideoSource} from '@/foundation/helpers/videoLinks';
import {findPlayer} from '@/foundation/media/YoutubeVimeoPlayerModal';

/** The absolute URL that plays the video. Pasted links often lack their scheme, and embed codes are HTML-escaped. */
export function getEmbedAddress({type, url}: VideoSource) {
  if (type === 'youtube') return findPlayer(url).player;
  const address = getLinkAddress(url.replace(/^\/\//, '').replaceAll('&amp;', '&'));
  return address && getPlayerAddress(address);
}
