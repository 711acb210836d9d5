import {useRef, useState} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {ProfileService} from '@/api/ProfileService';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {DisallowedKeywords} from './DisallowedKeywords';

/**
 * Has the server check a text for disallowed words before saving, and asks the user about any that it finds.
 * `busyButton` names the button whose check or save is running; presses are ignored meanwhile.
 */
export function useCheckedSave<Button extends string>() {
  const sheet = useBottomSheet();
  const showError = useShowError();
  const [busyButton, setBusyButton] = useState<Button>();
  const isBusy = useRef(false);

  async function run(button: Button, task: () => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setBusyButton(button);
    try {
      await task();
    } finally {
      isBusy.current = false;
      setBusyButton(undefined);
    }
  }

  const checkAndSave = (button: Button, text: string, save: () => Promise<void>) =>
    run(button, async () => {
      const answer = await ProfileService.findDisallowedWords(text);
      if (hasFailed(answer)) return showError(answer);
      if (!answer.data) return save();
      sheet.open({
        height: 400,
        content: <DisallowedKeywords result={answer.data.split(',')} />,
        onClose: (savesAnyway) => savesAnyway && run(button, save),
      });
    });

  return {busyButton, checkAndSave};
}
