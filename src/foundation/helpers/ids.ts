type Id = number | string | null | undefined;

/** The server sends ids as numbers here and as texts there. */
export const isSameId = (one: Id, other: Id) => !!one && Number(one) === Number(other);
