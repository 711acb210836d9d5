import {Keyboard, Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {formatBytes} from '@/foundation/helpers/text';
import {openMediaPickerSelection} from '@/foundation/media/AttachmentOptions';
import {pickDocuments, pickImages, type PickResult} from '@/foundation/media/pickFiles';
import {SupportedFileTypesComponent} from '@/foundation/media/SupportedFileTypesComponent';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileRow} from './FileRow';
import type {useUploadQueue} from './useUploadQueue';

interface Props {
  /** A queue of at most 10 MB. */
  uploads: ReturnType<typeof useUploadQueue>;
  disabled?: boolean;
  /** The owner adds the file to the queue, and says in its own words why one was refused. */
  onPicked: (picked: PickResult) => void;
}

/** A wizard's "Attach Files" button with the list of its files. */
export function AttachFiles({uploads, disabled, onPicked}: Props) {
  const sheet = useBottomSheet();
  const attach = (picked?: PickResult) => picked && onPicked(picked);

  function chooseSource() {
    Keyboard.dismiss();
    openMediaPickerSelection(
      sheet,
      () => pickImages({mediaType: 'mixed'}).then(attach),
      () => pickDocuments().then(attach),
      {pickImagesLabel: 'Select Photos/Videos'},
    );
  }

  function showFileTypes() {
    Keyboard.dismiss();
    sheet.open({height: 415, content: <SupportedFileTypesComponent />});
  }

  return (
    <View>
      <RuvoOutlineIconButton
        title="Attach Files"
        icon="add"
        disabled={disabled}
        onPress={chooseSource}
        testID={TestIDType.Action + 'AttachFiles'}
      />
      <Pressable role="button" onPress={showFileTypes} style={styles.link} testID={TestIDType.Action + 'FileTypes'}>
        <RuvoIcon name="question" size={16} color={RuvoColor.PRIMARY} />
        <Text style={styles.linkText}>Supported File Types</Text>
      </Pressable>
      {uploads.files.length > 0 && (
        <View style={styles.spread}>
          <Text style={TextStyle.MEDIUM_MEDIUM}>Attached files</Text>
          <Text style={styles.note}>Using {formatBytes(uploads.usedBytes)}/10MB</Text>
        </View>
      )}
      {uploads.files.map((file) => (
        <FileRow key={file.key} file={file} disabled={disabled} onRemove={() => uploads.remove(file)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44},
  linkText: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY},
  spread: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
