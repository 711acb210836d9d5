/** The envelope that many, but not all, responses come in. */
export interface Enveloped<Value> {
  Data: Value;
}
