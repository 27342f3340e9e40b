import type { PickedFile } from './pickedFile';

/** In browsers a form takes only real files. */
export async function appendFile(form: FormData, field: string, { uri, type, name, file }: PickedFile) {
  const content = file ?? (await (await fetch(uri)).blob());
  form.append(field, new File([content], name, { type }));
}
