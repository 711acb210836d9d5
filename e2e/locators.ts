import type {Locator, Page} from './test';

// Covered screens stay in the DOM, and sheets come after their screen: the last visible match is the one on top.
const onTop = (matches: Locator) => matches.locator('visible=true').last();

export const front = (page: Page, testID: string | RegExp) => onTop(page.getByTestId(testID));

export const shown = (page: Page, text: string | RegExp) => onTop(page.getByText(text, {exact: true}));

/** Presses the button with this title or label. */
export const press = (page: Page, name: string) => onTop(page.getByRole('button', {name, exact: true})).click();

export const pressText = (page: Page, text: string) => shown(page, text).click();
