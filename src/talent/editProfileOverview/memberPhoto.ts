import {cropPhoto, type CroppedPhoto} from '@/foundation/platform/cropPhoto';
import type {PickedFile} from '@/foundation/platform/filePart';
import {pickPhoto} from '@/foundation/platform/pickers';

const MIN_SIDE = 128;

const extensions: Record<string, string | undefined> = {
  'image/jpeg': '.jpg',
  'image/png': '.png',
  'image/webp': '.webp',
};
const lastExtension = /\.[^./]*$/;

/** The cropper may write another format than it read. */
export function nameCroppedPhoto(pickedName = 'photo.jpg', {mime = '', path}: CroppedPhoto) {
  const extension = extensions[mime] ?? lastExtension.exec(path)?.[0];
  return extension ? pickedName.replace(lastExtension, extension) : pickedName;
}

/** Picks and crops a photo from the library. Undefined if the user cancels, or if the photo is too small. */
export async function pickMemberPhoto(onTooSmall: () => void): Promise<PickedFile | undefined> {
  const photo = await pickPhoto('library').catch(() => undefined);
  if (!photo?.path || !photo.size) return undefined;
  if (photo.width < MIN_SIDE || photo.height < MIN_SIDE) return void onTooSmall();
  const cropped = await cropPhoto(photo.path);
  return cropped?.path ? {uri: cropped.path, name: nameCroppedPhoto(photo.filename, cropped)} : undefined;
}
