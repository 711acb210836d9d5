import type {Upload} from './fields';

/** Fields of a multipart body. The boundary comes from its first line: iPhones can send a wrong content type. */
export async function readMultipart(body: Buffer) {
  const boundary = body.subarray(2, body.indexOf('\r\n')).toString('latin1');
  const headers = {'content-type': `multipart/form-data; boundary=${boundary}`};
  const form = await new Response(new Uint8Array(body), {headers}).formData();
  const fields: Record<string, string | Upload> = {};
  // The types in scope are those of the phone's form, which cannot be read.
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>)
    fields[name] =
      typeof value === 'string'
        ? value
        : {name: value.name, type: value.type, content: Buffer.from(await value.arrayBuffer())};
  return fields;
}

export const readForm = (body: Buffer) => Object.fromEntries(new URLSearchParams(body.toString('utf8')));
