// What `everyRoute.spec.ts` and `scripts/monkey.mjs` both look for.
import {isShowingSpinner} from './settle';
import type {Page} from './test';

/** The same JSON with `null` for every empty text and list, and a `null` in every other list, as the server may send it. */
export const withNulls = (json: string) =>
  JSON.stringify(
    JSON.parse(json, (_, value) => {
      if (Array.isArray(value)) return value.length ? [null, ...value] : null;
      return value === '' ? null : value;
    }),
  );

export function onPageError(page: Page, report: (text: string) => void) {
  page.on('pageerror', (error) => report(`uncaught ${error.name}: ${error.message}`));
  // React logs what an error boundary catches.
  page.on('console', (message) => /^\w*Error: /.test(message.text()) && report(message.text().split('\n')[0]));
}

/** The closed side menu is rendered beside the window, so only what is inside it counts. */
const isBlank = (page: Page) =>
  page.evaluate(
    () =>
      ![...document.querySelectorAll('#root *')].some((element) => {
        const {left, right} = element.getBoundingClientRect();
        const hasContent =
          element.matches('iframe, canvas') || (!element.children.length && element.textContent.trim());
        return hasContent && right > 0 && left < innerWidth;
      }),
  );

/** What is wrong with a page that has settled. */
export async function findBreakage(page: Page) {
  const problems = [];
  if (await page.getByTestId('ViewCrashed').filter({visible: true}).count())
    problems.push('crashed into its error boundary');
  if (await isBlank(page)) problems.push('the page is blank');
  if (await isShowingSpinner(page)) problems.push('a spinner or skeleton stays');
  return problems;
}
