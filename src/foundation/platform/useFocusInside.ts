import {useRef} from 'react';
import type {View} from 'react-native';

/**
 * Web only: moves the focus into the view (give it `tabIndex={-1}`) when it opens, and restores it when it closes. On
 * native the system does this.
 */
export const useFocusInside = (_isOpen: boolean) => useRef<View>(null);
