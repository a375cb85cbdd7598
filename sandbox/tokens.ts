/*
 * Signs and reads the session tokens and hashes passwords. Both halves recompute a value from
 * their input and compare it in constant time.
 */
import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Db } from './db.ts';

type Claims = Record<string, unknown>;
const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** JSON web tokens, signed with a key that each database draws for itself. */
export function createTokens(db: Db) {
  // The key is drawn once and then read from the store, so tokens stay valid for as long as that
  // row does.
  const key =
    db.get('meta', 'tokenKey')?.value ??
    db.put('meta', '', { id: 'tokenKey', value: randomBytes(32).toString('hex') }).value;
  const signature = (text: string) => createHmac('sha256', key).update(text).digest();
  return {
    sign(claims: Claims) {
      const text = `${encoded({ alg: 'HS256', typ: 'JWT' })}.${encoded(claims)}`;
      return `${text}.${signature(text).toString('base64url')}`;
    },
    read(token: string | undefined): Claims | undefined {
      const [head, body, mark] = (token ?? '').split('.');
      if (!head || !body || !mark) return undefined;
      const [given, right] = [Buffer.from(mark, 'base64url'), signature(`${head}.${body}`)];
      // `timingSafeEqual` throws on unequal lengths, so those are compared first. The claims are
      // parsed only once the signature fits.
      if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined;
      return JSON.parse(Buffer.from(body, 'base64url').toString());
    },
  };
}
export type Tokens = ReturnType<typeof createTokens>;

/**
 * Changing the length or cost would make stored hashes stop matching.
 */
const derived = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

export const hidden = (password: string) => {
  const salt = randomBytes(8).toString('hex');
  return `${salt}:${derived(password, salt).toString('hex')}`;
};
export const matches = (password: string | undefined, stored: string | undefined) => {
  const [salt = '', right = ''] = (stored ?? '').split(':');
  // A missing stored value ends in false before any comparison.
  return !!right && timingSafeEqual(derived(password ?? '', salt), Buffer.from(right, 'hex'));
};
