export type Lists = Record<string, string[]>;

/** The list with the new ids behind it, each once. The same list when there is none. */
export function addIds(list: string[], ids: readonly string[]): string[] {
  const known = new Set(list);
  const added = [...new Set(ids)].filter((id) => !known.has(id));
  return added.length ? [...list, ...added] : list;
}

export function mergeLists(held: Lists, news: Lists): Lists {
  const merged = { ...held };
  for (const [key, ids] of Object.entries(news)) merged[key] = addIds(held[key] ?? [], ids);
  return merged;
}

export function mergeListsByKey(held: Record<string, Lists>, news: Record<string, Lists>): Record<string, Lists> {
  const merged = { ...held };
  for (const [key, lists] of Object.entries(news)) merged[key] = mergeLists(held[key] ?? {}, lists);
  return merged;
}

/** Builds up lists while an answer is read: a list may get an id more than once, merging sorts that out. */
export function push(lists: Lists, key: string, id: string) {
  const list = lists[key];
  if (list) list.push(id);
  else lists[key] = [id];
}

export function pushByKey(lists: Record<string, Lists>, key: string, inner: string, id: string) {
  lists[key] ??= {};
  push(lists[key], inner, id);
}
