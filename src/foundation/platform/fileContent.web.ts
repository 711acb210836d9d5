import {Base64} from 'js-base64';
import type * as Native from './fileContent';

export const readAsBase64: typeof Native.readAsBase64 = async (uri) =>
  Base64.fromUint8Array(new Uint8Array(await (await fetch(uri)).arrayBuffer()));
