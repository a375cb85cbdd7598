/*
 * Fetches the remote settings, puts the known ones into the store and then reports the experiments
 * among them to analytics. The order matters: values are read only after the fetch has been
 * activated.
 */
import { AnalyticsLegacy } from '../core/analytics/AnalyticsLegacy.ts';
import { initialState, type RemoteConfigKey } from '../core/remoteConfig/reducer.ts';
import { types } from '../core/remoteConfig/types.ts';
import type { Thunk } from '../core/requests/types.ts';
import { crashReporter, remoteConfig } from '../vendors/firebase.ts';

const MAX_AGE_SECONDS = 300;

/** Values that tell which side of an experiment the user is on. */
const experiments: Partial<Record<RemoteConfigKey, string>> = {
  balanceWaitlistPrompt: 'Balance Waitlist Prompt',
  candleNumber: 'Variable Number of Candles',
  darkerLightMode: 'Darker Light Mode',
  termsUrl: 'Terms and Conditions Url',
  txFormImportTest: 'Tx Form Import',
  unwatchCoinText: 'Unwatch Coin Text',
  PortfolioDetailsChartEnabled: 'PortfolioDetailsChartEnabled',
  PortfolioSummaryChartEnabled: 'PortfolioSummaryChartEnabled',
};

/** Keeps only keys that the app knows. What fails leaves the values as they were. */
export const getRemoteConfig = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: types.REMOTE_CONFIG_REQUEST });
  try {
    await remoteConfig.fetchAndActivate(MAX_AGE_SECONDS);
  } catch (error) {
    // The error is reported and the promise still resolves, so a caller needs no catch for a
    // failed fetch.
    crashReporter.recordError(error);
    return;
  }
  const fetched = remoteConfig.getAll();
  const keys = Object.keys(initialState.remoteConfigValues) as RemoteConfigKey[];
  // Only undefined counts as missing: a false, a 0 or an empty text is passed on as a value.
  const known = keys.flatMap((key) => (fetched[key] === undefined ? [] : [[key, fetched[key]] as const]));
  dispatch({ type: types.REMOTE_CONFIG_SUCCESS, payload: { remoteData: Object.fromEntries(known) } });
  // A candleNumber of 60 is reported as "AB_Variable Number of Candles" with 60. Known keys that
  // are not in the experiments are left out.
  AnalyticsLegacy.setUserProperties(
    Object.fromEntries(known.flatMap(([key, value]) => (experiments[key] ? [[`AB_${experiments[key]}`, value]] : []))),
  );
};
