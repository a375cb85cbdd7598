export type SelectorOption = [key: string, label: string];

interface Search {
  text: string;
  /** The selected option comes first. */
  value?: string | null;
  searchKeys?: boolean;
  language: string;
}

export function findOptions(options: SelectorOption[], { text, value, searchKeys = false, language }: Search) {
  // "osterr" finds Österreich, and "Isvicre" İsviçre: few keyboards have every letter.
  const plain = (words: string) =>
    words
      .toLocaleLowerCase(language)
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .replaceAll('ı', 'i');
  const wanted = plain(text);
  const selected = options.filter(([key]) => value && key === value).slice(0, 1);
  return [...selected, ...options.filter((option) => option !== selected[0])].filter(
    ([key, label]) => plain(label).includes(wanted) || (searchKeys && plain(key).includes(wanted)),
  );
}
