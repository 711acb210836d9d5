import type * as Native from './downloads';

async function toObjectUrl(url: string, options?: RequestInit) {
  const answer = await fetch(url, options);
  if (!answer.ok) throw new Error(`The file could not be downloaded (${answer.status})`);
  return URL.createObjectURL(await answer.blob());
}

export const saveTemporaryPdf: typeof Native.saveTemporaryPdf = async (url) => {
  const path = await toObjectUrl(url, {cache: 'no-store'});
  return {path, remove: () => void URL.revokeObjectURL(path)};
};

export const saveFile: typeof Native.saveFile = async (url, name) => {
  // Download through a blob: browsers navigate away for a cross-origin link.
  const href = await toObjectUrl(url);
  Object.assign(document.createElement('a'), {href, download: name}).click();
  return href;
};

/** The browser itself offers to open what it downloaded. */
export const openFile: typeof Native.openFile = async () => {};
