import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { fileStorage } from './files.ts';
import type { KeyValueStorage } from './types.ts';

const KEY_NAME = 'vellarin.stateKey';
const options: SecureStore.SecureStoreOptions = {
  keychainService: 'vellarinKeychain',
  // The app may be started by a message while the phone is locked.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

let known: Promise<AESEncryptionKey | null> | undefined;

function readKey() {
  known ??= SecureStore.getItemAsync(KEY_NAME, options).then(
    (encoded) => (encoded ? AESEncryptionKey.import(encoded, 'base64') : null),
    (error) => {
      known = undefined;
      throw error;
    },
  );
  return known;
}

const storeKey = async (key: AESEncryptionKey) =>
  SecureStore.setItemAsync(KEY_NAME, await key.encoded('base64'), options);

/** In this run. */
let hasCreatedKey = false;

async function createKey() {
  const key = await AESEncryptionKey.generate();
  await storeKey(key);
  hasCreatedKey = true;
  known = Promise.resolve(key);
  return key;
}

let creating: Promise<AESEncryptionKey> | undefined;

const fileKey = (key: string) => `encrypted.${key}`;

/** The phone's own encrypted store holds some 2 KB a value: it keeps the key, and files keep what is locked with it. */
export const encryptedStorage: KeyValueStorage = {
  getItem: async (name) => {
    const sealed = await fileStorage.getItem(fileKey(name));
    if (!sealed) return sealed;
    const key = await readKey();
    // Files that came over from another phone, whose key stayed there: nobody can read them again.
    if (!key) return null;
    try {
      return new TextDecoder().decode(
        await aesDecryptAsync(AESSealedData.fromCombined(sealed), key, { output: 'bytes' }),
      );
    } catch (error) {
      // Cut off while it was written. That is no storage which cannot be read just now.
      console.warn(`"${name}" is damaged`, error);
      return '';
    }
  },
  setItem: async (name, value) => {
    let key = await readKey();
    if (!key) {
      creating ??= createKey().finally(() => {
        creating = undefined;
      });
      key = await creating;
    }
    const sealed = await aesEncryptAsync(new TextEncoder().encode(value), key);
    await fileStorage.setItem(fileKey(name), await sealed.combined('base64'));
    // A full Android phone takes a key without a word, and has lost it at the next start. For the file there was room.
    // A phone that does say no mostly has it from the first time.
    if (hasCreatedKey) await storeKey(key).catch(() => undefined);
  },
  removeItem: (name) => fileStorage.removeItem(fileKey(name)),
};
