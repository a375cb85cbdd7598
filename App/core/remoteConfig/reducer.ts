import { DOTCOM_TERMS_URL } from '../constants.ts';
import { createReducer } from '../createReducer.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { REHYDRATE } from '../store/persistence.ts';
import { types } from './types.ts';

/** Every value is a text, switches and versions too. Only keys that stand here are ever fetched and kept. */
const defaults = {
  balanceWaitlistPrompt: 'control',
  candleNumber: 'control',
  card3dsEnabled: 'false',
  darkerLightMode: 'control',
  termsUrl: DOTCOM_TERMS_URL,
  txFormImportTest: 'control',
  unwatchCoinText: 'control',
  PortfolioDetailsChartEnabled: 'true',
  PortfolioSummaryChartEnabled: 'true',
  circleAccountCreationEnabled: 'true',
  circleDepositEnabled: 'true',
  circleEnabledForTovra: 'false',
  minVersion: '0.0.0',
  appUpdateModalEnabled: 'false',
  domesticWireTransferWithdrawsEnabled: 'false',
  paypalDepositEnabled: 'true',
  referralsEnabledNew: 'false',
  dagRequiredStonksEnabled: 'false',
  tovraFeatureModalKey: '',
  tovraUSFeatureModalKey: '',
  nftDisabledIssuers: '',
  /** The highest version that shows NFTs. */
  nftEnabledVersion: '0.0.0',
  nuveiEnabledCurrencies: '',
  swipeApplicationsEnabled: 'false',
  refreshTrackingEnabled: 'true',
  swipePostUpdateEnabled: 'false',
  featuredNftCollections:
    'Degenerate Ape Academy,Solana Monkey Business,Galactic Gecko Space Garage,Aurory,Thugbirdz,Solsteads Surreal Estate,Infinity Labs,Gloom Punk Club,Famous Fox Federation',
  featuredIntlNftCollections: 'test',
  /** A list of countries, or "all". */
  stripeCountries: '',
};

export type RemoteConfigKey = keyof typeof defaults;
export interface State {
  remoteConfigValues: Record<RemoteConfigKey, string>;
}

export const initialState: State = { remoteConfigValues: defaults };

const merge = (state: State, values: Partial<State['remoteConfigValues']> | undefined): State => ({
  ...state,
  remoteConfigValues: { ...state.remoteConfigValues, ...values },
});

export const reducer = createReducer(initialState, {
  // A switch that came with this version is missing from what an older one stored: it keeps its default.
  [REHYDRATE]: (state, { key, payload }) =>
    key === 'root' && payload?.firebase ? merge(initialState, payload.firebase.remoteConfigValues) : state,
  [types.REMOTE_CONFIG_SUCCESS]: (state, { payload }) => merge(state, payload.remoteData),
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});
