import {useEffect} from 'react';
import {showProgressModal} from './dialogs';
import {useModal} from './OverlayProvider';

/** Covers the screen with a blocking spinner while `isShown` is true. */
export function useProgressModal(isShown: boolean) {
  const modal = useModal();
  useEffect(() => {
    if (!isShown) return;
    showProgressModal(modal);
    return modal.close;
  }, [isShown, modal]);
}
