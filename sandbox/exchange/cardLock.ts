/*
 * Makes a key pair on first use, hands out its public half as base64 text, and opens what was
 * encrypted with it. The pair lives in memory, so each lock has its own, and messages made for
 * another cannot be read.
 */
import type { PrivateKey } from 'openpgp';
import { refuse } from '../context.ts';
import { text } from './api.ts';

/** The processor's own key pair: what the app sends of a card can be read here alone. */
export function createCardLock() {
  let made: Promise<{ publicKey: string; privateKey: PrivateKey }> | undefined;
  const make = async () => {
    const { generateKey } = await import('openpgp');
    const pair = await generateKey({
      userIDs: [{ name: 'Card processor' }],
      curve: 'nistP256',
      type: 'ecc',
      format: 'object',
    });
    return { publicKey: btoa(pair.publicKey.armor()), privateKey: pair.privateKey };
  };
  const keys = () => {
    // Keeps the promise, not its result, so callers that come while the keys are being made share
    // one pair.
    made ??= make();
    return made;
  };
  return {
    keyId: 'key1',
    publicKey: async () => (await keys()).publicKey,
    async open({ encryptedData, keyId }: Record<string, unknown>): Promise<Record<string, string>> {
      const { decrypt, readMessage } = await import('openpgp');
      // Outside the try, or the catch would replace this message with its own.
      if (keyId !== 'key1') refuse(400, 'Unknown key');
      // Bad base64, a failed decryption and broken JSON all end in the same refusal.
      try {
        const message = await readMessage({ armoredMessage: atob(text(encryptedData)) });
        const { data } = await decrypt({ message, decryptionKeys: (await keys()).privateKey });
        return JSON.parse(String(data));
      } catch {
        return refuse(400, 'The encrypted data cannot be read');
      }
    },
  };
}
