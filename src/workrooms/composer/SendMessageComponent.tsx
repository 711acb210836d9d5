import {RuvoColor} from '@/foundation/theme/theme';
import {IconButton} from '../shared/IconButton';
import {MessageEditor} from '../shared/MessageEditor';
import {PendingAttachments} from './PendingAttachments';
import {useComposer, type ComposerProps} from './useComposer';

/** Writes one message at a time: rich text, files from the phone, and files from the job's folders. */
export function SendMessageComponent(props: ComposerProps) {
  const {draft, isUploading, chooseSource, send} = useComposer(props);
  return (
    <MessageEditor
      draft={draft}
      placeholder="Start typing..."
      onSend={send}
      isSendDisabled={isUploading}
      accessory={
        <IconButton
          icon="attachment"
          label="Attach files"
          name="Attach"
          color={RuvoColor.GREY400}
          disabled={draft.isSending}
          onPress={chooseSource}
        />
      }
    >
      <PendingAttachments onAttachFiles={chooseSource} />
    </MessageEditor>
  );
}
