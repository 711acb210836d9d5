import {errorFacts, Sentry} from '../platform/crashReports';
import type {PickedFile} from '../platform/filePart';
import {deletePickedCopies} from '../platform/pickedCopies';
import {pickFiles, pickMedia} from '../platform/pickers';
import {documentTypes} from '../theme/constants';

export const ErrorCodeExceedMaxSize = 1001;
export const ErrorCodeFileSizeNotFound = 1002;
export const ErrorCodePickFailed = 1003;

/** Has one of the two fields; the whole result is undefined if the user cancelled. */
export interface PickResult {
  files?: PickedFile[];
  /** The error of the first rejected file, or of the picker itself. */
  errorCode?: number;
}

const isLarger = (size: number, megabytes = Infinity) => size / 1024 / 1024 > megabytes;

/** The caller never sees a refused pick's files, so their copies are deleted here. */
function refuse(files: PickedFile[], errorCode: number): PickResult {
  void deletePickedCopies(files);
  return {errorCode};
}

interface MediaOptions {
  /** "mixed" for photos and videos. */
  mediaType?: 'photo' | 'mixed';
  selectionLimit?: number;
  quality?: number;
  /** In megabytes. */
  maxSize?: number;
}

export async function pickImages(options: MediaOptions = {}): Promise<PickResult | undefined> {
  const {mediaType = 'photo', selectionLimit = 1, quality = 1, maxSize} = options;
  try {
    const files = (await pickMedia(mediaType, selectionLimit, quality)) ?? [];
    for (const {size} of files) {
      if (!size) return refuse(files, ErrorCodeFileSizeNotFound);
      if (isLarger(size, maxSize)) return refuse(files, ErrorCodeExceedMaxSize);
    }
    return files.length ? {files} : undefined;
  } catch {
    return {errorCode: ErrorCodePickFailed};
  }
}

interface DocumentOptions {
  allowMultiSelection?: boolean;
  /** Some of `DocTypes`. */
  type?: string[];
  /** In megabytes. */
  maxSize?: number;
}

export async function pickDocuments(options: DocumentOptions = {}): Promise<PickResult | undefined> {
  const {allowMultiSelection = false, type = documentTypes, maxSize} = options;
  try {
    const files = (await pickFiles(type, allowMultiSelection)) ?? [];
    if (files.some(({size = 0}) => isLarger(size, maxSize))) return refuse(files, ErrorCodeExceedMaxSize);
    return files.length ? {files} : undefined;
  } catch (error) {
    Sentry.captureEvent({message: 'Error picking file', extra: {error: errorFacts(error)}});
    return undefined;
  }
}
