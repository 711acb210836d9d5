import type * as Native from './laterCode';

type Loader = (path: string) => Promise<void>;
const bundler = globalThis as unknown as {__loadBundleAsync: Loader};

/**
 * What several later screens share is left out of the first page (`scripts/setUp.mjs`). It comes once that page is
 * there, or with the first of those screens.
 */
export const fetchSharedCodeLater: typeof Native.fetchSharedCodeLater = () => {
  const shared = document.querySelector<HTMLLinkElement>('link[rel=shared-code]');
  if (!shared) return;
  // Fetches each file once, and again when that failed.
  const load = bundler.__loadBundleAsync;
  bundler.__loadBundleAsync = async (path) => void (await Promise.all([load(shared.href), load(path)]));
  // The first page's pictures go first.
  window.addEventListener('load', () => setTimeout(() => void load(shared.href).catch(() => {}), 1000));
};
