import Blob from 'react-native-blob-util';

/** The whole content of a picked file. Rejects if the file can't be read. */
export async function readAsBase64(uri: string): Promise<string> {
  const path = uri.startsWith('file://') ? decodeURIComponent(uri.slice('file://'.length)) : uri;
  return Blob.fs.readFile(path, 'base64');
}
