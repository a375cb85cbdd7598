import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';

/** Each is the key of its label, too. */
export const FilterBySaleStatusOptions = {
  auction: 'nft.auction',
  buyNow: 'nft.buyNow',
  new: 'nft.new',
  hasOffers: 'nft.hasOffers',
  None: '',
} as const;
export type SaleStatus = (typeof FilterBySaleStatusOptions)[keyof typeof FilterBySaleStatusOptions];

export const FilterByMarketPropertiesOptions = {
  Primary: 'nft.primary',
  Secondary: 'nft.secondary',
  None: 'none',
} as const;

/** By the kind of an attribute: one value at most. */
export type ChosenAttributes = Record<string, string[]>;

/** What is looked for, in all lists of a stack that can filter. Elsewhere every field is absent. */
export type NftFilterForm = {
  searchString: string;
  searchActive: boolean;
  filterBySaleStatus: SaleStatus;
  priceRangeMin: number | null;
  priceRangeMax: number | null;
  attributesList: ChosenAttributes | null;
  /** Attributes count only in the collection that they were chosen in. */
  attributesOf?: string;
  filterByMarket: (typeof FilterByMarketPropertiesOptions)[keyof typeof FilterByMarketPropertiesOptions];
};

export const initialFilter: NftFilterForm = {
  searchString: '',
  searchActive: false,
  filterBySaleStatus: FilterBySaleStatusOptions.None,
  priceRangeMin: null,
  priceRangeMax: null,
  attributesList: null,
  filterByMarket: FilterByMarketPropertiesOptions.None,
};

const writeFilter = (filter: object) =>
  JSON.stringify(filter, (_, value) => (value instanceof Set ? [...value] : value));

const getCommonFilter = (form: Partial<NftFilterForm>, searchStringFilter: string) => ({
  nftAuctionFilter: (form.filterBySaleStatus ?? '').slice('nft.'.length),
  minPriceFilter: form.priceRangeMin,
  maxPriceFilter: form.priceRangeMax,
  searchStringFilter,
});

/** The text in which all NFTs are asked for. */
export const writeNftFilter = (form: Partial<NftFilterForm>) =>
  writeFilter({ ...getCommonFilter(form, form.searchString ?? ''), include_not_for_sale: true });

/** The same within a collection, which has a search of its own. */
export function writeCollectionFilter(
  form: Partial<NftFilterForm>,
  { collection, issuer, search }: { collection: string; issuer: string; search: string },
) {
  const { searchStringFilter, ...common } = getCommonFilter(form, search);
  const traitsFilter = form.attributesOf === undefined || form.attributesOf === collection ? form.attributesList : null;
  return writeFilter({
    collection,
    issuer,
    ...common,
    traitsFilter,
    searchStringFilter,
    include_not_for_sale: true,
  });
}

/** What is absent counts as a filter. */
export const useFilterInProgress = (status?: SaleStatus, least?: number | null, most?: number | null) =>
  status !== FilterBySaleStatusOptions.None || least !== null || most !== null;

/** Remote configuration hides some creators. While it names nobody, one that is not known yet counts as hidden. */
export function useDisabledIssuer(issuer: string | undefined): boolean {
  const names = useRemoteConfigValue('nftDisabledIssuers');
  return String(names ?? '')
    .split(',')
    .includes(issuer ?? '');
}

/** A search begins with its second letter. */
export const isSearching = (isOpen: boolean | undefined, text: string | undefined) =>
  !!isOpen && (text ?? '').length > 1;
