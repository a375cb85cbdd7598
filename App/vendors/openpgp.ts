import { provideWebCrypto } from '../device/webCrypto';

/**
 * Locks a text, or a record as JSON, so that only the holder of the key's other half can read it. The key is an armored one
 * in Base64; so is the answer. Rejects when the key cannot be used.
 */
export async function encrypt(publicKeyBase64: string, payload: string | object): Promise<string> {
  provideWebCrypto();
  const openpgp = await import('openpgp');
  const encryptionKeys = await openpgp.readKey({ armoredKey: atob(publicKeyBase64) });
  const text = typeof payload === 'string' ? payload : JSON.stringify(payload);
  return btoa(await openpgp.encrypt({ message: await openpgp.createMessage({ text }), encryptionKeys }));
}
