import { Directory, File, Paths } from 'expo-file-system';
import type { KeyValueStorage } from './types.ts';

const folder = () => new Directory(Paths.document, 'state');
const fileOf = (key: string) => new File(folder(), `${key.replace(/[^\w.-]/g, '_')}.txt`);

/** One file a key: holds what is too large for the key-value store. */
export const fileStorage: KeyValueStorage = {
  getItem: async (key) => {
    const file = fileOf(key);
    return file.exists ? file.text() : null;
  },
  setItem: async (key, value) => {
    folder().create({ intermediates: true, idempotent: true });
    await fileOf(key).write(value);
  },
  removeItem: async (key) => {
    const file = fileOf(key);
    if (file.exists) file.delete();
  },
};
