export const PlaceholderImageSize = { sm: 'smImage', lg: 'lgImage' } as const;
export type PlaceholderImageSize = (typeof PlaceholderImageSize)[keyof typeof PlaceholderImageSize];

export const CoinImageSize = { xs: 'xsImage', sm: 'smImage', lg: 'lgImage' } as const;
export type CoinImageSize = (typeof CoinImageSize)[keyof typeof CoinImageSize];

/** "bitcoin cash" and "Bitcoin-cash" both give "BC". */
export const initialsOf = (name = '') => (name.match(/\b\w/g) ?? []).slice(0, 2).join('').toUpperCase();
