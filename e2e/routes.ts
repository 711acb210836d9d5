import type {Page} from './test';

// The app has no URL per screen, so these helpers read its navigation state.

/** Source text, because it is evaluated in the page. */
const findNavigator = (test: string) => `(() => {
  const search = (fiber) => {
    if (!fiber) return undefined;
    const {navigation} = fiber.memoizedProps ?? {};
    const state = navigation?.getState?.();
    return state && ${test} ? navigation : (search(fiber.child) ?? search(fiber.sibling));
  };
  const root = document.getElementById('root');
  const first = root[Object.keys(root).find((key) => key.startsWith('__reactContainer$'))];
  // React keeps two trees; the first may be the one that it has cut up.
  return search(first.stateNode.current);
})()`;

/** Opens a screen directly, without going through the UI. */
export const openRoute = (page: Page, name: string, params?: object) =>
  page.evaluate(
    `${findNavigator(`state.routeNames.includes('${name}')`)}.navigate('${name}', ${JSON.stringify(params)})`,
  );

/** The stack with its parameters: `Feed/Payment > InvoiceDetails{"invoiceId":7}`. */
export const openRoutes = (page: Page) =>
  page.evaluate<string>(`(() => {
    const write = ({name, state, params}) =>
      name + (state ? '/' + write(state.routes[state.index]) : params ? JSON.stringify(params) : '');
    return ${findNavigator(`state.type === 'stack'`)}.getState().routes.map(write).join(' > ');
  })()`);

/** Every screen that can be opened now. */
export const routeNames = (page: Page) =>
  page.evaluate<string[]>(`[
    ...${findNavigator(`state.type === 'stack'`)}.getState().routeNames,
    ...(${findNavigator(`state.type === 'tab'`)}?.getState().routeNames ?? []),
  ]`);
