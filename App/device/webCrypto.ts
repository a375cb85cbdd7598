import { type CryptoDigestAlgorithm, digest, getRandomValues } from 'expo-crypto';

/** Callers take another way when they read this name. */
const refuse = async () => {
  throw Object.assign(new Error('The phone offers no such cryptography'), { name: 'NotSupportedError' });
};

/** Phones lack the browser's cryptography: gives packages that ask for it chance and checksums. They work out the rest. */
export function provideWebCrypto() {
  if (globalThis.crypto?.subtle) return;
  const subtle = {
    digest: (algorithm: string | { name: string }, data: BufferSource) =>
      digest((typeof algorithm === 'string' ? algorithm : algorithm.name) as CryptoDigestAlgorithm, data),
    importKey: refuse,
    generateKey: refuse,
  };
  Object.defineProperty(globalThis, 'crypto', { value: { getRandomValues, subtle }, configurable: true });
}
