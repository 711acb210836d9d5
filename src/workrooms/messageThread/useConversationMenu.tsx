import {showConfirmationModal, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {MessagesService} from '@/api/MessagesService';
import type {MessageThreadData} from '@/api/records/messages';
import {AllSentAttachments} from '../attachments/AllSentAttachments';
import {FILE_SHEET_HEIGHT} from '../attachments/FileSheet';

interface Conversation extends ScreenProps<'MessageThread'> {
  /** Absent until the conversation has loaded. */
  thread?: MessageThreadData;
  onArchiveChanged: () => void;
  onEnded: () => void;
}

/** Returns the function that opens "More Options". */
export function useConversationMenu({route, thread, onArchiveChanged, onEnded}: Conversation) {
  const {JobId, SenderId, conversionType, isArchived} = route.params;
  const openMenu = useActionMenu();
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const [archiveTitle, verb] = isArchived ? ['Unarchive Chat', 'unarchive'] : ['Archive Chat', 'archive'];

  const showAttachments = () =>
    sheet.open({
      height: FILE_SHEET_HEIGHT,
      content: <AllSentAttachments isWorkroomCreated={!!thread?.IsWorkroomCreated} />,
    });

  async function changeArchive() {
    const conversation = {ProjectID: JobId, SenderUserID: SenderId, Type: conversionType};
    const answer = await withProgress(
      modal,
      MessagesService.archiveUnarchiveMessageThread(!isArchived, [conversation]),
    );
    if (hasFailed(answer)) return showError(answer);
    snackBar.show({message: `1 message has been ${verb}d`});
    onArchiveChanged();
    closeScreen(route.key);
  }

  async function endDiscussion() {
    const answer = await withProgress(modal, MessagesService.changeConversionStatus(SenderId, JobId, false));
    if (hasFailed(answer)) return showError(answer);
    onEnded();
  }

  return () =>
    openMenu(
      [
        {title: 'View All Attachments', onPress: showAttachments},
        thread &&
          isArchived !== undefined && {
            title: archiveTitle,
            onPress: () =>
              showConfirmationModal(
                modal,
                archiveTitle,
                `Are you sure you want to ${verb} this message?`,
                changeArchive,
              ),
          },
        isEmployer &&
          thread?.IsConversationOpen && {title: 'End Discussion', onPress: endDiscussion, isDestructive: true},
      ],
      {title: 'More Options'},
    );
}
