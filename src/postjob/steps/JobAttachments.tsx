import {Keyboard, Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineIconButton} from '@/foundation/controls/RuvoOutlineIconButton';
import {formatBytes} from '@/foundation/helpers/text';
import {openMediaPickerSelection} from '@/foundation/media/AttachmentOptions';
import {pickDocuments, pickImages, type PickResult} from '@/foundation/media/pickFiles';
import {SupportedFileTypesComponent} from '@/foundation/media/SupportedFileTypesComponent';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileRow} from '@/widgets/uploads/FileRow';
import {usePostJob} from '../wizard/PostJobProvider';
import {stepStyles} from './stepParts';

/** The job's files on the first step. `onAdded` runs when one has got its row. */
export function JobAttachments({onAdded}: {onAdded: () => void}) {
  const {uploads, isSubmitting} = usePostJob();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();

  function attach(picked?: PickResult) {
    const file = picked?.files?.[0];
    if (!file) return;
    const {withoutSize, tooLarge} = uploads.add([file]);
    if (withoutSize.length) snackBar.show({message: 'Unsupported file format'});
    else if (tooLarge.length) snackBar.show({message: 'The attached files exceed the 10 MB limit.'});
    else onAdded();
  }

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

  // "Edit" on the preview leads here while the job is being sent, when its files must stay as they are.
  return (
    <View style={stepStyles.section}>
      <Text style={stepStyles.heading}>Attachments</Text>
      <View>
        <RuvoOutlineIconButton
          title="Attach Files"
          icon="add"
          disabled={isSubmitting}
          onPress={chooseSource}
          testID={TestIDType.Action + 'AttachFiles'}
        />
        <Pressable role="button" onPress={showFileTypes} style={styles.link} testID={TestIDType.Action + 'FileTypes'}>
          <RuvoIcon name="question" size={16} color={RuvoColor.PRIMARY} />
          <Text style={styles.linkText}>Supported File Types</Text>
        </Pressable>
        {uploads.files.length > 0 && (
          <View style={stepStyles.spread}>
            <Text style={TextStyle.MEDIUM_MEDIUM}>Attached files</Text>
            <Text style={stepStyles.note}>Using {formatBytes(uploads.usedBytes)}/10MB</Text>
          </View>
        )}
        {uploads.files.map((file) => (
          <FileRow key={file.key} file={file} disabled={isSubmitting} onRemove={() => uploads.remove(file)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  link: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44},
  linkText: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY},
});
