import { hasDatabase, inDatabase } from './database.ts';
import { createMemoryStorage } from './memory.ts';
import type { KeyValueStorage } from './types.ts';

async function setItems(entries: readonly (readonly [key: string, value: string])[]) {
  if (!entries.length) return;
  await inDatabase('state', 'readwrite', (items) => {
    const requests = entries.map(([key, value]) => items.put(value, key));
    return requests.at(-1) as IDBRequest<IDBValidKey>;
  });
}

/** Without a database (private windows of some browsers) things last as long as the page. */
export const keyValueStorage: KeyValueStorage = hasDatabase
  ? {
      getItem: async (key) =>
        (await inDatabase<string | undefined>('state', 'readonly', (items) => items.get(key))) ?? null,
      setItem: (key, value) => setItems([[key, value]]),
      removeItem: (key) => inDatabase<undefined>('state', 'readwrite', (items) => items.delete(key)),
      setItems,
    }
  : createMemoryStorage();
