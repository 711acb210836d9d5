import {View, type ViewProps} from 'react-native';

/** An overlay that lets scroll gestures through. On native, its static children need `pointerEvents="none"`. */
export const TouchThrough = (props: ViewProps) => <View {...props} pointerEvents="box-none" />;
