export type SelectorOption = [key: string, label: string];

interface Search {
  text: string;
  /** The selected option comes first. */
  value?: string | null;
  searchKeys?: boolean;
  language: string;
}

export function findOptions(options: SelectorOption[], { text, value, searchKeys = false, language }: Search) {
  const lower = (words: string) => words.toLocaleLowerCase(language);
  const wanted = lower(text);
  const selected = options.filter(([key]) => value && key === value).slice(0, 1);
  return [...selected, ...options.filter((option) => option !== selected[0])].filter(
    ([key, label]) => lower(label).includes(wanted) || (searchKeys && lower(key).includes(wanted)),
  );
}
