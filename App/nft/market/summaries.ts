import type { ChosenAttributes } from '../rules/filters.ts';
import type { NftCollectionSummary, NftTrait } from '../types.ts';

type Name = string | null | undefined;

/** As the user's language has it; those without a name come last. */
const byName =
  (nameOf: (summary: NftCollectionSummary) => Name) => (a: NftCollectionSummary, b: NftCollectionSummary) => {
    const [first, second] = [nameOf(a), nameOf(b)];
    return first && second ? first.localeCompare(second) : Number(!first) - Number(!second);
  };
const has = (name: Name, search: string) => !search || !!name?.toLowerCase().includes(search.toLowerCase());

/** Each creator once, with the first of his collections. */
export const findCreators = (summaries: NftCollectionSummary[], search: string) =>
  [...new Map([...summaries].reverse().map((summary) => [summary.issuer, summary])).values()]
    .filter(({ issuer }) => has(issuer, search))
    .sort(byName(({ issuer }) => issuer));

export const findCollections = (summaries: NftCollectionSummary[], search: string) =>
  summaries.filter(({ collection }) => has(collection, search)).sort(byName(({ collection }) => collection));

const inOrder = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);
/** Numbers that tell pieces apart, and nothing about them. */
const unnamed = ['sequence', 'generation'];

/** What can be chosen in a collection, by kind. */
export function groupTraits(traits: NftTrait[]): [type: string, values: string[]][] {
  const types = [...new Set(traits.map((trait) => trait.trait_type))].sort(inOrder);
  return types
    .filter((type) => !unnamed.includes(type))
    .map((type) => {
      const own = traits.filter((trait) => trait.trait_type === type).map(({ value }) => String(value));
      return [type, [...new Set(own)].sort(inOrder)];
    });
}

/** "hat type" is titled "Hat Type". */
export const titleOf = (type: string) => type.replace(/\w+/g, (word) => word.charAt(0).toUpperCase() + word.slice(1));

/** One value of each kind at most; a second tap takes it away. */
export function toggleAttribute(
  chosen: ChosenAttributes | null | undefined,
  type: string,
  value: string,
): ChosenAttributes {
  const { [type]: old, ...others } = chosen ?? {};
  return old?.includes(value) ? others : { ...others, [type]: [value] };
}
