const REMOVED = '…';

const secretField =
  /token|password|secret|credential|api_?key|authorization|access_?code|user_code|cvv|(account|routing|card)_?number/i;

const secretTexts = [
  /()\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, // a signed token anywhere in the text
  /(\bBearer )[^\s"']+/gi,
  /(\/check_token\/)[^/?#\s"']+/gi,
  /([?&#](?:[^=&#\s]*(?:token|password|secret|key)[^=&#\s]*|code|data)=)[^&#\s"']+/gi,
];

/** Removes tokens from a text, most often an address, before it is reported. */
export const hideSecrets = (text: string): string =>
  secretTexts.reduce((rest, secret) => rest.replace(secret, `$1${REMOVED}`), text);

function hideInField(name: string, value: unknown): unknown {
  const isText = typeof value === 'string' && value !== '';
  if ((isText || typeof value === 'number') && secretField.test(name)) return REMOVED;
  return isText ? hideSecrets(value) : value;
}

/** Copies a plain record for a report, without tokens, passwords and codes at any depth. */
export function withoutSecrets<T extends object>(value: T): T {
  return JSON.parse(JSON.stringify(value, hideInField));
}
