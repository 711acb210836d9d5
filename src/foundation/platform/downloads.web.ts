import type * as Native from './downloads';

export const saveFile: typeof Native.saveFile = async (url, name) => {
  // Download through a blob: browsers navigate away for a cross-origin link.
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The file could not be downloaded (${answer.status})`);
  const href = URL.createObjectURL(await answer.blob());
  Object.assign(document.createElement('a'), {href, download: name}).click();
  return href;
};

/** The browser itself offers to open what it downloaded. */
export const openFile: typeof Native.openFile = async () => {};
