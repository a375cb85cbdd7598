import type { Article } from '../feeds/types.ts';

/** Every fourth picture is large, where it is good enough for it. */
export const isLarge = ({ imageUrl, newsSource }: Article, index: number) =>
  index % 4 === 0 && !newsSource?.name?.includes('Reddit') && !!imageUrl?.includes('https');
