import {z} from 'zod';

// Schemas for request fields. A section declares its own beside its routes.

export const text = z.string();
export const filled = z.string().trim().min(1, 'must not be empty');
export const flag = z.boolean();
/** Ids and page numbers arrive either as numbers or as numeric strings. */
export const id = z.union([z.int(), z.string().regex(/^\d+$/).transform(Number)], 'must be a whole number');
export const oneOf = (ids: number[]) => id.refine((value) => ids.includes(value), 'is unknown');

/** "true" or "false" in a path, a query or a form. */
export const flagText = z.enum(['true', 'false']).transform((value) => value === 'true');
export const email = z.string().regex(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'must be an e-mail address');
export const phoneNumber = z.string().regex(/^\+\d{6,15}$/, 'must be "+" and digits');

/** Base64-encoded UTF-8. An unencoded "+" in a query arrives as a space. */
export const base64 = z.string().transform((value, context) => {
  const bytes = Buffer.from(value.replaceAll(' ', '+'), 'base64');
  if (bytes.toString('base64') === value.replaceAll(' ', '+')) return bytes.toString('utf8');
  context.addIssue('must be Base64');
  return z.NEVER;
});

export interface Upload {
  name: string;
  type: string;
  content: Buffer;
}

export const upload = z.custom<Upload>((value) => typeof value === 'object', 'must be a file');

/** Threshold codes such as "25k+", whose unencoded "+" arrives as a space. */
export const steps = (...codes: string[]) =>
  z
    .string()
    .transform((value) => value.replace(/ $/, '+'))
    .pipe(z.enum(codes))
    .transform((code) => Number(code.replace('+', '').replace('k', '000')));
/** A comma-separated list. */
export const listOf = <T extends z.ZodType>(type: T) =>
  z
    .string()
    .transform((value) => value.split(','))
    .pipe(z.array(type) as unknown as z.ZodType<z.output<T>[], string[]>);
/** One of a few numbers, in a path or a query. */
export const choice = <T extends number>(...values: T[]) => z.string().transform(Number).pipe(z.literal(values));
