import { type CryptoDigestAlgorithm, digest, getRandomValues } from 'expo-crypto';
import { deriveKey } from './hkdf.ts';

/** Callers take another way when they read this name. */
const refuse = async () => {
  throw Object.assign(new Error('The phone offers no such cryptography'), { name: 'NotSupportedError' });
};

interface Derivation {
  hash: string;
  salt: Uint8Array;
  info: Uint8Array;
}

/**
 * Phones lack the browser's cryptography: gives packages that ask for it chance, checksums, and keys made out of a shared
 * secret. They work out the rest.
 */
export function provideWebCrypto() {
  if (globalThis.crypto?.subtle) return;
  const subtle = {
    digest: (algorithm: string | { name: string }, data: BufferSource) =>
      digest((typeof algorithm === 'string' ? algorithm : algorithm.name) as CryptoDigestAlgorithm, data),
    importKey: async (_format: string, key: Uint8Array, algorithm: unknown) => (algorithm === 'HKDF' ? key : refuse()),
    deriveBits: ({ hash, salt, info }: Derivation, secret: Uint8Array, bits: number) => {
      const blockSize = /384|512/.test(hash) ? 128 : 64;
      const by = { blockSize, digest: (data: BufferSource) => digest(hash as CryptoDigestAlgorithm, data) };
      return deriveKey(by, secret, salt, info, bits / 8);
    },
    generateKey: refuse,
  };
  Object.defineProperty(globalThis, 'crypto', { value: { getRandomValues, subtle }, configurable: true });
}
