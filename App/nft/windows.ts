import { concatUniq } from '../core/data.ts';

// How the windows of a list that the server cuts come together again.

export const getCollectionKey = (issuer: string | undefined, collection: string | undefined) =>
  `${issuer ?? ''}-${collection ?? ''}`;

interface Lists {
  filteredNfts: string[];
  /** At most one: the collection that was looked at last. */
  nftsByCollection: Record<string, string[]>;
}

interface Filter {
  collection?: string;
  issuer?: string;
  searchStringFilter?: string;
}

const readFilter = (text: unknown): Filter => {
  try {
    return JSON.parse(String(text)) ?? {};
  } catch {
    return {};
  }
};

/**
 * Files a window of NFTs where its filter belongs. An answer to a search takes the place of the list, whatever its
 * window: see `useWindows`.
 */
export function mergeWindow<State extends Lists>(
  state: State,
  ids: string[],
  { nft_filter_string, startInclusive = 0 }: { nft_filter_string?: string; startInclusive?: number },
): State {
  const { collection, issuer, searchStringFilter } = readFilter(nft_filter_string);
  if (collection && issuer) {
    const key = getCollectionKey(issuer, collection);
    const before = startInclusive > 0 ? (state.nftsByCollection[key] ?? []) : [];
    return { ...state, nftsByCollection: { [key]: [...before, ...ids] } };
  }
  if (!ids.length && startInclusive !== 0 && searchStringFilter !== '') return state;
  const isWhole = !!searchStringFilter || startInclusive === 0;
  return { ...state, filteredNfts: isWhole ? ids : [...state.filteredNfts, ...ids] };
}

interface Names {
  collectionNames: string[];
  collectionNamesByIssuer: Record<string, string[]>;
}

/** The names of one creator's collections are a list of their own. */
export function mergeNames<State extends Names>(
  state: State,
  names: string[],
  { issuer, startInclusive = 0 }: { issuer?: string; startInclusive?: number },
): State {
  if (issuer) return { ...state, collectionNamesByIssuer: { ...state.collectionNamesByIssuer, [issuer]: names } };
  return { ...state, collectionNames: startInclusive > 0 ? concatUniq(state.collectionNames, names) : names };
}
