import type { KeyValueStorage } from '../../../device/storage/types.ts';

/** Files, since the state outgrows Android's key-value store. What older versions kept there is moved over once. */
export const createRootFileStorage = (files: KeyValueStorage, keyValues: KeyValueStorage): KeyValueStorage => ({
  getItem: async (key) => {
    let stored: string | null;
    try {
      stored = await files.getItem(key);
    } catch (error) {
      console.warn(`"${key}" cannot be read from its file`, error);
      const older = await keyValues.getItem(key).catch(() => null);
      if (older) return older;
      throw error;
    }
    if (stored) return stored;
    const older = await keyValues.getItem(key);
    if (!older) return stored;
    try {
      await files.setItem(key, older);
      await keyValues.setItem(key, '');
    } catch (error) {
      console.warn(`"${key}" stays where it is`, error);
      // A full phone may have written half of it, which would be read first next time. Deleting needs no room.
      await files.removeItem(key).catch(() => undefined);
    }
    return older;
  },
  setItem: (key, value) => files.setItem(key, value),
  removeItem: async (key) => {
    await files.removeItem(key);
    // It would come back at the next reading.
    if (await keyValues.getItem(key)) await keyValues.removeItem(key);
  },
});
