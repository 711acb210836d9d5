import type {Page} from './test';

const QUIET_TIME = 200;

/** Resolves once the DOM has not changed for a moment and every transition is over. Spinners don't count. */
const whenStill = `new Promise((resolve) => {
  let changedAt = performance.now();
  const observer = new MutationObserver(() => (changedAt = performance.now()));
  observer.observe(document.body, {subtree: true, childList: true, characterData: true});
  const giveUpAt = changedAt + 3000;
  const isMoving = (animation) => animation.playState === 'running' && animation.effect.getTiming().iterations < Infinity;
  const timer = setInterval(() => {
    const isStill = performance.now() - changedAt > ${QUIET_TIME} && !document.getAnimations().some(isMoving);
    if (!isStill && performance.now() < giveUpAt) return;
    clearInterval(timer);
    observer.disconnect();
    resolve();
  }, 25);
})`;

/** Spinners and skeletons are the only animations without an end. */
export const isShowingSpinner = (page: Page) =>
  page.evaluate<boolean>(
    `document.getAnimations().some((one) => one.playState === 'running' && one.effect.getTiming().iterations === Infinity)`,
  );

/**
 * Call it before the page loads. The function that it returns waits until no request is under way, nothing moves and no
 * spinner turns, or else for `timeout`.
 */
export function watchPage(page: Page) {
  const pending = new Set<object>();
  page.on('request', (request) => pending.add(request));
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));
  // The requests of a document that is replaced are not always reported as failed.
  page.on('domcontentloaded', () => pending.clear());

  return async function settle(timeout = 10_000) {
    const giveUpAt = Date.now() + timeout;
    do await page.evaluate(whenStill);
    while ((pending.size > 0 || (await isShowingSpinner(page))) && Date.now() < giveUpAt);
  };
}
