/** Put together when the request is sent, so that a value which can't stand in it fails that request alone. */
export type Address = string | (() => string);

type Value = string | number | boolean | null | undefined;
/** A function writes its part as it stands. */
type Part = Value | (() => string);

export const writeAddress = (address: Address): string => (typeof address === 'string' ? address : address());

function encodeValue(value: Value): string {
  if (value === undefined || value === null) throw new Error('An address lacks a value');
  return encodeURIComponent(value);
}

/** Empty or made of dots alone, a segment would lead to another path. */
function encodeSegment(value: Value): string {
  const segment = encodeValue(value);
  if (/^\.*$/.test(segment)) throw new Error(`"${segment}" can't stand in a path`);
  return segment;
}

/**
 * Gives the template tag for the addresses under a base. Whatever is inserted into the path or the query can't
 * change what they mean.
 */
export const addressesUnder =
  (base: () => string) =>
  (texts: TemplateStringsArray, ...parts: Part[]) =>
  (): string =>
    parts.reduce<string>((address, part, index) => {
      const encode = address.includes('?') ? encodeValue : encodeSegment;
      return address + (typeof part === 'function' ? part() : encode(part)) + texts[index + 1];
    }, base() + texts[0]);

type Query = Readonly<Record<string, Value>>;

const writeQuery = (fields: [string, Value][]): string =>
  fields.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&');

/** A record becomes the query, without its absent fields; a text or number the last segment of the path. */
export function buildAPIUrl(base: string, params: Query | string | number): string {
  if (typeof params !== 'object') return `${base}/${encodeSegment(params)}`;
  const query = writeQuery(Object.entries(params).filter(([, value]) => value !== undefined));
  return query ? `${base}?${query}` : base;
}

/** The amenities service wants a "/" before the query, and no field without a value. */
export function buildApiUrlExcludingEmpty(base: string, params: Query): string {
  const query = writeQuery(Object.entries(params).filter(([, value]) => value || value === 0));
  return base + (base.endsWith('/') ? '' : '/') + (query && `?${query}`);
}
