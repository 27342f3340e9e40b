import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';
import { isRecord } from './http/body';

const minute = 60;
const day = 24 * 60 * minute;
const lifetimes = {
  id: 15 * minute,
  payment: 15 * minute,
  refresh: 30 * day,
  login: 5 * minute,
  chat: 30 * day,
  identity: 5 * minute,
};
export type TokenKind = keyof typeof lifetimes;

const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const header = encoded({ alg: 'HS256', typ: 'JWT' });

/** Signed JSON Web Tokens. The key is made at every start, so no token outlives the services. */
export function createTokens() {
  const key = randomBytes(32);
  const signature = (text: string) => createHmac('sha256', key).update(text).digest();
  let used = new Set<string>();
  let given = 0;
  let expiredUpTo: Partial<Record<TokenKind, number>> = {};

  function verified(kind: TokenKind, token: string) {
    const [head, payload = '', signed = ''] = token.split('.');
    const expected = signature(`${head}.${payload}`);
    const actual = Buffer.from(signed, 'base64url');
    if (actual.length !== expected.length || !timingSafeEqual(actual, expected)) return undefined;
    const claims: unknown = JSON.parse(Buffer.from(payload, 'base64url').toString('utf8'));
    if (!isRecord(claims) || claims.kind !== kind) return undefined;
    const inTime = Number(claims.exp) * 1000 > Date.now() && Number(claims.n) > (expiredUpTo[kind] ?? 0);
    return inTime ? { subject: String(claims.sub), id: String(claims.jti) } : undefined;
  }

  return {
    issue(kind: TokenKind, subject: string | number, claims: object = {}): string {
      const now = Math.floor(Date.now() / 1000);
      const own = {
        sub: String(subject),
        kind,
        n: ++given,
        jti: randomUUID(),
        iat: now,
        exp: now + lifetimes[kind],
      };
      const text = `${header}.${encoded({ ...claims, ...own })}`;
      return `${text}.${signature(text).toString('base64url')}`;
    },

    /** Returns whom the token stands for, unless it is forged, expired or of another kind. */
    read: (kind: TokenKind, token: string) => verified(kind, token)?.subject,

    /** Like `read`, for tokens that work only once. */
    redeem(kind: TokenKind, token: string) {
      const claims = verified(kind, token);
      if (!claims || used.has(claims.id)) return undefined;
      used.add(claims.id);
      return claims.subject;
    },

    /** Expires all tokens of this kind that have been issued so far. */
    expire(kind: TokenKind) {
      expiredUpTo[kind] = given;
    },

    reset() {
      used = new Set();
      expiredUpTo = {};
    },
  };
}
export type Tokens = ReturnType<typeof createTokens>;
