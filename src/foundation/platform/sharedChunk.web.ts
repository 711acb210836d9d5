import type * as Native from './sharedChunk';

type Loader = (path: string) => Promise<void>;
const bundler = globalThis as unknown as {__loadBundleAsync: Loader};

const sharedCode = document.querySelector<HTMLLinkElement>('link[rel=shared-code]')?.href;
/** Fetches a file once, and again when that failed. */
let load: Loader | undefined;

/** What several later screens share; `scripts/setUp.mjs` leaves it out of the first page. */
export const fetchSharedCode: typeof Native.fetchSharedCode = async () => {
  if (sharedCode) await load?.(sharedCode);
};

/** It comes once the first page is there, or with the first of those screens. */
export const fetchSharedCodeLater: typeof Native.fetchSharedCodeLater = () => {
  const loadFile = (load = bundler.__loadBundleAsync);
  bundler.__loadBundleAsync = async (path) => void (await Promise.all([fetchSharedCode(), loadFile(path)]));
  // The first page's pictures go first.
  window.addEventListener('load', () => setTimeout(() => void fetchSharedCode().catch(() => {}), 1000));
};
