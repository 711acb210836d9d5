import {View, type ViewProps} from 'react-native';
import type * as Native from './roots';

export const GestureRoot = ((props: ViewProps) => <View {...props} />) as typeof Native.GestureRoot;
export const KeyboardProvider = (({children}) => children) as typeof Native.KeyboardProvider;
