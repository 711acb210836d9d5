import type {Upload} from './fields';

/** Parses a multipart body. The boundary is read from its first line, because iOS can send a wrong content type. */
export async function readMultipart(body: Buffer) {
  const boundary = body.subarray(2, body.indexOf('\r\n')).toString('latin1');
  const headers = {'content-type': `multipart/form-data; boundary=${boundary}`};
  const form = await new Response(new Uint8Array(body), {headers}).formData();
  const fields: Record<string, string | Upload> = {};
  // The FormData type in scope is React Native's, which is not iterable.
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>)
    fields[name] =
      typeof value === 'string'
        ? value
        : {name: value.name, type: value.type, content: Buffer.from(await value.arrayBuffer())};
  return fields;
}

export const readForm = (body: Buffer) => Object.fromEntries(new URLSearchParams(body.toString('utf8')));
