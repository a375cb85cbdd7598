// biome-ignore-all lint/suspicious/noExplicitAny: these helpers read data of any shape; callers name the type they expect.

type Key = string | number;
type Path = Key | readonly Key[];

/** The value at a path. One key is one key, dots and all; null at the end of the path is given as null. */
export function get<T = any>(object: any, path: Path, fallback?: T): T {
  const keys = Array.isArray(path) ? (path as readonly Key[]) : [path as Key];
  let value = object;
  for (const key of keys) {
    if (!value) return fallback as T;
    value = value[key];
    if (value === undefined) return fallback as T;
  }
  return (keys.length ? value : fallback) as T;
}

type Customizer<T, Entry> = (item: T, key: string, record: Record<string, Entry>) => void;

export const defaultCustomizer = <T>(item: T, key: string, record: Record<string, T>) => {
  record[key] = item;
};

export const concatCustomizer = <T>(item: T, key: string, record: Record<string, T[]>) => {
  record[key] = [...(record[key] ?? []), item];
};

export function keyBy<T, Entry = T>(
  list: readonly T[] | null | undefined,
  key: Path | ((item: T) => Key | null | undefined),
  customizer: Customizer<T, Entry> = defaultCustomizer as unknown as Customizer<T, Entry>,
): Record<string, Entry> {
  const record: Record<string, Entry> = {};
  for (const item of list ?? []) {
    if (item === undefined || item === null) continue;
    const name = typeof key === 'function' ? key(item) : get<Key | null | undefined>(item, key);
    if (name !== undefined && name !== null) customizer(item, String(name), record);
  }
  return record;
}

/** The distinct values at a path, in order of first occurrence; an absent value counts as one. */
export const mapPickUniq = <T = any>(list: ArrayLike<any> | null | undefined, path: Path): T[] => [
  ...new Set(Array.from(list ?? [], (item) => get<T>(item, path))),
];

export const concatUniq = <T>(list: readonly T[] | null | undefined, items: readonly T[] | null | undefined): T[] => [
  ...new Set([...(list ?? []), ...(items ?? [])]),
];

export const asyncTimeout = (ms: number) =>
  new Promise<number>((resolve) => {
    setTimeout(() => resolve(ms), ms);
  });

/** What lies in the future was noted while the clock stood ahead: it counts as long ago, or it would hold until that day. */
export const hasPassed = (ms: number, since: number, now = Date.now()) => now < since || now - since > ms;

export const hasProperty = <K extends PropertyKey>(object: unknown, key: K): object is Record<K, unknown> =>
  typeof object === 'object' && object !== null && Object.hasOwn(object, key);

/**
 * What a record holds under a word from a link or a server. "constructor" and its like seem to stand in every one of them.
 */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, word: Key | null | undefined) =>
  word !== null && word !== undefined && Object.hasOwn(table, word) ? table[word] : undefined;

export interface TokenClaims {
  roles?: string[];
  exp?: number;
  needs2fa?: boolean;
  passed2fa?: boolean;
  [claim: string]: any;
}

/** The claims of a JSON web token; null for no token, and for one that cannot be read. */
export function parseJwt<Claims = TokenClaims>(token: string | null | undefined): Claims | null {
  if (!token) return null;
  try {
    const bytes = atob((token.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, ''));
    const claims = JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (char) => char.charCodeAt(0))));
    return typeof claims === 'object' ? claims : null;
  } catch {
    return null;
  }
}

export const parseJwtPayload = parseJwt;
