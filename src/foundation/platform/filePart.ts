/** A local file, as returned by the pickers. */
export interface PickedFile {
  uri: string;
  name?: string;
  size?: number;
  type?: string;
}

/** Appends the file to a multipart form. */
export async function appendFile(form: FormData, field: string, file: {uri: string; name: string; type?: string}) {
  const {uri, name, type} = file;
  // Android fails the whole request if a file has no type.
  form.append(field, {uri, name, type: type || 'application/octet-stream'} as unknown as Blob);
  Object.assign(form, {getParts: getPartsWithPlainNames});
}

/** What React Native's `FormData` hands to the native side for each field. */
interface Part {
  fieldName: string;
  name?: string;
  headers: Record<string, string>;
}

/**
 * React Native percent-encodes the whole file name, so "My CV.pdf" would be stored as "My%20CV.pdf". This sends it in
 * UTF-8 and escapes only what could end the header, as browsers do.
 */
function getPartsWithPlainNames(this: FormData) {
  const parts: Part[] = Object.getPrototypeOf(this).getParts.call(this);
  return parts.map((part) => {
    if (part.name === undefined) return part;
    const name = part.name.replace(/[/\\]/g, '_').replace(/["\r\n]/g, encodeURIComponent);
    const disposition = `form-data; name="${part.fieldName}"; filename="${name}"`;
    return {...part, headers: {...part.headers, 'content-disposition': disposition}};
  });
}
