import {Roboto_400Regular} from '@expo-google-fonts/roboto/400Regular';
import {Roboto_500Medium} from '@expo-google-fonts/roboto/500Medium';
import {Roboto_700Bold} from '@expo-google-fonts/roboto/700Bold';
import {Asset} from 'expo-asset';
import type {loadFonts as Native} from './fonts';

/** Does not block the first render: text uses the browser's font until ours has loaded. */
export const loadFonts: typeof Native = () => {
  // Declare each file for all weights, or the browser would add faux bold to the bold face.
  const face = (family: string, file: number, display: string) =>
    `@font-face {font-family: "${family}"; src: url("${Asset.fromModule(file).uri}"); font-weight: 100 900; font-display: ${display}}`;
  const style = document.createElement('style');
  style.textContent = [
    face('Roboto', Roboto_400Regular, 'swap'),
    face('Roboto-Medium', Roboto_500Medium, 'swap'),
    face('Roboto-Bold', Roboto_700Bold, 'swap'),
    face('icomoon', require('../../../assets/icomoon.ttf'), 'block'),
  ].join('\n');
  document.head.append(style);
};
