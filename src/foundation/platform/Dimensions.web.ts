// Replaces react-native-web's Dimensions (metro.config.js): the app's window is its column in the page.
import type {Dimensions as Native, ScaledSize} from 'react-native';

const page: typeof Native = require('react-native-web/dist/exports/Dimensions/index').default;

const column = (size: ScaledSize) => ({...size, width: document.getElementById('root')?.offsetWidth || size.width});

let pageSize: ScaledSize;
let columnSize: ScaledSize;

/** The same object until the window changes, as `useWindowDimensions` expects. */
function get(name: 'window' | 'screen') {
  const size = page.get(name);
  if (name === 'screen') return size;
  if (size !== pageSize) [pageSize, columnSize] = [size, column(size)];
  return columnSize;
}

type Listener = Parameters<typeof Native.addEventListener>[1];
const subscriptions = new Map<Listener, {remove: () => void}>();

function removeEventListener(_type: 'change', listener: Listener) {
  subscriptions.get(listener)?.remove();
  subscriptions.delete(listener);
}

function addEventListener(type: 'change', listener: Listener) {
  subscriptions.set(
    listener,
    page.addEventListener(type, ({screen}) => listener({screen, window: get('window')})),
  );
  return {remove: () => removeEventListener(type, listener)};
}

export default {get, addEventListener, removeEventListener};
