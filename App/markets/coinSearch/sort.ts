/** Coins that are equal under the chosen order come in the order of their names. */
export const getUpdatedSearchCoinsSortParam = (sort?: string): string | undefined =>
  !sort || sort.split(':')[0] === 'NAME' ? sort : `${sort},NAME:ASC`;
