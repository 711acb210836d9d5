export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The time in the marketplace. Nothing here asks for the real one. */
export const now = (state: {clockAhead: number}) => Date.now() + state.clockAhead;
