import {showConfirmationPopup} from './dialogs';
import {useBottomSheet} from './OverlayProvider';

/** Asks in a bottom sheet. "Confirm" closes it and runs the action. */
export function useConfirmation() {
  const sheet = useBottomSheet();
  return (title: string, message: string, action: () => unknown) =>
    showConfirmationPopup(sheet, title, message, () => {
      sheet.close();
      action();
    });
}
