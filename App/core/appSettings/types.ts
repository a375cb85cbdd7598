export const STATE_KEY = 'appSettings';

export const types = {
  ALPHA_TOGGLE_PRODUCTION_MODE: 'appSettings/ALPHA_TOGGLE_PRODUCTION_MODE',
  CHANGE_APP_SETTINGS: 'appSettings/CHANGE_APP_SETTINGS',
  INCREMENT_APP_OPENS: 'appSettings/INCREMENT_APP_OPENS',
  TOGGLE_NFT_OVERRIDE: 'appSettings/TOGGLE_NFT_OVERRIDE',
  UPDATE_LAST_CP_UPDATE_PROMPT_TIMESTAMP: 'appSettings/UPDATE_LAST_CP_UPDATE_PROMPT_TIMESTAMP',
} as const;

export const InvestTabDenominationModes = { USER_FIAT: 0, USD: 1 } as const;
export type InvestTabDenominationModes = (typeof InvestTabDenominationModes)[keyof typeof InvestTabDenominationModes];

export interface State {
  /** For alpha testers: log failed actions and received notifications. */
  alphaLoggingMode: boolean;
  /** For alpha testers: a development or staging build talks to the production servers. */
  alphaProductionMode: boolean;
  investTabDenomination: InvestTabDenominationModes;
  iosPreferSafariReaderView: boolean;
  /** Milliseconds; null before the first prompt. */
  lastCpUpdatePromptTimestamp: number | null;
  /** The newest store version whose announcement the user has dismissed. */
  lastSeenVersionUpdate: string;
  /** The inner tab of the More tab last used. */
  newsTabIndex: number;
  numAppOpens: number;
  roundPortfolioValue: boolean;
  /** NFTs show whatever app version remote configuration asks for. */
  overrideNFTVersionCheck: boolean;
}

/** How many values a numeric setting steps through before it starts again at 0; null for one that cannot be stepped. */
export const stateSliceCycleLimits: Record<keyof State, number | null> = {
  alphaLoggingMode: null,
  alphaProductionMode: null,
  investTabDenomination: Object.keys(InvestTabDenominationModes).length,
  iosPreferSafariReaderView: null,
  lastCpUpdatePromptTimestamp: null,
  lastSeenVersionUpdate: null,
  newsTabIndex: null,
  numAppOpens: null,
  roundPortfolioValue: null,
  overrideNFTVersionCheck: null,
};
