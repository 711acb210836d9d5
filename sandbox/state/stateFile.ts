import {existsSync, readFileSync, renameSync, writeFileSync} from 'node:fs';
import {makeState, type State} from './state';

/** Lists that the file does not know yet come from a fresh marketplace. */
export function readState(path: string): State {
  if (!existsSync(path)) return makeState();
  try {
    return {...makeState(), ...JSON.parse(readFileSync(path, 'utf8'))};
  } catch {
    throw new Error(`${path} does not hold a marketplace. Delete it to start afresh.`);
  }
}

/** The old file stays whole until the new one is: nobody finds half a marketplace. Only its owner may read it. */
export function writeState(path: string, state: State) {
  writeFileSync(`${path}.new`, JSON.stringify(state), {mode: 0o600});
  renameSync(`${path}.new`, path);
}
