import {useRoute} from '@react-navigation/native';
import {useActionSheet} from '../overlays/ActionSheet';
import {closeScreen} from '../platform/navigation';

interface Confirmation {
  question: string;
  /** The title of the destructive button. */
  exitTitle?: string;
  /** Runs once the wizard has closed, for instance to delete its uploads. */
  onExit?: () => void;
}

/** Closes the whole wizard, whichever step is showing. Call it in the wizard's provider, outside `WizardStack`. */
export function useLeaveWizard() {
  const {key} = useRoute();
  const actionSheet = useActionSheet();
  const leave = () => closeScreen(key);

  function confirmAndLeave({question, exitTitle = 'Exit', onExit}: Confirmation) {
    actionSheet.open({
      title: question,
      options: [exitTitle, 'Cancel'],
      destructiveButtonIndex: 0,
      cancelButtonIndex: 1,
      onPress(choice) {
        if (choice !== 0) return;
        leave();
        onExit?.();
      },
    });
  }

  return {leave, confirmAndLeave};
}
