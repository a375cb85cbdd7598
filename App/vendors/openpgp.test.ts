// @vitest-environment node
import * as openpgp from 'openpgp';
import { afterEach, expect, it, vi } from 'vitest';

const { subtle } = crypto;
vi.mock('expo-crypto', () => ({
  getRandomValues: crypto.getRandomValues.bind(crypto),
  digest: (name: string, data: BufferSource) => subtle.digest(name, data),
}));
vi.mock('../device/webCrypto', () => vi.importActual('../device/webCrypto.ts'));
afterEach(() => vi.unstubAllGlobals());

it.each([
  ['a browser', 'rsa'],
  ['a phone', 'rsa'],
  ['a phone', 'ecc'],
  ['a phone', 'curve25519'],
] as const)('what %s locks with a key of the kind %s, its holder can read', async (place, type) => {
  const keys = await openpgp.generateKey({ userIDs: [{ name: 'Cards' }], type, rsaBits: 2048 });
  if (place === 'a phone') vi.stubGlobal('crypto', undefined);
  vi.resetModules();
  const { encrypt } = await import('./openpgp.ts');
  const sealed = await encrypt(btoa(keys.publicKey), { number: '4111111111111111', cvv: '123' });

  vi.unstubAllGlobals();
  const { data } = await openpgp.decrypt({
    message: await openpgp.readMessage({ armoredMessage: atob(sealed) }),
    decryptionKeys: await openpgp.readPrivateKey({ armoredKey: keys.privateKey }),
  });
  expect(data).toBe('{"number":"4111111111111111","cvv":"123"}');
  await expect(encrypt(btoa('no key'), 'x')).rejects.toThrow();
});
