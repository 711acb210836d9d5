import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {pickDocuments, pickImages, type PickResult} from '@/foundation/media/pickFiles';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, isRefusal, wasCanceled} from '@/api/http/clients';
import {MessagesService} from '@/api/MessagesService';
import {FILE_SHEET_HEIGHT} from '../attachments/FileSheet';
import {PrivatePublicAttachments} from '../attachments/PrivatePublicAttachments';
import {useDraft} from '../shared/MessageEditor';
import {useMessageThread, type Folder} from '../shared/MessageThreadProvider';

/** The text of a message that has only files. */
const SEE_FILES = 'See attached file(s)';

export interface ComposerProps {
  /** Offers the job's folders. */
  isWorkroomCreated: boolean;
  /** Settles when the thread shows the message; only then the composer is emptied. */
  onSent: () => Promise<void>;
  /** Without a clear answer the message may have arrived. Settles when the thread has tried to show it. */
  onInDoubt: () => Promise<unknown>;
}

export function useComposer({isWorkroomCreated, onSent, onInDoubt}: ComposerProps) {
  const thread = useMessageThread();
  const {jobId, freelancerId, uploads, folderFiles} = thread;
  const draft = useDraft();
  const sheet = useBottomSheet();
  const openMenu = useActionMenu();
  const showError = useShowError();
  const sending = useRef<Promise<void>>(undefined);
  /** The message has arrived, but the thread does not show it yet. */
  const [isSent, setSent] = useState(false);
  useUnsavedWork(!isSent && !!(draft.plainText || uploads.files.length));

  const fileCount = thread.attachmentsToSend.length;
  const followFiles = useEffectEvent(() => {
    if (fileCount && !draft.plainText) draft.setText(SEE_FILES);
    if (!fileCount && draft.plainText === SEE_FILES) draft.setText('');
  });
  useEffect(() => followFiles(), [fileCount, uploads.isUploading]);

  async function pick(picking: Promise<PickResult | undefined>) {
    const picked = await picking;
    // A picker can hand its files over late. They then belong to the next message.
    await sending.current;
    if (picked) thread.addPhoneFiles(picked);
  }

  const fromFolder = (folder: Folder) =>
    isWorkroomCreated && {
      title: `${folder} Files`,
      onPress: () => sheet.open({height: FILE_SHEET_HEIGHT, content: <PrivatePublicAttachments folder={folder} />}),
    };

  const chooseSource = () =>
    openMenu(
      [
        {title: 'Photos & Videos', onPress: () => pick(pickImages({mediaType: 'mixed', selectionLimit: 10}))},
        {title: 'My Files', onPress: () => pick(pickDocuments({allowMultiSelection: true}))},
        fromFolder('Private'),
        fromFolder('Public'),
      ],
      {title: 'Attach from'},
    );

  async function sendMessage() {
    if (!freelancerId || !(await uploads.waitForDeletions())) return;

    const form = new FormData();
    form.append('freelancerId', String(freelancerId));
    form.append('projectId', String(jobId));
    form.append('Message', draft.html);
    form.append('attachmentGroupId', String(uploads.read().groupId));
    form.append('FileList', JSON.stringify([...folderFiles.Private, ...folderFiles.Public]));
    const answer = await MessagesService.sendMessage(jobId, freelancerId, form);
    if (hasFailed(answer)) {
      showError(answer);
      // The composer stays locked meanwhile, so that nobody sends again what has arrived.
      if (!isRefusal(answer) && !wasCanceled(answer)) await onInDoubt();
      return;
    }

    setSent(true);
    thread.forgetSentAttachments();
    await onSent();
    draft.setText('');
    thread.clearAttachments();
    setSent(false);
  }

  const send = () =>
    draft.submit(() => {
      thread.setSending(true);
      sending.current = sendMessage().finally(() => thread.setSending(false));
      return sending.current;
    });

  return {draft, isUploading: uploads.isUploading, chooseSource, send};
}
