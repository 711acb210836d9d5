type Id = number | string | null | undefined;

/** The server sends ids as numbers in some responses and as strings in others. */
export const isSameId = (one: Id, other: Id) => !!one && Number(one) === Number(other);
