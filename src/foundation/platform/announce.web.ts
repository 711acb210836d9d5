import type * as Native from './announce';

/** Browsers announce the elements with the role "alert" by themselves. */
export const announce: typeof Native.announce = () => {};
