/** A file on the phone, as the pickers give it. */
export interface PickedFile {
  uri: string;
  name?: string;
  size?: number;
  type?: string;
}

/** Puts the file into a form that is to be uploaded. */
export async function appendFile(form: FormData, field: string, file: {uri: string; name: string; type?: string}) {
  const {uri, name, type} = file;
  form.append(field, {uri, name, type} as unknown as Blob);
}
