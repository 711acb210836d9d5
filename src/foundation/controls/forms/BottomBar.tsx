import type {PropsWithChildren} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {bottomButtonViewStyle} from '../../theme/theme';

/** Buttons or a status at the foot of a screen, clear of the home indicator. */
export function BottomBar({children}: PropsWithChildren) {
  const {bottom} = useSafeAreaInsets();
  return <View style={[bottomButtonViewStyle, {paddingBottom: bottom + 9}]}>{children}</View>;
}
