// Schemas read what servers answer, and the types are inferred from them. A value of an unexpected type counts as
// absent, so that it never reaches a screen.

/** Returns the value, converted if necessary, or undefined if it has another type. */
export type Schema<Value> = (value: unknown) => Value | undefined;
export type Infer<S> = S extends Schema<infer Value> ? Value : never;

const isThere = <Value>(value: Value | undefined): value is Value => value !== undefined;
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** `text` and `number` convert numbers and texts into each other where possible. */
export const text: Schema<string> = (value) => {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
};
export const number: Schema<number> = (value) => {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return Number.isFinite(read) ? (read as number) : undefined;
};
export const flag: Schema<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);
export const anything: Schema<unknown> = (value) => value ?? undefined;

/**
 * A day or a moment in ISO 8601. Some services write "2026-12-01 09:30:00" or "12/1/2026". Any other text counts as
 * absent, since screens could only show "Invalid date".
 */
export const date: Schema<string> = (value) => {
  if (typeof value !== 'string') return undefined;
  const twoDigits = (digits: string) => digits.padStart(2, '0');
  const iso = value
    .replace(
      /^(\d\d?)\/(\d\d?)\/(\d{4})/,
      (_, month: string, day: string, year: string) => `${year}-${twoDigits(month)}-${twoDigits(day)}`,
    )
    .replace(/^(\S+) (?=\d)/, '$1T');
  return /^\d{4}-(0\d|1[0-2])-[0-3]\d(T\d\d\S*)?$/.test(iso) ? iso : undefined;
};
/** For a date that matters even if it can't be read, since it shows that something has happened. */
export const dateOrText: Schema<string> = (value) => date(value) ?? text(value);

/** For texts of which the app knows some. It accepts others too, because servers add new ones. */
export const textOf = <Known extends string>() => text as Schema<Known>;
/** Accepts only these texts. They tell the records of a union apart. */
export const oneOf =
  <const Known extends string>(...known: Known[]): Schema<Known> =>
  (value) =>
    known.find((one) => one === value);
/** Prefers the schema that accepts the value without converting it. */
export const either =
  <Schemas extends Schema<unknown>[]>(...schemas: Schemas): Schema<Infer<Schemas[number]>> =>
  (value) => {
    const read = schemas.map((schema) => schema(value)).filter(isThere) as Infer<Schemas[number]>[];
    return read.find((one) => one === value) ?? read[0];
  };

/** Items of another type are left out. */
export const listOf =
  <Item>(item: Schema<Item>): Schema<Item[]> =>
  (value) =>
    Array.isArray(value) ? value.map(item).filter(isThere) : undefined;
/** A record whose field names aren't known beforehand. Their order is kept. */
export const mapOf =
  <Value>(schema: Schema<Value>): Schema<Record<string, Value>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([name, field]) => [name, schema(field)] as const);
    return Object.fromEntries(entries.filter((entry): entry is [string, Value] => isThere(entry[1])));
  };

type Required<Value> = Schema<Value> & { readonly isRequired: true };
/** A record that lacks this field is useless, and counts as absent itself. Other fields are optional. */
export const required = <Value>(schema: Schema<Value>): Required<Value> =>
  Object.assign((value: unknown) => schema(value), { isRequired: true } as const);
export const withDefault = <Value>(schema: Schema<Value>, value: Value) =>
  required((given) => schema(given) ?? value);

type Fields = Readonly<Record<string, Schema<unknown>>>;
type Flat<Value> = { [Name in keyof Value]: Value[Name] } & {};
type Nullable<Value> = {
  [Name in keyof Value]: undefined extends Value[Name] ? Value[Name] | null : Value[Name];
};
type RecordOf<F extends Fields> = Flat<
  { [Name in keyof F as F[Name] extends Required<unknown> ? Name : never]: Infer<F[Name]> } & {
    [Name in keyof F as F[Name] extends Required<unknown> ? never : Name]?: Infer<F[Name]>;
  }
>;

function readFields(fields: Fields, value: unknown, keepsNulls = false) {
  if (!isRecord(value)) return undefined;
  const read = { ...value };
  for (const [name, schema] of Object.entries(fields)) {
    const isRequired = 'isRequired' in schema;
    if (keepsNulls && !isRequired && value[name] === null) continue;
    read[name] = schema(value[name]);
    if (read[name] !== undefined) continue;
    if (isRequired) return undefined;
    delete read[name];
  }
  return read;
}

/** Fields that the schema doesn't name stay as they came. */
export const record =
  <F extends Fields>(fields: F): Schema<RecordOf<F>> =>
  (value) =>
    readFields(fields, value) as RecordOf<F> | undefined;
/** Keeps only the fields that the schema names. For objects of a partner's library, which contain more than data. */
export const only =
  <F extends Fields>(fields: F): Schema<RecordOf<F>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const named = Object.keys(fields).map((name) => [name, value[name]]);
    return readFields(fields, Object.fromEntries(named)) as RecordOf<F> | undefined;
  };
export const extend =
  <Base, F extends Fields>(base: Schema<Base>, fields: F): Schema<Flat<Base & RecordOf<F>>> =>
  (value) =>
    readFields(fields, base(value)) as Flat<Base & RecordOf<F>> | undefined;
/** For records that are sent back as a whole: nulls and unknown fields are kept. */
export const wholeRecord =
  <F extends Fields>(fields: F): Schema<Nullable<RecordOf<F>> & Record<string, unknown>> =>
  (value) =>
    readFields(fields, value, true) as (Nullable<RecordOf<F>> & Record<string, unknown>) | undefined;
