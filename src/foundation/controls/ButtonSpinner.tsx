import {useEffect} from 'react';
import {ActivityIndicator} from 'react-native';
import {useBackHandler} from '../overlays/BackHandler';

/** Turns in a button whose action is under way. While it is there the user cannot leave the screen. */
export function ButtonSpinner({color, marginEnd}: {color: string; marginEnd?: number}) {
  const {setPreventingBack} = useBackHandler();
  useEffect(() => setPreventingBack(true), [setPreventingBack]);
  return <ActivityIndicator color={color} style={{marginEnd}} />;
}
