import {useEffect} from 'react';
import {ActivityIndicator} from 'react-native';
import {useBackHandler} from '../../overlays/BackHandler';

/** The spinner of a loading button. Blocks back navigation while it is mounted. */
export function ButtonSpinner({color, marginEnd}: {color: string; marginEnd?: number}) {
  const {setPreventingBack} = useBackHandler();
  useEffect(() => setPreventingBack(true), [setPreventingBack]);
  return <ActivityIndicator color={color} style={{marginEnd}} />;
}
