export interface KeyValueStorage {
  /** Null or "" when nothing is stored; rejects when it cannot be read. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** All of them or none, where a storage can promise that. */
  setItems?(entries: readonly (readonly [key: string, value: string])[]): Promise<void>;
}
