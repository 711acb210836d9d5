import {StyleSheet, Text, View} from 'react-native';
import type {StoredResume} from '@/api/records/profile';
import {fieldBox, fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {Field} from './stepParts';

/** The icon of the file's type, and its name. */
export const ResumeName = ({file}: {file?: StoredResume}) =>
  !!file?.FileURL && (
    <View style={styles.line}>
      <RuvoImage uri={FileIconUrl(file.FileURL)} resizeMode="contain" imgStyle={styles.icon} noBorder />
      <Text numberOfLines={2} style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>
        {file.FileName}
      </Text>
    </View>
  );

interface Props {
  file?: StoredResume;
  errorMsg?: string;
  onPressUpload: () => void;
}

export const ResumeBox = ({file, errorMsg, onPressUpload}: Props) => (
  <View style={[fieldBox(!!errorMsg, false), styles.box]}>
    <View style={styles.line}>
      <View style={CommonStyles.flex}>
        <Field title="Upload Resume" hint="PDF Only" />
      </View>
      <RuvoOutlineIconButton
        icon="upload"
        title={file?.FileURL ? 'Reupload' : 'Upload'}
        height={40}
        paddingStart={12}
        paddingEnd={12}
        onPress={onPressUpload}
        testID={TestIDType.Action + 'UploadResume'}
      />
    </View>
    <ResumeName file={file} />
    {!!errorMsg && (
      <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + 'UploadResume'}>
        {errorMsg}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {gap: 12, padding: 15},
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  icon: {width: 28, height: 28},
});
