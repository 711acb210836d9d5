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
  form.append(field, {uri, name, type} as unknown as Blob);
}
