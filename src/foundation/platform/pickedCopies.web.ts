// Browsers read the user's own file and make no copy.
import type * as Native from './pickedCopies';

export const deletePickedCopies: typeof Native.deletePickedCopies = async () => {};

export const deleteAllCopies: typeof Native.deleteAllCopies = async () => {};
