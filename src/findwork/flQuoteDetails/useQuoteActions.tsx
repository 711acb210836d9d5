import {useState} from 'react';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal, wasCanceled} from '@/api/http/clients';
import {QuotesService} from '@/api/QuotesService';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {fireEvent} from '@/foundation/platform/appEvents';
import {closeScreen, navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor} from '@/foundation/theme/theme';
import {openQuoteForm} from '../sendQuote/openQuoteForm';
import type {QuoteInfo} from '../shared/quoteInfo';
import {IconConfirmationComponent} from './IconConfirmationComponent';

export type HireAnswer = 'accept' | 'decline';

const confirmations = {
  accept: {
    icon: 'check',
    iconBGColor: RuvoColor.TILE_GREEN,
    title: 'Are you sure you want to accept the offer?',
    titleWidth: 227,
    buttonTitle: 'Yes, Accept',
    buttonColor: RuvoColor.PRIMARY,
  },
  decline: {
    icon: 'alert',
    iconBGColor: RuvoColor.MILD_RED,
    title: 'Are you sure you want to decline the offer?',
    titleWidth: 215,
    buttonTitle: 'Yes, Decline',
    buttonColor: RuvoColor.MILD_RED,
  },
} as const;

/** The actions that change a quote: answering a hire, editing, archiving. */
export function useQuoteActions(
  quote: QuoteInfo,
  routeKey: string,
  details: {markAccepted: () => void; reloadStatus: () => Promise<void>},
) {
  const {QuoteId, ProjectID, ProjectTitle, IsArchived} = quote;
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const openMenu = useActionMenu();
  const [sending, setSending] = useState<HireAnswer>();

  const openWorkRoom = (page = '') =>
    navigate('WorkRoom', {
      workRoomURl: `${settings.BASE}/workroom/${ProjectID}${page}`,
      projectTitle: ProjectTitle,
      JobId: ProjectID,
    });

  /** The lists and the job's details below this screen all show the quote's state. */
  function announceChange(hasArchiveChanged?: true) {
    fireEvent('OnJobDetails', undefined, {JobId: String(ProjectID)});
    fireEvent('fetchFLQuotes', undefined, hasArchiveChanged);
  }

  async function sendAnswer(choice: HireAnswer) {
    const isAccepting = choice === 'accept';
    setSending(choice);
    const answer = await (isAccepting ? QuotesService.acceptJob : QuotesService.declineJob)(ProjectID);
    setSending(undefined);
    if (hasFailed(answer)) {
      showError(answer);
      if (isRefusal(answer) || wasCanceled(answer)) return;
      // It may have arrived.
      announceChange();
      return details.reloadStatus();
    }

    snackBar.show({message: `${ProjectTitle} has been ${isAccepting ? 'accepted' : 'declined'}`});
    announceChange();
    if (!isAccepting) return closeScreen(routeKey);
    details.markAccepted();
    openWorkRoom('/agreement/create');
  }

  async function toggleArchived() {
    const send = IsArchived ? QuotesService.unarchiveQuote : QuotesService.archiveQuote;
    const answer = await withProgress(modal, send(QuoteId));
    if (hasFailed(answer)) return showError(answer);
    announceChange(true);
    closeScreen(routeKey);
  }

  return {
    sending,
    answerHire: (choice: HireAnswer) =>
      sheet.open({
        height: 270,
        content: <IconConfirmationComponent {...confirmations[choice]} onPress={() => sheet.close(true)} />,
        onClose: (isConfirmed) => isConfirmed && sendAnswer(choice),
      }),
    edit: () => openQuoteForm(ProjectID, ProjectTitle),
    enterWorkRoom: () => openWorkRoom(),
    showMenu: () => openMenu([{title: IsArchived ? 'Unarchive' : 'Archive', onPress: toggleArchived}]),
  };
}
