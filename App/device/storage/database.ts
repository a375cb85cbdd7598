// The browser's database, for the browser twins in this folder.
type Collection = 'state' | 'keys';

export const hasDatabase = typeof indexedDB !== 'undefined';

let opened: Promise<IDBDatabase> | undefined;

const open = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('vellarin', 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('state');
      request.result.createObjectStore('keys');
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** One transaction, which happens whole or not at all. Gives the result of the last request that `work` makes. */
export async function inDatabase<Result>(
  collection: Collection,
  mode: IDBTransactionMode,
  work: (items: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  opened ??= open().catch((error) => {
    opened = undefined;
    throw error;
  });
  const transaction = (await opened).transaction(collection, mode);
  return new Promise((resolve, reject) => {
    const request = work(transaction.objectStore(collection));
    // Else the database waits for this page, which may be on its way out, to say whether more is to come.
    transaction.commit();
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
    transaction.onerror = () => reject(transaction.error);
  });
}
