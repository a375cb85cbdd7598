/** Stands in a path for a part that no address can carry. The executor fails such a request instead of sending it. */
export const UNSENDABLE = '\0';

function encodeSegment(value: string | number | null | undefined): string {
  const text = String(value ?? '');
  // Dots cannot be escaped: "%2e%2e" climbs a directory just as ".." does.
  if (text === '' || text === '.' || text === '..') return UNSENDABLE;
  try {
    return encodeURIComponent(text);
  } catch {
    return UNSENDABLE;
  }
}

/** pathOf`/api/v1/coins/${id}`: a path in which every inserted value is one percent-encoded segment. */
export const pathOf = (texts: TemplateStringsArray, ...values: (string | number | null | undefined)[]): string =>
  texts.reduce((path, text, index) => path + encodeSegment(values[index - 1]) + text);
