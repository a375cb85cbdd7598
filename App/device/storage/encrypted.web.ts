import { hasDatabase, inDatabase } from './database.ts';
import { keyValueStorage } from './keyValue';
import { createMemoryStorage } from './memory.ts';
import type { KeyValueStorage } from './types.ts';

const KEY_NAME = 'state';
const IV_LENGTH = 12;

let known: CryptoKey | undefined;

const findKey = async () => {
  known ??= await inDatabase<CryptoKey | undefined>('keys', 'readonly', (keys) => keys.get(KEY_NAME));
  return known;
};

/** The browser uses the key for this page, and never hands it out. */
async function createKey(): Promise<CryptoKey> {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  try {
    await inDatabase('keys', 'readwrite', (keys) => keys.add(key, KEY_NAME));
    return key;
  } catch (error) {
    const first = await findKey();
    if (first) return first;
    throw error;
  }
}

let creating: Promise<CryptoKey> | undefined;

const storageKey = (name: string) => `encrypted.${name}`;

const toText = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += 0x8000) {
    text += String.fromCharCode(...bytes.subarray(start, start + 0x8000));
  }
  return btoa(text);
};

const encryptingStorage: KeyValueStorage = {
  getItem: async (name) => {
    const sealed = await keyValueStorage.getItem(storageKey(name));
    const key = sealed && (await findKey());
    if (!sealed || !key) return null;
    const bytes = Uint8Array.from(atob(sealed), (char) => char.charCodeAt(0));
    const iv = bytes.subarray(0, IV_LENGTH);
    const opened = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.subarray(IV_LENGTH));
    return new TextDecoder().decode(opened);
  },
  setItem: async (name, value) => {
    let key = await findKey();
    if (!key) {
      creating ??= createKey().finally(() => {
        creating = undefined;
      });
      key = await creating;
    }
    const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
    const locked = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
    const sealed = new Uint8Array(IV_LENGTH + locked.byteLength);
    sealed.set(iv);
    sealed.set(new Uint8Array(locked), IV_LENGTH);
    await keyValueStorage.setItem(storageKey(name), toText(sealed));
  },
  removeItem: (name) => keyValueStorage.removeItem(storageKey(name)),
  alone: keyValueStorage.alone,
};

/** Without the browser's cryptography (a page over plain http), secrets last as long as the page. */
export const encryptedStorage: KeyValueStorage =
  hasDatabase && globalThis.crypto?.subtle ? encryptingStorage : createMemoryStorage();
