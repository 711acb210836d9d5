import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {SupportedFileTypesComponent} from '@/foundation/media/SupportedFileTypesComponent';
import {useNotice} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileLink, RemoveFileButton} from '@/widgets/uploads/FileRow';
import type {usePurchaseOrderFile} from './usePurchaseOrderFile';

interface Props {
  attachment: ReturnType<typeof usePurchaseOrderFile>;
  disabled: boolean;
}

/** The attached file, or the button that adds one. */
export function PurchaseOrderFile({attachment: {file, isNew, add, remove}, disabled}: Props) {
  const notice = useNotice();

  if (file) {
    return (
      <View style={styles.part}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Attached Files</Text>
        <View style={styles.file}>
          {/* A file that was just picked is passed without its URL, so that it is not offered for download. */}
          <FileLink file={isNew ? {FileName: file.FileName} : file} />
          <RemoveFileButton file={file} onRemove={remove} disabled={disabled} />
        </View>
        <Text style={styles.hint}>
          Changes to the file will be applied to all invoices with this Purchase Order Number
        </Text>
      </View>
    );
  }

  return (
    <View style={styles.part}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Attach a File to this PO Number</Text>
      <View style={CommonStyles.row}>
        <RuvoOutlineIconButton
          icon="add"
          title="Add File"
          disabled={disabled}
          onPress={add}
          testID={TestIDType.Action + 'AddFile'}
        />
      </View>
      <Pressable
        role="button"
        hitSlop={8}
        onPress={() => notice.open({height: 395, content: <SupportedFileTypesComponent />})}
        style={styles.types}
        testID={TestIDType.Action + 'SupportedFileTypes'}
      >
        <Text style={styles.hint}>Supported File Types</Text>
        <RuvoIcon name="question" size={16} color={RuvoColor.PRIMARY} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  part: {gap: 8, marginTop: 24},
  file: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
  hint: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  types: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6},
});
