import {useEffect, useEffectEvent, useState} from 'react';
import {Keyboard} from 'react-native';
import {useCancelOnClose} from '@/api/hooks/requests';
import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {showConfirmationPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {errorText, hasFailed, wasCanceled, type CancelToken} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import type {SecurityQuestion} from '@/api/records/signIn';
import {useChallenge} from '../shared/useChallenge';
import {ConfirmSecurityQuestions} from './ConfirmSecurityQuestions';
import {emptySlot, findFault, listsOf, slotsOf, toRecords, type Fault, type Slot} from './questionSlots';

const load = (withCurrent: boolean, cancelToken: CancelToken) =>
  Promise.all([
    AuthService.getSecurityQuestionList(cancelToken),
    withCurrent ? AuthService.getUserSecurityQuestions(cancelToken) : undefined,
  ]);

type Params = Partial<NonNullable<ScreenProps<'SetupSecurityQuestions'>['route']['params']>>;

export function useSecurityQuestions(
  {IsEditAccount, RefreshOnUpdate, SwitchSecurityQuestions, IsFromIncorrectSecurityAnswers}: Params,
  scrollToTop: () => void,
) {
  const {enterApp} = useChallenge();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const screen = useCancelOnClose();
  /** The questions that each slot offers; undefined until they are loaded. */
  const [lists, setLists] = useState<SecurityQuestion[][]>();
  const [slots, setSlots] = useState<Slot[]>([emptySlot, emptySlot, emptySlot]);
  const [fault, setFault] = useState<Fault>();
  const [mustChange, setMustChange] = useState(!!IsFromIncorrectSecurityAnswers);

  const show = useEffectEvent(([groups, current]: Awaited<ReturnType<typeof load>>) => {
    if (wasCanceled(groups)) return;
    if (hasFailed(groups)) {
      snackBar.show({message: errorText(groups)});
      return;
    }
    const loaded = listsOf(groups.data);
    setLists(loaded);
    if (current && !hasFailed(current) && current.data.length) setSlots(slotsOf(current.data, loaded));
  });
  const showsCurrent = !!IsEditAccount && !SwitchSecurityQuestions;
  useEffect(() => void load(showsCurrent, screen()).then(show), [showsCurrent, screen]);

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

  return {lists, slots, fault, mustChange, change, confirm, leave};
}
