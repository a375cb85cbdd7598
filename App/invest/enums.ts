export const SIDES = { BUY: 'BUY', SELL: 'SELL', SWAP: 'SWAP' } as const;
export type SIDES = (typeof SIDES)[keyof typeof SIDES];

/** The tabs that narrow a list of assets. */
export const TradableAssetFilters = { CRYPTO: 0, STOCKS: 1, NFT: 2, FIAT: 3, ALL: 4 } as const;
export type TradableAssetFilters = (typeof TradableAssetFilters)[keyof typeof TradableAssetFilters];

/** How often a plan buys: each the text that names it. */
export const RecurringBuyFrequencies = {
  Onetime: 'recurring.oneTime',
  Daily: 'recurring.daily',
  Weekly: 'recurring.weekly',
  Every2Weeks: 'recurring.every2Weeks',
  Monthly: 'recurring.monthly',
} as const;
export type RecurringBuyFrequencies = (typeof RecurringBuyFrequencies)[keyof typeof RecurringBuyFrequencies];

/** The exchange gives a period back as it got it, so these may never change: a plan is known by its seconds. */
export const periodsInSeconds: Readonly<Record<RecurringBuyFrequencies, number>> = {
  'recurring.oneTime': 0,
  'recurring.daily': 86_400,
  'recurring.weekly': 604_800,
  'recurring.every2Weeks': 1_210_000,
  'recurring.monthly': 2_628_000,
};

/** What pays for a plan: a linked bank account, or a balance on the exchange. */
export const RecurringBuySources = { CircleAchAccount: 'CircleAchAccount', TovraBalance: 'TovraBalance' } as const;
export type RecurringBuySources = (typeof RecurringBuySources)[keyof typeof RecurringBuySources];

// Stocks that ask for a look at their key information before they are bought.

export const TokenizedEquitiesPreIPO = { HOOD: 'HOOD' } as const;
export type TokenizedEquitiesPreIPO = (typeof TokenizedEquitiesPreIPO)[keyof typeof TokenizedEquitiesPreIPO];

export const TokenizedEquitiesTrusts = { BITW: 'BITW', ETHE: 'ETHE', GBTC: 'GBTC' } as const;
export type TokenizedEquitiesTrusts = (typeof TokenizedEquitiesTrusts)[keyof typeof TokenizedEquitiesTrusts];
