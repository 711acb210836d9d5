import type * as Native from './position';

/** A page can't open the browser's settings, so a denied permission counts as unavailable. */
export const findPosition: typeof Native.findPosition = () =>
  new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({coords}) => resolve(coords),
      () => resolve(undefined),
    ),
  );
