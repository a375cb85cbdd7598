/** Letter by letter, with a pause after each fourth: readers say an address as one word, which nobody can compare. */
export const spell = (text: string) =>
  (text.match(/.{1,4}/gs) ?? []).map((group) => Array.from(group).join(' ')).join(', ');
