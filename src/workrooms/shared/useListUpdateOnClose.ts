import {useEffect, useRef} from 'react';
import {fireEvent} from '@/foundation/platform/appEvents';

/**
 * Returns a function to call when this screen has changed what the list of conversations shows. The list then reloads
 * once, when the screen closes; at once if the user has left already.
 */
export function useListUpdateOnClose() {
  const screen = useRef({isOpen: true, hasChanged: false});
  useEffect(() => {
    const own = screen.current;
    own.isOpen = true;
    return () => {
      own.isOpen = false;
      if (own.hasChanged) fireEvent('UpdateMessageList');
    };
  }, []);

  return function markChanged() {
    screen.current.hasChanged = true;
    if (!screen.current.isOpen) fireEvent('UpdateMessageList');
  };
}
