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

/** Without them nobody is signed in, and no lock closes. */
const ESSENTIAL_KEYS = ['auth', 'settings', 'tovraUser'] as const satisfies (keyof RootState)[];

/** This phone holds their only copy. */
const OWN_KEYS = [
  ...ESSENTIAL_KEYS,
  'appSettings',
  'tovraSupport',
  'navigation',
  'onboarding',
  'persistedForms',
  'promo',
  'yieldSummary',
] as const satisfies (keyof RootState)[];

/** What survives a restart. The exchange connections do too, in the encrypted store. */
const ROOT_KEYS = [
  ...OWN_KEYS,
  'alerts',
  'coinWatches',
  'firebase',
  'tovraCoins',
  'tovraMarkets',
  'tovraPrices',
  'tovraQuotes',
  'tovraWallets',
  'portfolios',
  'prices',
  'recurringBuys',
  'region',
  'rewards',
  'waitlist',
  'wire',
  'yield',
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
    (state: RootState) => state.promo,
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
      ownRegion,
      ...user
    } = value as RootState['tovraUser'];
    return withoutRunTimeValues({ ...user, region: ownRegion ?? user.region });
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

/** Servers give back all else, and also lists and banners that lie in the phone's own slices. */
function keepOwn(stored: Stored): Stored {
  const own: Stored = Object.fromEntries(OWN_KEYS.filter((key) => stored[key]).map((key) => [key, stored[key]]));
  if (own.tovraUser) {
    const {
      account: _account,
      allApiKeys: _keys,
      swipeStatus: _card,
      userKycDocStatus: _documents,
      userKycFields: _fields,
      userPhoneFields: _phone,
      ...user
    } = own.tovraUser;
    own.tovraUser = user;
  }
  if (own.settings) {
    const banners = Object.entries<Stored>(own.settings.icoBanners ?? {});
    const removed = banners.filter(([, banner]) => banner?.removed).map(([key]) => [key, { removed: true }]);
    own.settings = { ...own.settings, icoBanners: Object.fromEntries(removed) };
  }
  return own;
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
    record: new StoredRecord('root', plain, {
      essential: ESSENTIAL_KEYS,
      secret: { part: CREDENTIALS, storage: encrypted },
    }),
    readTimeout: 30_000,
    selectParts,
    selectUrgent,
    selectOwner: (state) => state.sessions,
    toStored,
    keepOwn,
    // Who signs in anew still finds the app locked.
    keepAlways: ({ settings }) => settings && { settings },
    secret: {
      part: CREDENTIALS,
      restore: restoreCredentials,
      onGone: signOutWithoutTokens,
    },
  },
  {
    key: 'secureRoot',
    version: secureRootMigrationVersion,
    migrations: secureRootMigrations,
    record: new StoredRecord('secureRoot', encrypted, { essential: ['connections'] }),
    selectParts: (state) => ({ ...state.exchangeIntegrations }),
    selectUrgent: (state) => state.exchangeIntegrations.connections,
    // The keys of a connection go with it.
    selectOwner: (state) => Object.keys(state.exchangeIntegrations.connections).join(),
  },
];
