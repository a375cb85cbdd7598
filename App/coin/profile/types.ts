export interface SalesRound {
  amountCollected?: number;
  pricePerUnit?: number;
  /** The currency of both. */
  unit?: string;
  /** Days, such as "2017-07-20". */
  startDate?: string;
  endDate?: string;
}

interface ProfileLink {
  name?: string;
  url?: string;
}

/** What the research vendor tells of a coin. Any field may be missing. */
export interface MessariCoinProfile {
  /** Of the coin's page on the vendor's site. */
  slug?: string;
  tagline?: string;
  overview?: string;
  organizations?: { jurisdiction?: string }[];
  consensus_algorithm?: string;
  token_details?: { type?: string; usage?: string; sales_rounds?: SalesRound[] };
  relevant_resources?: ProfileLink[];
}
