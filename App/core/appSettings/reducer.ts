import { createReducer } from '../createReducer.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { InvestTabDenominationModes, type State, types } from './types.ts';

export type { State };

export const initialState: State = {
  alphaLoggingMode: false,
  alphaProductionMode: false,
  investTabDenomination: InvestTabDenominationModes.USD,
  iosPreferSafariReaderView: false,
  lastCpUpdatePromptTimestamp: null,
  lastSeenVersionUpdate: '0.0.0',
  newsTabIndex: 0,
  numAppOpens: 0,
  roundPortfolioValue: true,
  overrideNFTVersionCheck: false,
};

export const reducer = createReducer<State>(initialState, {
  [settingsTypes.RESET_SETTINGS]: (state) => ({ ...initialState, alphaProductionMode: state.alphaProductionMode }),
  [types.ALPHA_TOGGLE_PRODUCTION_MODE]: (state) => ({ ...state, alphaProductionMode: !state.alphaProductionMode }),
  [types.CHANGE_APP_SETTINGS]: (state, { payload }) => ({ ...state, ...payload }),
  [types.INCREMENT_APP_OPENS]: (state) => ({ ...state, numAppOpens: state.numAppOpens + 1 }),
  [types.TOGGLE_NFT_OVERRIDE]: (state) => ({ ...state, overrideNFTVersionCheck: !state.overrideNFTVersionCheck }),
  [types.UPDATE_LAST_CP_UPDATE_PROMPT_TIMESTAMP]: (state, { payload }) => ({
    ...state,
    lastCpUpdatePromptTimestamp: payload.timestamp,
  }),
});
