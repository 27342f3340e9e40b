export type Headers = Readonly<Record<string, string | number>>;

/**
 * Who sends the request: the signed-in resident, with the token that the service expects, or the owner of the given
 * token or headers.
 */
export type Sender = 'resident' | 'payments' | { readonly token: string } | { readonly headers: Headers };

export type Address = {
  /** Called when the request is sent, so that an invalid value fails only that request. */
  readonly write: () => string;
  readonly sender: Sender;
};

type Value = string | number | boolean | null | undefined;
/** What a function returns is inserted as it is, without encoding. */
type Part = Value | (() => string);

function encodeValue(value: Value): string {
  if (value === undefined || value === null) throw new Error('An address lacks a value');
  return encodeURIComponent(value);
}

/** A segment that is empty or consists of dots would change the path, so it is refused. */
function encodeSegment(value: Value): string {
  const segment = encodeValue(value);
  if (/^\.*$/.test(segment)) throw new Error(`"${segment}" can't stand in a path`);
  return segment;
}

/** The path begins with a slash. The address of a site may end with one, since people write it either way. */
export const joinAddress = (site: string, path: string): string =>
  (path ? site.replace(/\/+$/, '') : site) + path;

/**
 * Returns the template tag for the addresses under a base. Inserted values are encoded, so that they can't change the
 * rest of the address.
 */
export const addressesUnder =
  (base: () => string, sender: Sender = 'resident') =>
  (texts: TemplateStringsArray, ...parts: Part[]): Address => ({
    sender,
    write() {
      const start = joinAddress(base(), texts[0] ?? '');
      return parts.reduce<string>((address, part, index) => {
        const encode = address.includes('?') ? encodeValue : encodeSegment;
        return address + (typeof part === 'function' ? part() : encode(part)) + texts[index + 1];
      }, start);
    },
  });

/** The same address with what `extend` adds to it. */
export const extendAddress = (address: Address, extend: (url: string) => string): Address => ({
  ...address,
  write: () => extend(address.write()),
});

/** The empty token is for a resident who isn't signed in yet. */
export const withToken = (token: string, address: Address): Address => ({ ...address, sender: { token } });

/** An address of a partner. Requests to it have only these headers. */
export const partner = (url: string, headers: Headers): Address => ({
  write: () => url,
  sender: { headers },
});

type Query = Readonly<Record<string, Value>>;

const writeQuery = (fields: [string, Value][]): string =>
  fields.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&');

/** Appends a record as the query, without undefined fields, or a text or number as the last segment of the path. */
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
