const marker = '/image/upload/';

/**
 * Replaces the transformations in an image service URL: ['w_96', 'h_96', 'f_auto', 'dpr_2'] for an avatar. URLs of
 * other hosts are returned unchanged.
 */
export function transformCloudinaryImg(url: string, transformations: string[]) {
  if (!url?.includes(marker) || !transformations.length) return url;
  const start = url.indexOf(marker) + marker.length;
  const tail = url.slice(start);
  if (!tail.includes('f_auto')) return `${url.slice(0, start)}${transformations.join(',')}/${tail}`;
  const end = tail.indexOf('/');
  return end < 0 ? url : `${url.slice(0, start)}${transformations.join(',')}${tail.slice(end)}`;
}

/** The address of a person's picture, scaled down for a card. */
export const thumbnail = (url?: string | null) =>
  transformCloudinaryImg(url ?? '', ['w_96', 'h_96', 'f_auto', 'dpr_2']);
