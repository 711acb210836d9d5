import {Image as ExpoImage, type ImageProps} from 'expo-image';
import type {ComponentType} from 'react';

/** A URL, or what `require` returns for a bundled picture. */
export type ImageSource = string | {uri: string; headers?: Record<string, string>} | number;

interface Props extends Pick<ImageProps, 'alt' | 'cachePolicy' | 'contentFit' | 'style'> {
  source?: ImageSource | null;
  onLoad?: () => void;
  onError?: () => void;
}

export const Image = ExpoImage as ComponentType<Props>;
