import {useEffect, useRef} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {KycService, type KycUploadResult, type UploadSource} from '@/api/KycService';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {getExtension} from '@/foundation/helpers/links';
import {openMediaPickerSelection} from '@/foundation/media/AttachmentOptions';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {ErrorCodeExceedMaxSize, pickDocuments, pickImages, type PickResult} from '@/foundation/media/pickFiles';
import {PrivatePdfViewer} from '@/foundation/media/PrivatePdfViewer';
import {showProgressModal} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {deletePickedCopies} from '@/foundation/platform/pickedCopies';
import {DocTypes, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {IDVOutlineButton} from './IDVOutlineButton';

export type UploadOutcome =
  {result: KycUploadResult; Error?: undefined} | {result?: undefined; Error: {ErrorMessage: string}};

interface Props {
  title: string;
  /** The group that holds the present file; a new upload joins it. */
  groupId?: number | null;
  source: UploadSource;
  /** After a `result` the progress modal is still open: the owner closes it once it has recorded the file. */
  onResponse: (outcome: UploadOutcome) => void;
  fileURL?: string | null;
  fileName?: string | null;
  errorMsg?: string;
  testIDToAppend?: string;
}

/** In megabytes. */
const maxSize = 5;

/** The box that takes one document, a photo or a PDF. Its owner keeps the file and hands it back in. */
export function UploadAttachment(props: Props) {
  const {title, fileURL, fileName, errorMsg, testIDToAppend = ''} = props;
  const sheet = useBottomSheet();
  const modal = useModal();
  // Picking and uploading take a while, and the box can be gone by then.
  const latest = useRef<Props>(undefined);
  useEffect(() => {
    latest.current = props;
    return () => (latest.current = undefined);
  });

  const fail = (ErrorMessage: string) => latest.current?.onResponse({Error: {ErrorMessage}});

  async function upload(picking: Promise<PickResult | undefined>, tooLargeText: string) {
    const {files, errorCode} = (await picking) ?? {};
    if (errorCode === ErrorCodeExceedMaxSize) return fail(tooLargeText);
    if (!files) return;
    if (!latest.current) return deletePickedCopies(files);
    showProgressModal(modal);
    const answer = await KycService.uploadAttachment(files[0], latest.current.groupId, latest.current.source);
    void deletePickedCopies(files);
    if (!hasFailed(answer) && latest.current) return latest.current.onResponse({result: answer.data});
    if (hasFailed(answer) && !wasCanceled(answer)) fail(errorText(answer));
    modal.close();
  }

  const choose = () =>
    openMediaPickerSelection(
      sheet,
      () => upload(pickImages({maxSize}), `Image size exceeds ${maxSize} MB. Please upload a different image.`),
      () =>
        upload(
          pickDocuments({type: [DocTypes.pdf], maxSize}),
          `File size exceeds ${maxSize} MB. Please upload a different file.`,
        ),
      {pickDocumentLabel: 'Select Pdf'},
    );

  const previewPdf = (url: string) => sheet.open({content: <PrivatePdfViewer url={url} />});

  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View style={styles.request}>
          <Text style={TextStyle.MEDIUM_MEDIUM}>{title}</Text>
          <Text style={styles.formats}>PDF, PNG, JPEG, JPG, Gif, BMP Up to {maxSize} MB</Text>
        </View>
        <IDVOutlineButton
          icon="upload"
          title={fileURL ? 'Reupload' : 'Upload'}
          onPress={choose}
          testID={`${TestIDType.Action}Upload${testIDToAppend}`}
        />
      </View>
      {!!fileURL &&
        (getExtension(fileURL).toLowerCase() === 'pdf' ? (
          <Pressable role="link" onPress={() => previewPdf(fileURL)} style={styles.pdf}>
            <RuvoImage uri={FileIconUrl('.pdf')} imgStyle={styles.pdfIcon} />
            <Text numberOfLines={2} style={styles.pdfName}>
              {fileName}
            </Text>
          </Pressable>
        ) : (
          <RuvoImage uri={fileURL} resizeMode="contain" showLoader isPrivate imgStyle={styles.picture} />
        ))}
      {!!errorMsg && (
        <Text aria-live="polite" style={fieldStyles.error} testID={`${TestIDType.Error}Upload${testIDToAppend}`}>
          {errorMsg}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {gap: 12, padding: 16, borderRadius: 8, backgroundColor: RuvoColor.GREY_BACKGROUND},
  // On a narrow phone the button moves below the text.
  head: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
  request: {flexGrow: 1, flexBasis: 150, gap: 4},
  formats: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  pdf: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 4,
    backgroundColor: RuvoColor.WHITE,
  },
  pdfIcon: {width: 32, height: 32},
  pdfName: {...TextStyle.REGULAR_MEDIUM, flex: 1, color: RuvoColor.PRIMARY},
  picture: {width: '100%', height: 207},
});
