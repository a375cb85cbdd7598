/** What decides on the banners. Who has closed one does not see it again. */
export interface BannerFacts {
  canUseNfts: boolean;
  canEarn: boolean;
  isEarning: boolean;
  canUseCards: boolean;
  isInUS: boolean;
  canTrade: boolean;
  /** Of the debit card. */
  isCardApproved: boolean;
  areReferralsOn: boolean;
  closed: Partial<Record<BannerName, boolean>>;
}
export type BannerName = 'nft' | 'yield' | 'debitCard' | 'cardDeposits' | 'referFriends';

export function getBanners(facts: BannerFacts): BannerName[] {
  const rules: Record<BannerName, boolean> = {
    nft: facts.canUseNfts,
    yield: facts.canEarn && !facts.isEarning,
    debitCard: facts.isInUS && facts.canTrade && !facts.isCardApproved,
    cardDeposits: facts.canUseCards,
    referFriends: facts.areReferralsOn,
  };
  return (Object.keys(rules) as BannerName[]).filter((name) => rules[name] && !facts.closed[name]);
}

/** Each opening of the app begins with the next banner. */
export const getFirstBanner = (appOpens: number, count: number) => (count ? appOpens % count : 0);
