import type { Signal } from '../signals/types.ts';

export interface LinkPreview {
  url: string;
  title: string;
  /** Only one that comes over a safe connection is shown large. */
  picture?: string;
}

const linksOf = ({ richText }: Pick<Signal, 'richText'>) =>
  (richText.textItems ?? []).filter(({ textType }) => textType === 'URL');

/** Of several links none is worth more room than the others, so only a single one is previewed. */
export function getLinkPreview(signal: Pick<Signal, 'richText'>): LinkPreview | undefined {
  const [link, ...others] = linksOf(signal);
  const { title, ogImage } = link?.metaData ?? {};
  if (!link || !title || others.length) return undefined;
  return { url: link.token ?? link.text, title, picture: ogImage?.includes('https') ? ogImage : undefined };
}

export const hasLinkPicture = (signal: Pick<Signal, 'richText'>) => !!linksOf(signal).at(-1)?.metaData?.ogImage;
