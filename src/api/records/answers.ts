/** Many answers, not all, come wrapped like this. */
export interface Enveloped<Value> {
  Data: Value;
}
