// Ends in .tsx like the browser's file: the build would take a .ts before it.
import ImageCropPicker from 'react-native-image-crop-picker';

export interface CroppedPhoto {
  path: string;
  /** In pixels of the whole photo. */
  cropRect?: {x: number; y: number; width: number; height: number} | null;
}

/** Lets the user cut a photo to 400 × 400. Undefined when the user gives up or the photo can't be read. */
export async function cropPhoto(path: string): Promise<CroppedPhoto | undefined> {
  const options = {width: 400, height: 400, hideBottomControls: true, enableRotationGesture: false, forceJpg: true};
  try {
    return await ImageCropPicker.openCropper({path, mediaType: 'photo', ...options});
  } catch {
    return undefined;
  }
}
