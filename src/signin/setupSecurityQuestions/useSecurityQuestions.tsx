import {useState} from 'react';
import {Keyboard} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {useRequest} from '@/api/hooks/useRequest';
import {AuthService} from '@/api/AuthService';
import {useChallenge} from '../shared/useChallenge';
import {ConfirmSecurityQuestions} from './ConfirmSecurityQuestions';
import {
  emptySlot,
  validateSlots,
  toQuestionLists,
  toSlots,
  toRecords,
  type ValidationError,
  type Slot,
} from './questionSlots';

async function loadQuestions(withCurrent: boolean, cancelToken: CancelToken) {
  const [groups, current] = await Promise.all([
    AuthService.getSecurityQuestionList(cancelToken),
    withCurrent ? AuthService.getUserSecurityQuestions(cancelToken) : undefined,
  ]);
  return hasFailed(groups) ? groups : {data: {lists: toQuestionLists(groups.data), current}};
}

type Params = Partial<NonNullable<ScreenProps<'SetupSecurityQuestions'>['route']['params']>>;

export function useSecurityQuestions(
  {IsEditAccount, RefreshOnUpdate, SwitchSecurityQuestions, IsFromIncorrectSecurityAnswers}: Params,
  scrollToTop: () => void,
) {
  const {enterApp} = useChallenge();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const [slots, setSlots] = useState<Slot[]>([emptySlot, emptySlot, emptySlot]);
  const [error, setError] = useState<ValidationError>();
  const [mustChange, setMustChange] = useState(!!IsFromIncorrectSecurityAnswers);

  useUnsavedWork(slots.some(({answer, storedAnswer}) => answer && answer !== storedAnswer));

  const showsCurrent = !!IsEditAccount && !SwitchSecurityQuestions;
  const questions = useRequest((cancelToken) => loadQuestions(showsCurrent, cancelToken), {
    onLoaded({lists, current}) {
      if (!current) return;
      // New questions can be chosen without the current ones.
      if (hasFailed(current)) showError(current);
      else setSlots(toSlots(current.data, lists));
    },
  });

  function change(index: number, edit: Partial<Slot>) {
    setSlots((old) => old.map((slot, i) => (i === index ? {...slot, ...edit} : slot)));
    // The banner stays until the next submit; only the edited field loses its mark.
    const unmark = (marks: boolean[], isChanged: boolean) =>
      marks.map((mark, i) => mark && !(i === index && isChanged));
    setError(
      (old) =>
        old && {
          ...old,
          questions: unmark(old.questions, 'question' in edit || 'customText' in edit),
          answers: unmark(old.answers, !!edit.answer),
        },
    );
  }

  function confirm() {
    setMustChange(false);
    Keyboard.dismiss();
    const found = validateSlots(slots);
    setError(found);
    if (found) scrollToTop();
    else
      sheet.open({
        content: <ConfirmSecurityQuestions params={toRecords(slots)} onInDoubt={refreshSettings} />,
        height: 360,
        avoidKeyboard: true,
        onClose: (isSaved?: boolean) => isSaved && finish(),
      });
  }

  function finish() {
    if (!IsEditAccount) {
      enterApp();
      return;
    }
    snackBar.show({message: 'Your security questions have been updated successfully.'});
    goBack();
    refreshSettings();
  }

  function refreshSettings() {
    if (RefreshOnUpdate) fireEvent('RefreshEditAccountSecurity');
  }

  function leave() {
    if (!slots.some(({question}) => question)) {
      goBack();
      return;
    }
    showConfirmationPopup(
      sheet,
      'Setup Security Questions',
      'Are you sure you want to exit the setup security questions process? All changes will be discarded.',
      () => {
        sheet.close();
        goBack();
      },
      'Confirm',
      250,
    );
  }

  return {questions, slots, error, mustChange, change, confirm, leave};
}
