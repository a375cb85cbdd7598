import type { KeyValueStorage } from './types.ts';

/** Forgets everything when the app ends. */
export function createMemoryStorage(items = new Map<string, string>()): KeyValueStorage {
  return {
    getItem: async (key) => items.get(key) ?? null,
    setItem: async (key, value) => {
      items.set(key, value);
    },
    removeItem: async (key) => {
      items.delete(key);
    },
  };
}
