import {useRef} from 'react';
import type {View} from 'react-native';

/**
 * For the view (with `tabIndex={-1}`) that has just opened beside the page: the browser's Tab key goes on inside it, and
 * after closing where it was before. On phones the system does this.
 */
export const useFocusInside = (_isOpen: boolean) => useRef<View>(null);
