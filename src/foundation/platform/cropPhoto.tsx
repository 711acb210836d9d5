// Must be .tsx like its web twin: Metro would prefer a .ts file to a .web.tsx one.
import ImageCropPicker from 'react-native-image-crop-picker';

export interface CroppedPhoto {
  path: string;
  mime?: string;
  /** In pixels of the original photo. */
  cropRect?: {x: number; y: number; width: number; height: number} | null;
}

/** Lets the user crop a photo to 400 × 400. Undefined if they cancel or the photo can't be read. */
export async function cropPhoto(path: string): Promise<CroppedPhoto | undefined> {
  const options = {width: 400, height: 400, hideBottomControls: true, enableRotationGesture: false, forceJpg: true};
  try {
    return await ImageCropPicker.openCropper({path, mediaType: 'photo', ...options});
  } catch {
    return undefined;
  }
}
