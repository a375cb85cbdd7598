import { createSelector } from 'reselect';
import { encryptedStorage } from '../../device/storage/encrypted';
import type { KeyValueStorage } from '../../device/storage/types.ts';
import { clearUserData } from '../auth/actions.ts';
import { types as authTypes } from '../auth/types.ts';
import type { Action } from '../requests/types.ts';
import { migrations, migrationVersion, secureRootMigrations, secureRootMigrationVersion } from './migrations.ts';
import type { PersistedState } from './persistence.ts';
import type { RootState } from './rootReducer.ts';
import { rootStorage } from './storage/rootStorage';
import { StoredRecord } from './storage/storedRecord.ts';

/** What survives a restart. The exchange connections do too, in the encrypted store. */
const ROOT_KEYS = [
  'alerts',
  'appSettings',
  'auth',
  'coinWatches',
  'firebase',
  'tovraCoins',
  'tovraMarkets',
  'tovraPrices',
  'tovraQuotes',
  'tovraSupport',
  'tovraUser',
  'tovraWallets',
  'navigation',
  'onboarding',
  'persistedForms',
  'portfolios',
  'prices',
  'promo',
  'recurringBuys',
  'region',
  'rewards',
  'settings',
  'waitlist',
  'wire',
  'yield',
  'yieldSummary',
] as const satisfies (keyof RootState)[];

const CREDENTIALS = 'credentials';

/** Null means signed out; absent means that an older version may have left one in the plain record. */
const selectCredentials = createSelector(
  [
    (state: RootState) => state.auth.accessToken,
    (state: RootState) => state.auth.user?.tovraToken,
    (state: RootState) => state.tovraUser.tovraAccessToken,
    (state: RootState) => state.tovraUser.supportAccessToken,
    (state: RootState) => state.tovraUser.ssoAccessToken,
  ],
  (accessToken, tovraToken, tovraAccessToken, supportAccessToken, ssoAccessToken) => ({
    accessToken: accessToken ?? null,
    tovraToken: tovraToken ?? null,
    tovraAccessToken: tovraAccessToken ?? null,
    supportAccessToken: supportAccessToken ?? null,
    ssoAccessToken: ssoAccessToken ?? null,
  }),
);

const selectUrgent = createSelector(
  [
    selectCredentials,
    (state: RootState) => state.appSettings,
    (state: RootState) => state.onboarding,
    (state: RootState) => state.persistedForms,
    (state: RootState) => state.settings,
    (state: RootState) => state.tovraSupport.codeAskedAt,
  ],
  (...parts) => parts,
);

const selectParts = (state: RootState): Record<string, unknown> => {
  const parts: Record<string, unknown> = { [CREDENTIALS]: selectCredentials(state) };
  for (const key of ROOT_KEYS) parts[key] = state[key];
  return parts;
};

/** Neither tokens, nor card data, letters to support and secrets shown once, nor what only this run can finish. */
function toStored(part: string, value: unknown): unknown {
  if (part === 'auth') {
    const { accessToken: _token, deviceRegistrationHold: _hold, user, ...auth } = value as RootState['auth'];
    if (!user) return { ...auth, user };
    const { tovraToken: _tovraToken, ...plainUser } = user;
    return { ...auth, user: plainUser };
  }
  if (part === 'tovraSupport') {
    const { codeAskedAt, postSupportAuthIntent } = value as RootState['tovraSupport'];
    return { codeAskedAt, postSupportAuthIntent };
  }
  if (part === 'tovraUser') {
    const {
      tovraAccessToken: _tovra,
      supportAccessToken: _support,
      ssoAccessToken: _sso,
      ...user
    } = value as RootState['tovraUser'];
    return withoutRunTimeValues(user);
  }
  return value;
}

function withoutRunTimeValues(tovraUser: object) {
  const {
    accessTokenHold: _hold,
    swipeCardDetails: _card,
    newApiKey: _key,
    ...user
  } = tovraUser as Record<string, unknown>;
  return user;
}

// biome-ignore lint/suspicious/noExplicitAny: the stored state may be of any version.
type Stored = Record<string, any>;

function restoreCredentials(stored: Stored, credentials: Stored): Stored {
  const restored = { ...stored };
  const put = (record: Stored, ...fields: string[]) => {
    const present = fields.filter((field) => credentials[field] !== undefined);
    return { ...record, ...Object.fromEntries(present.map((field) => [field, credentials[field]])) };
  };
  if (stored.auth) {
    restored.auth = put(stored.auth, 'accessToken');
    if (stored.auth.user) restored.auth.user = put(stored.auth.user, 'tovraToken');
  }
  if (stored.tovraUser) {
    restored.tovraUser = put(
      withoutRunTimeValues(stored.tovraUser),
      'tovraAccessToken',
      'supportAccessToken',
      'ssoAccessToken',
    );
  }
  return restored;
}

/** A user without any token is the one who was here before somebody signed in or out on a full phone. */
function signOutWithoutTokens({
  dispatch,
  getState,
}: {
  dispatch: (action: Action) => unknown;
  getState: () => RootState;
}) {
  const { auth, tovraUser } = getState();
  if (!auth.user && !tovraUser.user) return;
  dispatch({ type: authTypes.AUTH_LOGOUT_SUCCESS, payload: { accessToken: null } });
  dispatch(clearUserData());
}

export const createPersistedStates = (
  plain: KeyValueStorage = rootStorage,
  encrypted: KeyValueStorage = encryptedStorage,
): PersistedState<RootState>[] => [
  {
    key: 'root',
    version: migrationVersion,
    migrations,
    record: new StoredRecord('root', plain, { part: CREDENTIALS, storage: encrypted }),
    readTimeout: 5000,
    selectParts,
    selectUrgent,
    toStored,
    secret: {
      part: CREDENTIALS,
      restore: restoreCredentials,
      selectOwner: (state) => state.sessions,
      onDeleted: signOutWithoutTokens,
    },
  },
  {
    key: 'secureRoot',
    version: secureRootMigrationVersion,
    migrations: secureRootMigrations,
    record: new StoredRecord('secureRoot', encrypted),
    selectParts: (state) => ({ ...state.exchangeIntegrations }),
    selectUrgent: (state) => state.exchangeIntegrations.connections,
  },
];
