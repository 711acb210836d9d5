import {Alert} from 'react-native';
import {hasFailed, type ApiErrorResult} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import type {PictureRecord} from '@/api/records/account';
import {trimExtensionFromFileName} from '@/foundation/helpers/links';
import {formatBytes} from '@/foundation/helpers/text';
import {cropPhoto} from '@/foundation/platform/cropPhoto';
import type {PickedPhoto} from '@/foundation/platform/pickers';
import {settings} from '@/foundation/platform/settings';
import type {BottomSheet} from '@/foundation/overlays/host';
import {isEmployer} from '@/foundation/theme/constants';
import {ProgressIndicator} from '@/foundation/media/ProgressIndicator';

/** Sends the record to its endpoint and shows the new picture, or passes the failure to `onError`. */
export type SavePhoto = (record: PictureRecord, onError: (answer: ApiErrorResult) => void) => void;

interface Surroundings {
  sheet: Pick<BottomSheet, 'open' | 'close'>;
  snackBar: {show: (bar: {message: string}) => void};
  /** Opens the same camera or gallery again. */
  retry: () => void;
  save: SavePhoto;
}

const maxBytes = 5 * 1024 * 1024;

/** The reason to reject the photo, if any. */
function findFault({width, height, size}: PickedPhoto, min: number, max: number) {
  if (height < min || width < min) return `Please upload a larger image (Min ${min} x ${min} px)`;
  if (size > maxBytes) return `File size ${formatBytes(size)} exceeds maximum allowed (5 MB)`;
  if (height > max || width > max) return `Please upload a smaller image (Max ${max} x ${max} px)`;
}

function findObjection({IsCelebrity, Confidence, Label}: {IsCelebrity?: boolean; Confidence?: number; Label?: string}) {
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
    publicId: trimExtensionFromFileName(filename ?? lastPiece(path)),
  });
  if (hasFailed(signed) || !signed.data) return undefined;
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

const lastPiece = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/**
 * Validates, uploads, moderates, crops and saves a profile photo. If any step after the upload fails, the uploaded
 * photo is deleted.
 */
export async function processUpload(photo: PickedPhoto, {sheet, snackBar, retry, save}: Surroundings) {
  const refuse = (reason: string) =>
    Alert.alert('Attention!!', reason, [
      {text: 'Cancel', style: 'destructive'},
      {text: 'Try Again', onPress: retry},
    ]);
  const fault = findFault(photo, 200, 10_000);
  if (fault) return refuse(fault);

  sheet.open({
    content: <ProgressIndicator textToDisplay="Please wait while we check your image" />,
    height: 200,
    hideCrossButton: true,
    closeOnPressMask: false,
    // Show an alert or snack bar only after the sheet has closed, or it would be hidden.
    onClose: (tell?: () => void) => tell?.(),
  });
  const showFailure = (message: unknown) => () => {
    if (typeof message === 'string') snackBar.show({message});
  };

  const uploaded = await upload(photo);
  if (!uploaded) return sheet.close();
  if (hasFailed(uploaded)) {
    const {ErrorMessage} = uploaded.Error;
    const refusal = ErrorMessage as string | {error?: {message?: string}} | undefined;
    return sheet.close(showFailure(typeof refusal === 'object' ? refusal.error?.message : refusal));
  }
  const {url, folder = ''} = uploaded.data ?? {};
  if (!url) return sheet.close();
  const deleteUploaded = () => void AuthService.deleteImageFile({URL: url});

  const opinion = await AuthService.checkModerationCelebrity({url, celebCheckRequired: true});
  if (hasFailed(opinion)) {
    deleteUploaded();
    return sheet.close(showFailure(opinion.Error.ErrorMessage));
  }
  const objection = findObjection(opinion.data ?? {});
  if (objection) {
    deleteUploaded();
    return sheet.close(() => refuse(objection));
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
    FileName: photo.filename ?? lastPiece(photo.path),
    Size: photo.size,
    CustomCoordinates: cropped.cropRect ? [x, y, height, width].join(',') : '',
    LocalPath: cropped.path,
    [isEmployer ? 'UploadedBy' : 'UploadBy']: 1,
  };
  save(record, (answer) => {
    deleteUploaded();
    showFailure(answer.Error.ErrorMessage)();
  });
  sheet.close();
}
