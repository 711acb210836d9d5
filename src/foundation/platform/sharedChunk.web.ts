// The code that several screens share, which `scripts/sharedChunks.mjs` leaves out of the first page and cuts in two:
// what a signed-in start needs, and the rest. The development server's page has neither link.
import type * as Native from './sharedChunk';

type Loader = (path: string) => Promise<void>;
const bundler = globalThis as unknown as {__loadBundleAsync: Loader};

const start = document.querySelector<HTMLLinkElement>('link[rel=shared-start]');
const rest = document.querySelector<HTMLLinkElement>('link[rel=shared-rest]');
const startChunks = start?.dataset.enoughFor?.split(' ') ?? [];

/** Loads a chunk once, and retries after a failure. */
let load: Loader | undefined;
const loadLink = async (link: HTMLLinkElement | null) => void (link && (await load?.(link.href)));

export const fetchSharedCode: typeof Native.fetchSharedCode = () => loadLink(start).then(() => loadLink(rest));

/** Makes every chunk wait for the shared code that it needs, and has the browser cache that code meanwhile. */
export const fetchSharedCodeLater: typeof Native.fetchSharedCodeLater = () => {
  const loadFile = (load = bundler.__loadBundleAsync);
  // Shared code first: Metro fails a module for good if it is imported before its dependencies have arrived.
  bundler.__loadBundleAsync = async (path) => {
    await (startChunks.includes(path.split('/').at(-1)!) ? loadLink(start) : fetchSharedCode());
    await loadFile(path);
  };
  // Let the first screen load first.
  window.addEventListener('load', () => setTimeout(prefetch, 3000));
};

function prefetch() {
  for (const link of [start, rest]) link?.relList.add('prefetch');
}
