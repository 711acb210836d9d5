import {Roboto_400Regular} from '@expo-google-fonts/roboto/400Regular';
import {Roboto_500Medium} from '@expo-google-fonts/roboto/500Medium';
import {Roboto_700Bold} from '@expo-google-fonts/roboto/700Bold';
import {FontDisplay, loadAsync} from 'expo-font';
import type {loadFonts as Native} from './fonts';

/** The first screen does not wait: its words show in the browser's own font until ours is there. */
export const loadFonts: typeof Native = () => {
  // Each weight is a family of its own; the browser would make the bold ones bolder still.
  document.documentElement.style.setProperty('font-synthesis', 'none');
  const text = (uri: number) => ({uri, display: FontDisplay.SWAP});
  loadAsync({
    Roboto: text(Roboto_400Regular),
    'Roboto-Medium': text(Roboto_500Medium),
    'Roboto-Bold': text(Roboto_700Bold),
    icomoon: {uri: require('../../../assets/icomoon.ttf'), display: FontDisplay.BLOCK},
  }).catch(() => {});
};
