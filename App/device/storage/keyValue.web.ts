import { hasDatabase, inDatabase } from './database.ts';
import { createMemoryStorage } from './memory.ts';
import type { KeyValueStorage } from './types.ts';

const write = async <Result>(work: (items: IDBObjectStore) => IDBRequest<Result>) => {
  await inDatabase('state', 'readwrite', work);
};

const alone = async <Result>(work: () => Promise<Result>): Promise<Result> =>
  // Over plain http a browser has no locks.
  navigator.locks ? navigator.locks.request('vellarin.state', work) : work();

/** Without a database (private windows of some browsers) things last as long as the page. */
export const keyValueStorage: KeyValueStorage = hasDatabase
  ? {
      getItem: async (key) =>
        (await inDatabase<string | undefined>('state', 'readonly', (items) => items.get(key))) ?? null,
      setItem: (key, value) => write((items) => items.put(value, key)),
      removeItem: (key) => write((items) => items.delete(key)),
      change: (changed, removed) =>
        write((items) => {
          const removals = removed.map((key) => items.delete(key));
          const changes = Object.entries(changed).map(([key, value]) => items.put(value, key));
          return [...removals, ...changes].at(-1) as IDBRequest;
        }),
      alone,
    }
  : createMemoryStorage();
