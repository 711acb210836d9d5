import {useState} from 'react';
import {Keyboard} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {useRequest} from '@/api/hooks/useRequest';
import {AuthService} from '@/api/AuthService';
import {useChallenge} from '../shared/useChallenge';
import {ConfirmSecurityQuestions} from './ConfirmSecurityQuestions';
import {emptySlot, findFault, listsOf, slotsOf, toRecords, type Fault, type Slot} from './questionSlots';

async function loadQuestions(withCurrent: boolean, cancelToken: CancelToken) {
  const [groups, current] = await Promise.all([
    AuthService.getSecurityQuestionList(cancelToken),
    withCurrent ? AuthService.getUserSecurityQuestions(cancelToken) : undefined,
  ]);
  return hasFailed(groups) ? groups : {data: {lists: listsOf(groups.data), current}};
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
  const [fault, setFault] = useState<Fault>();
  const [mustChange, setMustChange] = useState(!!IsFromIncorrectSecurityAnswers);

  const showsCurrent = !!IsEditAccount && !SwitchSecurityQuestions;
  const questions = useRequest((cancelToken) => loadQuestions(showsCurrent, cancelToken), {
    onLoaded({lists, current}) {
      if (!current) return;
      // New questions can be chosen without the current ones.
      if (hasFailed(current)) showError(current);
      else setSlots(slotsOf(current.data ?? [], lists));
    },
  });

  function change(place: number, edit: Partial<Slot>) {
    setSlots((old) => old.map((slot, i) => (i === place ? {...slot, ...edit} : slot)));
    // The message stays until the user confirms again; the mark goes from what was changed.
    const unmark = (marks: boolean[], isChanged: boolean) =>
      marks.map((mark, i) => mark && !(i === place && isChanged));
    setFault(
      (old) =>
        old && {
          ...old,
          questions: unmark(old.questions, 'question' in edit || 'ownText' in edit),
          answers: unmark(old.answers, !!edit.answer),
        },
    );
  }

  function confirm() {
    setMustChange(false);
    Keyboard.dismiss();
    const found = findFault(slots);
    setFault(found);
    if (found) scrollToTop();
    else
      sheet.open({
        content: <ConfirmSecurityQuestions params={toRecords(slots)} />,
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

  return {questions, slots, fault, mustChange, change, confirm, leave};
}
