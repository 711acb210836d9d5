import type * as Native from './position';

/** A page can't lead to the browser's settings, so that a refusal counts as a position that is not known. */
export const findPosition: typeof Native.findPosition = () =>
  new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({coords}) => resolve(coords),
      () => resolve(undefined),
    ),
  );
