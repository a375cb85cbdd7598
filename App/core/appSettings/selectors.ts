import type { RootState } from '../store/rootReducer.ts';
import { selectUserDefaultFiat } from '../tovraUser/selectors.ts';
import { InvestTabDenominationModes } from './types.ts';

// An older installation's stored state may lack a field that came later.
export const selectAppSettings = (state?: RootState) => state?.appSettings;
export const selectAlphaLoggingModeEnabled = (state: RootState) => state.appSettings.alphaLoggingMode ?? false;
export const selectAlphaProductionModeEnabled = (state: RootState) => state.appSettings.alphaProductionMode ?? false;
export const selectInvestTabDenominationValue = (state: RootState) =>
  state.appSettings.investTabDenomination ?? InvestTabDenominationModes.USER_FIAT;
export const selectIosPreferSafariReaderView = (state: RootState) =>
  state.appSettings.iosPreferSafariReaderView ?? false;
export const selectLatestSeenVersionUpdate = (state: RootState) => state.appSettings.lastSeenVersionUpdate ?? '0.0.0';
export const selectNumberOfAppOpens = (state: RootState) => state.appSettings.numAppOpens;
export const selectOverrideNFTVersionCheck = (state: RootState) => state.appSettings.overrideNFTVersionCheck;
export const selectLastCpUpdatePromptTimestamp = (state: RootState) => state.appSettings.lastCpUpdatePromptTimestamp;

/** The currency in which the Invest tab shows amounts. */
export const selectInvestTabDenominationCoinId = (state: RootState) =>
  selectInvestTabDenominationValue(state) === InvestTabDenominationModes.USD ? 'USD' : selectUserDefaultFiat(state);
