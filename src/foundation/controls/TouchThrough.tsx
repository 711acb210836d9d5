import {View, type ViewProps} from 'react-native';

/** Lies over something that is to be scrolled through it. On phones static parts in it need `pointerEvents="none"`. */
export const TouchThrough = (props: ViewProps) => <View {...props} pointerEvents="box-none" />;
