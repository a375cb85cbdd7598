import type { ExchangeSelectorState, ExchangesQuery } from '../../markets/exchanges/types.ts';

const asked = [
  'baseCoinId',
  'coinId',
  'cursor',
  'includeDisabledSymbols',
  'includeEnabledSymbols',
  'searchTerm',
] as const satisfies (keyof ExchangesQuery)[];

const isSameScope = (one: ExchangesQuery, other: ExchangesQuery) =>
  Boolean(one.allExchanges) === Boolean(other.allExchanges);

/** Whether the answer to one question answers the other. */
export const isSameQuery = (one: ExchangesQuery, other: ExchangesQuery) =>
  isSameScope(one, other) && asked.every((field) => one[field] === other[field]);

/** What is held for this coin and base. An answer to another host's question is none. */
export function getLoadedExchanges({ query, results }: ExchangeSelectorState, wanted: ExchangesQuery) {
  const isFor = (field: 'coinId' | 'baseCoinId') => (query[field] ?? '') === (wanted[field] ?? '');
  return isSameScope(query, wanted) && isFor('coinId') && isFor('baseCoinId') ? results : [];
}

/** Whether what is held fits what is typed. There may be nothing that does. */
export const isListFor = (held: ExchangeSelectorState, wanted: ExchangesQuery, text: string) =>
  isSameQuery({ ...wanted, searchTerm: text || undefined }, { ...held.query, cursor: undefined }) ||
  ((held.query.searchTerm ?? '') === text && getLoadedExchanges(held, wanted).length > 0);
