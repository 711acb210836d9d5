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

/** The route on top of the stack, or the focused tab when no screen covers the tabs. */
export const frontRoute = (page: Page) =>
  page.evaluate<string>(`(() => {
    const top = ${findNavigator(`state.type === 'stack'`)}.getState().routes.at(-1);
    const tabs = top.name === 'Feed' && ${findNavigator(`state.type === 'tab'`)}?.getState();
    return tabs ? tabs.routes[tabs.index].name : top.name;
  })()`);

/** Leaves the stack with only its first route, which stays mounted if it is still there. */
export const closeAllScreens = (page: Page, first: 'Feed' | 'Login') =>
  page.evaluate(`(() => {
    const stack = ${findNavigator(`state.routeNames.includes('${first}')`)};
    stack?.reset({index: 0, routes: [stack.getState().routes.find(({name}) => name === '${first}') ?? {name: '${first}'}]});
  })()`);

/** Closes the screen in front without asking it, whatever it holds. */
export const closeTopScreen = (page: Page) =>
  page.evaluate(`${findNavigator(`state.type === 'stack'`)}.dispatch({type: 'POP', payload: {count: 1}})`);
