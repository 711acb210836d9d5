/** Thrown for any response other than 200 with a body. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(typeof body === 'string' ? body : JSON.stringify(body));
  }
}

/** Ends the request with {`Message`: text}, or with the given object as the body. */
export function refuse(reason: string | object, status = 400): never {
  throw new Refusal(status, typeof reason === 'string' ? {Message: reason} : reason);
}
