/*
 * Turns passwords into salted scrypt hashes, stored as salt:hash in hex, and checks a password by
 * hashing it again with the stored salt.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/**
 * Changing the length or the cost would make existing seals fail to open.
 */
const hashed = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

/** The salted hash that is stored instead of the password. */
export function sealed(password: string): string {
  const salt = randomBytes(8).toString('hex');
  return `${salt}:${hashed(password, salt).toString('hex')}`;
}

export function opens(password: string, seal: string | undefined): boolean {
  const [salt = '', hash = ''] = seal?.split(':') ?? [];
  const expected = Buffer.from(hash, 'hex');
  // The length is tested first because timingSafeEqual throws on unequal lengths. A missing seal
  // decodes to no bytes and gives false.
  return expected.length === 32 && timingSafeEqual(hashed(password, salt), expected);
}
