import {useEffect, useSyncExternalStore, type PropsWithChildren} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {setSoftInputMode} from '../platform/softInputMode';
import {useKeyboardHeight} from '../platform/useKeyboardHeight';
import {isAndroid} from '../theme/constants';
import {CommonStyles} from '../theme/theme';

let screenCount = 0;
const listeners = new Set<() => void>();

function changeScreenCount(change: 1 | -1) {
  const wasResizing = screenCount > 0;
  screenCount += change;
  if (wasResizing === screenCount > 0) return;
  setSoftInputMode(wasResizing ? 'pan' : 'resize');
  listeners.forEach((listener) => listener());
}

/**
 * For screens with inputs near the bottom: while one is mounted, the keyboard resizes the screen instead of panning it,
 * so that the buttons below the inputs stay visible. iOS does not need this.
 */
export function useAndroidKeyboardAdjustResize() {
  useEffect(() => {
    if (!isAndroid) return;
    changeScreenCount(1);
    return () => changeScreenCount(-1);
  }, []);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const isResizing = () => screenCount > 0;

/** Wraps the navigators once. Android no longer resizes edge-to-edge windows for the keyboard. */
export function KeyboardFrame({children}: PropsWithChildren) {
  const makesRoom = useSyncExternalStore(subscribe, isResizing, isResizing);
  const keyboard = useKeyboardHeight();
  return <View style={[CommonStyles.flex, makesRoom && {paddingBottom: keyboard}]}>{children}</View>;
}

type WrapperProps = PropsWithChildren<{paddingTop?: number; flex1?: boolean}>;

/** Wraps the content of a sheet with inputs; open that sheet with `avoidKeyboard`. */
export function BottomSheetKeyboardAvoidingWrapper({paddingTop = 24, flex1 = true, children}: WrapperProps) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  return (
    <View style={[flex1 && CommonStyles.flex, {paddingTop, paddingBottom: keyboard ? 0 : insets.bottom}]}>
      {children}
    </View>
  );
}
