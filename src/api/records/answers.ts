/** The envelope that many, but not all, responses come in. */
export interface Enveloped<Value> {
  Data: Value;
}

/** The server sends `null` for any of these fields when it is empty. */
export type Nullable<Fields> = {[Key in keyof Fields]?: Fields[Key] | null};
