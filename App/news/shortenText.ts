/** At most `length` units of the text, then "...". A sign made of two units is never cut in half: no address could hold it. */
export const shortenText = (text: string, length: number): string =>
  text.length > length ? `${text.slice(0, Math.max(0, length)).replace(/[\uD800-\uDBFF]$/, '')}...` : text;
