/** What is asked of one key happens in the order in which it was asked. */
export interface KeyValueStorage {
  /** Null when nothing is stored. What was cut off while it was written may be empty. Rejects when it cannot be read. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Sets some items and removes others: all of that or nothing, where a storage can promise it. */
  change?(items: Readonly<Record<string, string>>, removed: readonly string[]): Promise<void>;
  /** Keeps the app's other windows waiting, where there can be any, until the work is done. */
  alone?<Result>(work: () => Promise<Result>): Promise<Result>;
}
