// iOS cannot dismiss a modal together with one that it presents: only the inner one goes, and the outer one stays and
// takes every touch. So nested modals go one after the other, the innermost first.
import {createContext, use, useEffect, useReducer, type PropsWithChildren} from 'react';
import {Modal, View, type ModalProps} from 'react-native';
import {CommonStyles} from '../theme/theme';

/** In milliseconds. A dismissal without animation still takes UIKit a frame or two. */
const DISMISS_TIME = 50;

const IsClosing = createContext(false);
const CountInnerModals = createContext<(change: 1 | -1) => void>(() => {});

/** Whether the overlay around this component is animating out. */
export const useIsClosing = () => use(IsClosing);

/** Hides the modals inside it as soon as it begins to close, so that they are gone before it is. */
export function ClosingScope({isClosing, children}: PropsWithChildren<{isClosing: boolean}>) {
  const isOuterClosing = use(IsClosing);
  return <IsClosing value={isClosing || isOuterClosing}>{children}</IsClosing>;
}

/** A transparent modal over the whole window, which can be inside another and have others inside it. */
export function NestedModal({visible = true, children, ...props}: ModalProps) {
  const isOuterClosing = use(IsClosing);
  const countInOuter = use(CountInnerModals);
  const [innerModals, countInner] = useReducer((count: number, change: number) => count + change, 0);
  const isShown = (visible && !isOuterClosing) || innerModals > 0;

  useEffect(() => {
    if (!isShown) return;
    countInOuter(1);
    return () => void setTimeout(() => countInOuter(-1), DISMISS_TIME);
  }, [isShown, countInOuter]);

  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent visible={isShown} {...props}>
      <CountInnerModals value={countInner}>
        {/* VoiceOver's escape gesture reaches the views around the focused one, but not the Modal's own. */}
        <View
          collapsable={false}
          style={CommonStyles.flex}
          onAccessibilityEscape={() => props.onRequestClose?.({} as never)}
        >
          {children}
        </View>
      </CountInnerModals>
    </Modal>
  );
}
