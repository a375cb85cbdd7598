/*
 * Sorts returns from first starts by what the root store brings back. A payload means a return;
 * neither payload nor error means a fresh installation, whose leftover connections are removed
 * later. Other actions pass straight through.
 */
import { removeAllIntegrations } from '../../track/connections/actions.ts';
import { selectAllExchangeIntegrations } from '../../track/connections/selectors.ts';
import { Deferred } from '../Deferred.ts';
import { asyncTimeout } from '../data.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import type { AppMiddleware } from '../requests/types.ts';
import { REHYDRATE } from './persistence.ts';

const LEFTOVERS_DELAY = 2000;

/** Tells a fresh installation from a return. */
export const rehydrateMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  const connectionsRead = new Deferred();

  /** The encrypted store outlives the app: what an earlier installation connected must not come back. */
  async function removeLeftovers() {
    // Checked before the other store is read, the list could look empty and the leftovers would
    // stay.
    await Promise.all([asyncTimeout(LEFTOVERS_DELAY), connectionsRead.promise]);
    if (Object.keys(selectAllExchangeIntegrations(getState())).length) dispatch(removeAllIntegrations());
  }

  return (next) => (action) => {
    if (action?.type !== REHYDRATE) return next(action);
    if (action.key !== 'root') {
      const result = next(action);
      connectionsRead.resolve();
      return result;
    }
    // Reducers go first: a stored `firstOpen` laid over the slice afterwards would undo this one.
    if (action.payload) {
      const result = next(action);
      dispatch(setOnboardingKey('firstOpen', false));
      return result;
    }
    // A failed read proves no fresh installation, so connections are kept.
    if (!action.err) {
      dispatch(setOnboardingKey('dismissedRebrandModal', true));
      void removeLeftovers();
    }
    return next(action);
  };
};
