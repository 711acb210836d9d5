/** An answer other than "200 and a body". */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(typeof body === 'string' ? body : JSON.stringify(body));
  }
}

/** Ends the request with {`Message`: text}, or with a record as it stands. */
export function refuse(reason: string | object, status = 400): never {
  throw new Refusal(status, typeof reason === 'string' ? {Message: reason} : reason);
}
