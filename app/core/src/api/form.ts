import { appendFile } from '@core/platform/formFile';
import type { PickedFile } from '@core/platform/pickedFile';

type FieldValue = string | number | boolean | null | undefined | readonly FieldValue[] | FormFields;
export type FormFields = { readonly [name: string]: FieldValue };
export type FormFiles = Readonly<Record<string, PickedFile | null | undefined>>;

/**
 * The items of a list are sent as `color[]` (an empty list as one empty item), the fields of a record as
 * `details[description]`. Undefined and null are left out.
 */
function appendField(form: FormData, name: string, value: FieldValue): void {
  if (value === undefined || value === null) return;
  if (typeof value !== 'object') form.append(name, String(value));
  else if (isList(value))
    (value.length ? value : ['']).forEach((item) => appendField(form, `${name}[]`, item));
  else Object.entries(value).forEach(([key, member]) => appendField(form, `${name}[${key}]`, member));
}
const isList = (value: object): value is readonly FieldValue[] => Array.isArray(value);

/** Appends the fields first, then the files that are given. */
export async function createForm(fields: FormFields, files: FormFiles): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) appendField(form, name, value);
  for (const [name, file] of Object.entries(files)) if (file) await appendFile(form, name, file);
  return form;
}
