import {Alert} from 'react-native';
import {errorText, hasFailed, isRefusal, unexpectedAnswer, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import type {PictureRecord} from '@/api/records/account';
import {trimExtensionFromFileName} from '@/foundation/helpers/links';
import {formatBytes} from '@/foundation/helpers/text';
import {cropPhoto} from '@/foundation/platform/cropPhoto';
import type {PickedPhoto} from '@/foundation/platform/pickers';
import {settings} from '@/foundation/platform/settings';
import type {BottomSheet} from '@/foundation/overlays/host';
import {ProgressIndicator} from '@/foundation/media/ProgressIndicator';

/** Sends the record to its endpoint and shows the new picture, or passes the failure to `onError`. */
export type SavePhoto = (record: PictureRecord, onError: (answer: ApiErrorResult) => void) => void;

/** In pixels. By default from 200 × 200 to 10000 × 10000. */
interface SizeLimits {
  minWidth?: number;
  minHeight?: number;
  maxWidth?: number;
  maxHeight?: number;
}

interface Options extends SizeLimits {
  sheet: Pick<BottomSheet, 'open' | 'close'>;
  snackBar: {show: (bar: {message: string}) => void};
  /** Opens the same camera or gallery again. */
  retry: () => void;
  save: SavePhoto;
  /** The endpoints disagree on the record's uploader key: true sends `UploadedBy`, false `UploadBy`. */
  uploadedByFlag: boolean;
}

const maxBytes = 5 * 1024 * 1024;

/** The reason to reject the photo, if any. */
function checkSize(
  {width, height, size}: PickedPhoto,
  {minWidth = 200, minHeight = 200, maxWidth = 10_000, maxHeight = 10_000}: SizeLimits,
) {
  if (height < minHeight || width < minWidth) return `Please upload a larger image (Min ${minWidth} x ${minHeight} px)`;
  if (size > maxBytes) return `File size ${formatBytes(size)} exceeds maximum allowed (5 MB)`;
  if (height > maxHeight || width > maxWidth)
    return `Please upload a smaller image (Max ${maxWidth} x ${maxHeight} px)`;
}

function checkModeration({
  IsCelebrity,
  Confidence,
  Label,
}: {
  IsCelebrity?: boolean;
  Confidence?: number;
  Label?: string;
}) {
  if (IsCelebrity && Confidence && Confidence > 0) {
    return 'We do not allow use of celebrity images. Please upload another image.';
  }
  const label = Label?.toLowerCase();
  if (label === 'explicit') return 'The image has been rejected as we detected nudity. Please select another image.';
  if (label) return `The image has been rejected due to ${label} content detected. Please select another image.`;
}

async function upload({filename, path, mime, data}: PickedPhoto) {
  const timestamp = Date.now();
  const {CLOUDINARY_UPLOAD_PRESET, CLOUDINARY_SOURCE} = settings;
  const signed = await AuthService.getCloudinarySignature({
    timestamp,
    uploadPreset: CLOUDINARY_UPLOAD_PRESET,
    source: CLOUDINARY_SOURCE,
    publicId: trimExtensionFromFileName(filename ?? baseName(path)),
  });
  if (hasFailed(signed)) return signed;
  if (!Array.isArray(signed.data)) return unexpectedAnswer();
  const [signature, apiKey, publicId, folder] = signed.data;
  return AuthService.uploadToCloud({
    file: `data:${mime};base64,${data}`,
    upload_preset: CLOUDINARY_UPLOAD_PRESET,
    folder,
    source: CLOUDINARY_SOURCE,
    signature,
    timestamp,
    public_id: publicId,
    api_key: apiKey,
  });
}

const baseName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The image service nests its message. */
const getErrorText = (failure: ApiErrorResult) =>
  (failure.Error.ErrorMessage as {error?: {message?: string}} | undefined)?.error?.message || errorText(failure);

/**
 * Validates, uploads, moderates, crops and saves a profile photo. If a step after the upload fails, the uploaded photo
 * is deleted, unless it may have been saved all the same.
 */
export async function processUpload(
  photo: PickedPhoto,
  {sheet, snackBar, retry, save, uploadedByFlag, ...limits}: Options,
) {
  const refuse = (reason: string) =>
    Alert.alert('Attention!!', reason, [
      {text: 'Cancel', style: 'destructive'},
      {text: 'Try Again', onPress: retry},
    ]);
  const sizeError = checkSize(photo, limits);
  if (sizeError) return refuse(sizeError);

  sheet.open({
    content: <ProgressIndicator textToDisplay="Please wait while we check your image" />,
    height: 200,
    hideCrossButton: true,
    closeOnPressMask: false,
    // Show an alert or snack bar only after the sheet has closed, or it would be hidden.
    onClose: (showResult?: () => void) => showResult?.(),
  });
  const showError = (failure: ApiErrorResult) => {
    if (!wasCanceled(failure)) snackBar.show({message: getErrorText(failure)});
  };
  const closeWithError = (failure: ApiErrorResult) => sheet.close(() => showError(failure));

  const uploaded = await upload(photo);
  if (hasFailed(uploaded)) return closeWithError(uploaded);
  const {url, folder = ''} = uploaded.data ?? {};
  if (!url) return closeWithError(unexpectedAnswer());
  const deleteUploaded = () => void AuthService.deleteImageFile({URL: url});

  const moderation = await AuthService.checkModerationCelebrity({url, celebCheckRequired: true});
  if (hasFailed(moderation)) {
    deleteUploaded();
    return closeWithError(moderation);
  }
  const rejection = checkModeration(moderation.data ?? {});
  if (rejection) {
    deleteUploaded();
    return sheet.close(() => refuse(rejection));
  }

  const cropped = await cropPhoto(photo.path);
  if (!cropped?.path) {
    deleteUploaded();
    return sheet.close();
  }

  const {x, y, width, height} = cropped.cropRect ?? {};
  const record: PictureRecord = {
    UserID: folder.split('/')[4],
    ProfilePicturePage: '1',
    FilePath: url,
    FileName: photo.filename ?? baseName(photo.path),
    Size: photo.size,
    CustomCoordinates: cropped.cropRect ? [x, y, height, width].join(',') : '',
    LocalPath: cropped.path,
    [uploadedByFlag ? 'UploadedBy' : 'UploadBy']: 1,
  };
  save(record, (answer) => {
    // Without a clear refusal the account may already use it.
    if (isRefusal(answer)) deleteUploaded();
    showError(answer);
  });
  sheet.close();
}
