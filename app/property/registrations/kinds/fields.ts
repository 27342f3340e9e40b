import type { Choices, Id } from '@core/api/types';
import { number } from '@core/utils/number';
import { getDate } from './getDate';

/** The values of a form, by the service's field names. */
export type Values = Readonly<Record<string, string | readonly string[]>>;

export type Field = { name: string; label: string } & (
  | { kind: 'text'; isLong?: boolean; isNumber?: boolean; keyboardType?: 'numeric' }
  /** Read-only, and never sent. */
  | { kind: 'fixed' }
  | { kind: 'phone' | 'date' | 'yesNo' }
  /** A choice, or several, from a list that the property defines. */
  | { kind: 'choice' | 'choices'; load: (propertyId: Id) => Promise<Choices | undefined> }
  /** The pet's vaccination record, which is sent as a file. */
  | { kind: 'document' }
);

export const toList = (value: string | readonly string[] = []): readonly string[] =>
  typeof value === 'string' ? [value].filter(Boolean) : value;

const isSent = ({ kind }: Field) => kind !== 'fixed' && kind !== 'document';

/** Accepts a decimal comma: the number pads of many countries have no point. */
function read(field: Field, values: Values) {
  const value = values[field.name] ?? '';
  return field.kind === 'text' && field.isNumber ? String(value).replace(/[,٫](?=\d{1,2}$)/, '.') : value;
}

/** Returns the same text for equal values: "+1 (512) 555-0100" and "5125550100" are one number. */
export function normalize(field: Field, values: Values): string {
  const value = String(read(field, values));
  switch (field.kind) {
    case 'phone':
      return value.replace(/[^+\d]/g, '').replace(/^\+?1(?=\d{10}$)/, '');
    case 'date':
      return value && getDate(value);
    case 'text':
      return field.isNumber && number.isNumeric(value || NaN) ? String(Number(value)) : value;
    default:
      return value;
  }
}

/** The values that were changed since the form was opened. */
export const getChanges = (fields: readonly Field[], before: Values, after: Values): Values =>
  pick(after, (field) => normalize(field, before) !== normalize(field, after), fields);

export const getEverything = (fields: readonly Field[], values: Values): Values =>
  pick(values, () => true, fields);

function pick(values: Values, isWanted: (field: Field) => boolean, fields: readonly Field[]): Values {
  const wanted = fields.filter((field) => isSent(field) && isWanted(field));
  return Object.fromEntries(wanted.map((field) => [field.name, read(field, values)]));
}
