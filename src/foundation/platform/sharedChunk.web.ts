import type * as Native from './sharedChunk';

type Loader = (path: string) => Promise<void>;
const bundler = globalThis as unknown as {__loadBundleAsync: Loader};

const sharedCode = document.querySelector<HTMLLinkElement>('link[rel=shared-code]')?.href;
/** Loads a chunk once, and retries after a failure. */
let load: Loader | undefined;

/** Loads the chunk shared by later screens, which `scripts/setUp.mjs` leaves out of the first page. */
export const fetchSharedCode: typeof Native.fetchSharedCode = async () => {
  if (sharedCode) await load?.(sharedCode);
};

/** Prefetches it once the first page has loaded. */
export const fetchSharedCodeLater: typeof Native.fetchSharedCodeLater = () => {
  const loadFile = (load = bundler.__loadBundleAsync);
  bundler.__loadBundleAsync = async (path) => void (await Promise.all([fetchSharedCode(), loadFile(path)]));
  // Let the first page's images load first.
  window.addEventListener('load', () => setTimeout(() => void fetchSharedCode().catch(() => {}), 1000));
};
