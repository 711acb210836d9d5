import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileIcon, FileRow, RemoveFileButton} from '@/widgets/uploads/FileRow';
import {FILE_SHEET_HEIGHT, FileSheet} from '../attachments/FileSheet';
import {MAX_UPLOAD_SIZE, useMessageThread} from '../shared/MessageThreadProvider';
import {PillButton} from '../shared/PillButton';

const LIMIT_EXCEEDED = 'Limit exceeded. Couldn’t attach some files.';

interface Props {
  onAttachFiles: () => void;
}

function UsedSize() {
  const {attachmentsToSendSize} = useMessageThread();
  return (
    <Text style={styles.used}>
      {attachmentsToSendSize} of {MAX_UPLOAD_SIZE} MB Used
    </Text>
  );
}

/** The strip under the editor: up to two files, or the first and a button for all of them. */
export function PendingAttachments({onAttachFiles}: Props) {
  const {attachmentsToSend, isLimitExceeded, isSending} = useMessageThread();
  const sheet = useBottomSheet();
  const {length} = attachmentsToSend;
  if (!length && !isLimitExceeded) return null;

  const showAll = () =>
    sheet.open({height: FILE_SHEET_HEIGHT, content: <ShowAllAttachmentsToSend onAttachFiles={onAttachFiles} />});

  return (
    <View style={styles.pending}>
      <View style={styles.strip}>
        {attachmentsToSend.slice(0, length > 2 ? 1 : 2).map(({key, file, remove}) => (
          <View key={key} style={[styles.chip, length === 2 && styles.half]} testID={TestIDType.View + 'PendingFile'}>
            <FileIcon file={file} />
            <Text numberOfLines={1} style={styles.name}>
              {file.FileName}
            </Text>
            <RemoveFileButton file={file} onRemove={remove} disabled={isSending} />
          </View>
        ))}
        {length > 2 && <PillButton title={`+ ${length - 1} Attachments`} name="PendingAttachments" onPress={showAll} />}
      </View>
      <UsedSize />
      {isLimitExceeded && (
        <Text role="alert" style={styles.limit}>
          {LIMIT_EXCEEDED}
        </Text>
      )}
    </View>
  );
}

function ShowAllAttachmentsToSend({onAttachFiles}: Props) {
  const {attachmentsToSend, isLimitExceeded, isSending} = useMessageThread();
  const {close} = useBottomSheet();
  const snackBar = useSnackBar();

  // The screen's own snack bar lies under this sheet.
  useAppEvent('ShowAttachmentError', 'ShowAllAttachmentsToSend', (message) => {
    snackBar.show({message});
    return true;
  });

  return (
    <FileSheet
      title={`${attachmentsToSend.length} Attachments`}
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={close} testID={TestIDType.Action + 'ClosePending'} />
          <RuvoButton
            title="Attach Files"
            disabled={isSending}
            onPress={onAttachFiles}
            testID={TestIDType.Action + 'AttachMore'}
          />
        </>
      }
    >
      <View style={styles.summary}>
        <APIErrorBanner isAPISuccess={!isLimitExceeded} errorMsgForUnsuccessfulAPI={LIMIT_EXCEEDED} />
        <UsedSize />
      </View>
      <ScrollView contentContainerStyle={styles.files}>
        {attachmentsToSend.map(({key, file, remove}) => (
          <FileRow key={key} file={file} onRemove={remove} disabled={isSending} />
        ))}
      </ScrollView>
    </FileSheet>
  );
}

const styles = StyleSheet.create({
  pending: {gap: 6, paddingHorizontal: 16, paddingBottom: 8},
  strip: {flexDirection: 'row', gap: 8},
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingStart: 10,
    paddingEnd: 2,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 17,
  },
  half: {maxWidth: '50%'},
  name: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1, maxWidth: 200},
  used: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  limit: {...TextStyle.REGULAR_SMALL, color: RuvoColor.MILD_RED},
  summary: {gap: 12, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4},
  files: {paddingStart: 16, paddingEnd: 8},
});
