/** A marked span of a text. Places are counted in UTF-16 units, as the language does. */
export interface RichTextItem {
  textType: string;
  text: string;
  offset: number;
  length: number;
  /** The address, for "URL". */
  token?: string;
  metaData?: {
    ogImage?: string;
    title?: string;
    coin?: { id: string; symbol: string };
  };
}

export interface RichText {
  text: string;
  textItems?: RichTextItem[] | null;
}

/** A marked span, or plain text ("TEXT") between two of them. */
export type RichTextRun = Partial<RichTextItem> & {
  textType: string;
  text: string;
  /** Only after a translation. */
  translatedText?: string;
};

/** The whole text in pieces: marked spans as they came, and the plain text between them. */
export function transformRichText({ text, textItems }: RichText): RichTextRun[] {
  const runs: RichTextRun[] = [];
  let position = 0;
  for (const item of textItems ?? []) {
    if (item.offset > 0) runs.push({ textType: 'TEXT', text: text.slice(position, item.offset) });
    runs.push(item);
    position = item.offset + item.length;
  }
  if (position < text.length) runs.push({ textType: 'TEXT', text: text.slice(position) });
  return runs;
}
