import type { PickedFile } from './pickedFile';

/** On phones a form takes a record with the file's address, and the file is read while the form is sent. */
export async function appendFile(form: FormData, field: string, { uri, type, name }: PickedFile) {
  form.append(field, { uri, type, name } as unknown as Blob);
}
