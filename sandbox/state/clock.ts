export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The marketplace's time, which tests can advance. Use this instead of `Date.now()`. */
export const now = (state: {clockAhead: number}) => Date.now() + state.clockAhead;
