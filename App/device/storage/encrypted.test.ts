import { expect, it, vi } from 'vitest';

/** Android says nothing of a key for which there was no room: it is `believed` to be there until the app ends. */
const phone = vi.hoisted(() => ({
  isFull: false,
  isRefusingKeys: false,
  files: new Map<string, string>(),
  believed: '',
  kept: '',
}));
vi.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
  getItemAsync: async () => phone.believed || null,
  setItemAsync: async (_name: string, key: string) => {
    if (phone.isRefusingKeys) throw new Error('Keystore operation failed');
    phone.believed = key;
    if (!phone.isFull) phone.kept = key;
  },
}));
vi.mock('./files.ts', () => ({
  fileStorage: {
    getItem: async (key: string) => phone.files.get(key) ?? null,
    setItem: async (key: string, value: string) => {
      if (phone.isFull) throw new Error('full');
      phone.files.set(key, value);
    },
  },
}));
vi.mock('expo-crypto', () => {
  const keyOf = (text: string) => ({ encoded: async () => text });
  return {
    AESEncryptionKey: { generate: async () => keyOf('key'), import: async (text: string) => keyOf(text) },
    AESSealedData: { fromCombined: (text: string) => text },
    aesEncryptAsync: async (bytes: Uint8Array) => ({ combined: async () => new TextDecoder().decode(bytes) }),
    aesDecryptAsync: async (text: string) => new TextEncoder().encode(text),
  };
});

async function startApp() {
  phone.believed = phone.kept;
  vi.resetModules();
  return (await import('./encrypted.ts')).encryptedStorage;
}

it('what is stored once a full phone has room again can be read at the next start', async () => {
  const storage = await startApp();
  phone.isFull = true;
  await expect(storage.setItem('tokens', 'secret')).rejects.toThrow('full');
  phone.isFull = false;
  await storage.setItem('tokens', 'secret');
  expect(await (await startApp()).getItem('tokens')).toBe('secret');
});

it('a phone that does not take the key again has stored what was locked with it', async () => {
  phone.kept = '';
  const storage = await startApp();
  await storage.setItem('tokens', 'old');
  phone.isRefusingKeys = true;
  await storage.setItem('tokens', 'secret');
  expect(await (await startApp()).getItem('tokens')).toBe('secret');
});
