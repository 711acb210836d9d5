import {existsSync, readFileSync, renameSync, writeFileSync} from 'node:fs';
import {makeState, type State} from './state';

/** Fields missing from the file are filled from a fresh state. */
export function readState(path: string): State {
  if (!existsSync(path)) return makeState();
  try {
    return {...makeState(), ...JSON.parse(readFileSync(path, 'utf8'))};
  } catch {
    throw new Error(`${path} does not hold a marketplace. Delete it to start afresh.`);
  }
}

/** Writes atomically, through a temporary file that only its owner can read. */
export function writeState(path: string, state: State) {
  writeFileSync(`${path}.new`, JSON.stringify(state), {mode: 0o600});
  renameSync(`${path}.new`, path);
}
