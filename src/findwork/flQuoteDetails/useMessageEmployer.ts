import {useSelector} from 'react-redux';
import {useCancelOnClose} from '@/api/hooks/requests';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {MessagesService} from '@/api/MessagesService';
import {ConversationType} from '@/api/records/messages';
import {QuoteStatus} from '@/api/records/quotes';
import {showConfirmationPopup, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import type {EmployerSummary} from '@/hiring/employerSummary/employerSummary';
import {selectUser} from '@/shell/store/slices';
import type {QuoteInfo} from '../shared/quoteInfo';
import {getMessageNotice} from './quoteRules';

/** Opens the conversation about a quote; where that costs bids, it asks first. `employer` may not have loaded. */
export function useMessageEmployer(quote: QuoteInfo, employer?: EmployerSummary) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const getUnmountSignal = useCancelOnClose();
  const {RuvoID} = useSelector(selectUser);

  return async function message() {
    const SenderId = employer?.CompanyID || quote.CompanyID;
    if (!SenderId) return showError(unexpectedAnswer());
    const goToMessageThread = () =>
      navigate('MessageThread', {
        JobId: quote.ProjectID,
        SenderId,
        SenderName: employer?.ScreenName,
        SenderImageUrl: employer?.ScreenIcon ?? undefined,
        JobTitle: quote.ProjectTitle,
        conversionType: ConversationType.Job,
        activeTabIndex: 0,
      });
    if (quote.QuoteStatus !== QuoteStatus.Sent) return goToMessageThread();

    const request = MessagesService.getMessages(quote.ProjectID, RuvoID!, getUnmountSignal());
    const answer = unwrap(await withProgress(modal, request));
    if (hasFailed(answer)) return showError(answer);
    const notice = getMessageNotice(answer.data);
    if (!notice) return goToMessageThread();

    function proceed() {
      sheet.close();
      goToMessageThread();
    }
    showConfirmationPopup(sheet, notice.title, notice.message, notice.canContinue ? proceed : undefined, 'Continue');
  };
}
