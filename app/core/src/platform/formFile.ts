import type { PickedFile } from './pickedFile';

/** The phone reads the file itself while it sends the form, which takes such a record where a browser's takes a Blob. */
export async function appendFile(form: FormData, field: string, { uri, type, name }: PickedFile) {
  form.append(field, { uri, type, name } as unknown as Blob);
}
