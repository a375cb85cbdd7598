import { applyMiddleware, legacy_createStore, type Middleware, type Store } from 'redux';
import { onLeaving } from '../../device/appState.ts';
import { keyValueStorage } from '../../device/storage/keyValue';
import { crashReporter } from '../../vendors/firebase.ts';
import { AnalyticsLegacy } from '../analytics/AnalyticsLegacy.ts';
import { enableDeviceRegistrationAwaiting } from '../auth/actions.ts';
import type { Action, Dispatch } from '../requests/types.ts';
import { middleware } from './middleware.ts';
import { createPersistedStates } from './persistedStates.ts';
import { persistence } from './persistence.ts';
import { type RootState, rootReducer } from './rootReducer.ts';
import { startUp } from './startUp.ts';

function endAfter(error: unknown) {
  console.error(error);
  crashReporter.recordError(error);
  crashReporter.log(`The stored state could not be started: ${error}`);
  crashReporter.crash(error);
}

export const store = legacy_createStore(rootReducer, applyMiddleware(...(middleware as Middleware[]))) as Store<
  RootState,
  Action
> & { dispatch: Dispatch };

store.dispatch(enableDeviceRegistrationAwaiting());

try {
  persistence.start(store, {
    reducer: rootReducer,
    states: createPersistedStates(),
    notes: keyValueStorage,
    onBootstrapped: () => {
      store.dispatch(startUp()).catch((error) => {
        // The gate stays closed: without its configuration the app would ask the wrong servers.
        console.error(error);
        crashReporter.recordError(error);
      });
    },
    onWriteError: (error, storageKey) => {
      const errorMessage = error instanceof Error ? error.message : undefined;
      AnalyticsLegacy.logEvent('DEV_Persist_Write_Fail', { error, errorMessage, storageKey });
    },
  });
} catch (error) {
  endAfter(error);
}

onLeaving(() => void persistence.flush());
