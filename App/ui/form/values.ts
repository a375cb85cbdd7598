/** What a form holds: texts, numbers, flags, dates, files, lists and records of these, and callbacks. */
// biome-ignore lint/suspicious/noExplicitAny: every flow names its own fields and their types.
export type FormValues = Record<string, any>;

/** Dates and a browser's files are objects, too, but nothing in them can be merged. */
const isRecord = (value: unknown): value is FormValues =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Numbers, flags, dates and callbacks count as empty, whatever their value: there is nothing in them to merge. */
const isEmpty = (value: unknown) => {
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  return !isRecord(value) || Object.keys(value).length === 0;
};

function merge(old: unknown, next: unknown): unknown {
  if (Array.isArray(next)) {
    const merged = Array.isArray(old) ? [...old] : [];
    next.forEach((element, index) => {
      merged[index] = merge(merged[index], element);
    });
    return merged;
  }
  if (!isRecord(next)) return next;
  const merged = isRecord(old) ? { ...old } : {};
  for (const [field, value] of Object.entries(next)) {
    if (value !== undefined) merged[field] = merge(merged[field], value);
  }
  return merged;
}

/**
 * An update names the fields it changes. Its records and lists are merged into the old ones, unless one of its values
 * is empty: then every field is replaced whole. A page clears a field with "" or null and so never merges by accident.
 */
export function updateValues<Values extends FormValues>(values: Values, update?: Partial<Values> | null): Values {
  if (!update) return values;
  if (Object.values(update).some(isEmpty)) return { ...values, ...update };
  return merge(values, update) as Values;
}
