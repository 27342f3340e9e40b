import type { Choices, Id } from '@core/api/types';

/** What stands in a form, by the names under which the service keeps it. */
export type Values = Readonly<Record<string, string | readonly string[]>>;

export type Field = { name: string; label: string } & (
  | { kind: 'text'; isLong?: boolean; isNumber?: boolean; keyboardType?: 'numeric' }
  /** Shown and never sent. */
  | { kind: 'fixed' }
  | { kind: 'phone' | 'date' | 'yesNo' }
  /** One of these, or several. The property says which there are. */
  | { kind: 'choice' | 'choices'; load: (propertyId: Id) => Promise<Choices | undefined> }
  /** The pet's vaccination record, a file beside the values. */
  | { kind: 'document' }
);

export const textOf = (values: Values, name: string) => String(values[name] ?? '');
export const toList = (value: string | readonly string[] = []): readonly string[] =>
  typeof value === 'string' ? [value].filter(Boolean) : value;

const isSent = ({ kind }: Field) => kind !== 'fixed' && kind !== 'document';

/** "+1 (512) 555-0100" is the same number as "5125550100". */
const digitsOf = (phone: string) => phone.replace(/\D/g, '').replace(/^1(?=\d{10}$)/, '');

function isSame(field: Field, before: Values, after: Values): boolean {
  if (field.kind === 'choices') {
    const [old, chosen] = [toList(before[field.name]), toList(after[field.name])];
    return old.length === chosen.length && old.every((key, index) => key === chosen[index]);
  }
  const [old, entered] = [textOf(before, field.name), textOf(after, field.name)];
  if (field.kind === 'phone') return digitsOf(old) === digitsOf(entered);
  const areNumbers = field.kind === 'text' && field.isNumber && old !== '' && entered !== '';
  return old === entered || (!!areNumbers && Number(old) === Number(entered));
}

/** What differs from what the form began with. */
export const getChanges = (fields: readonly Field[], before: Values, after: Values): Values =>
  pick(after, (field) => !isSame(field, before, after), fields);

export const getEverything = (fields: readonly Field[], values: Values): Values =>
  pick(values, () => true, fields);

function pick(values: Values, isWanted: (field: Field) => boolean, fields: readonly Field[]): Values {
  const wanted = fields.filter((field) => isSent(field) && isWanted(field));
  return Object.fromEntries(wanted.map(({ name }) => [name, values[name] ?? '']));
}
