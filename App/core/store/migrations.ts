// A released step is frozen: it names no live type or default, only what it found and left at its time.
// biome-ignore lint/suspicious/noExplicitAny: states of any age pass through here.
type Stored = any;
/**
 * The key is the version that a step leads to. Numbers may be missing, as 1 and 2 are below.
 */
export type Migrations = Record<number, (state: Stored) => Stored>;

/**
 * Goes up together with a new step: `migrate` leaves out steps above the version it is given.
 */
export const migrationVersion = 17;

/**
 * Gives a copy and leaves the record as it was. Fields that are not there do no harm.
 */
const without = (record: Stored, ...fields: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field)));

/**
 * A missing record becomes an empty one, so `byPortfolioId` exists after steps 5, 8 and 10
 * whenever they change their slice.
 */
const mapValues = (record: Stored, change: (value: Stored) => Stored): Stored =>
  Object.fromEntries(Object.entries(record ?? {}).map(([key, value]) => [key, change(value)]));

/** Changes one slice, where there is one. */
const inSlice =
  (key: string, change: (slice: Stored) => Stored) =>
  (state: Stored): Stored =>
    state[key] ? { ...state, [key]: change(state[key]) } : state;

/**
 * A value without a new name passes unchanged, be it "light" or undefined. Asking for own keys
 * keeps inherited ones such as "toString" from matching.
 */
const renameValue = (names: Record<string, string>, value: string) =>
  Object.hasOwn(names, value) ? names[value] : value;

/**
 * Later steps build on earlier ones. Step 3 gathers the loose passcode fields into
 * `passcodeSettings`; step 9 lays the stored values over a full set of defaults and sets
 * `passcodeOnAppOpen` last, so that it follows `passcodeEnabled` whatever was stored. Step 10
 * returns `byPortfolioId` alone and thereby drops the other fields of the alerts.
 */
export const migrations: Migrations = {
  // Runs only for states stored under a version below 0, such as -1.
  0: (state) =>
    state.newsSources
      ? {
          ...without(state, 'newsSources'),
          news: { ...state.news, legacyNewsSources: state.newsSources.filteredNewsSources },
        }
      : state,
  3: inSlice('settings', (settings) => ({
    ...without(settings, 'appStateLockdownCheck', 'passcodeEnabled', 'passcodeLockHash', 'timerLockdownCheck'),
    passcodeSettings: {
      appStateLockdownCheck: settings.appStateLockdownCheck || false,
      passcodeEnabled: settings.passcodeEnabled || false,
      passcodeLockHash: settings.passcodeLockHash || '',
      timerLockdownCheck: settings.timerLockdownCheck || false,
    },
  })),
  4: inSlice('settings', (settings) => ({
    ...settings,
    language: renameValue({ uk: 'uk-UA', zh: 'zh-CN' }, settings.language),
  })),
  5: (state) => {
    const { coinWatches } = state;
    // Anything but a plain record is left as it is; spreading an array would turn it into an
    // object with numbers for keys.
    if (!coinWatches || typeof coinWatches !== 'object' || Array.isArray(coinWatches)) return state;
    const { sortDirection, sortType } = coinWatches;
    return {
      ...state,
      coinWatches: {
        ...without(coinWatches, 'sortDirection', 'sortType'),
        byPortfolioId: mapValues(coinWatches.byPortfolioId, (entry) => ({ ...entry, sortDirection, sortType })),
      },
    };
  },
  6: (state) => {
    // The token decides for all five fields: without it the device fields stay in the settings
    // too.
    if (!state.settings?.accessToken) return state;
    // The defaults fill in only what is undefined. The rest, `settings`, no longer holds the five
    // fields.
    const {
      accessToken,
      deviceAttributes,
      deviceHasRegistered = false,
      deviceRegistrationAwaitingEnabled = false,
      deviceRegistrationCallCount = 0,
      ...settings
    } = state.settings;
    // What is moved comes after `state.auth` and so wins over values already there.
    return {
      ...state,
      settings,
      auth: {
        ...state.auth,
        accessToken,
        deviceAttributes,
        deviceHasRegistered,
        deviceRegistrationAwaitingEnabled,
        deviceRegistrationCallCount,
      },
    };
  },
  7: (state) => state,
  8: inSlice('coinWatches', (coinWatches) => ({
    ...coinWatches,
    byPortfolioId: mapValues(coinWatches.byPortfolioId, (entry) => without(entry, 'sortDirection', 'sortType')),
  })),
  9: inSlice('settings', (settings) => ({
    ...settings,
    passcodeSettings: {
      appStateLockdownCheck: false,
      localAuthentication: false,
      passcodeEnabled: false,
      passcodeLockHash: '',
      passcodeOnTrade: false,
      timerLockdownCheck: false,
      ...settings.passcodeSettings,
      passcodeOnAppOpen: settings.passcodeSettings?.passcodeEnabled === true,
    },
  })),
  10: inSlice('alerts', (alerts) => ({
    byPortfolioId: mapValues(alerts.byPortfolioId, (entry) => ({
      alertIdsByCoinPair: {},
      alertIds: [],
      alertsMap: {},
      cursor: {},
      ...entry,
    })),
  })),
  11: inSlice('settings', (settings) => without(settings, 'migrationStatus')),
  12: inSlice('prices', ({ prices24h, ...prices }) => ({ ...prices, pricesByOffset: { P1D: prices24h } })),
  13: inSlice('settings', (settings) => ({
    ...settings,
    theme: renameValue({ legacyLight: 'light', legacyNight: 'night' }, settings.theme),
  })),
  // Default app settings are used only where there are none at all; existing ones are kept as they
  // are, without filling gaps. `alphaProductionMode` comes last so that it wins over a stored
  // false.
  14: (state) =>
    state.settings?.forceProd === true
      ? {
          ...state,
          appSettings: {
            ...(state.appSettings ?? {
              alphaLoggingMode: false,
              investTabDenomination: 1,
              iosPreferSafariReaderView: false,
              lastCpUpdatePromptTimestamp: null,
              lastSeenVersionUpdate: '0.0.0',
              newsTabIndex: 0,
              numAppOpens: 0,
              roundPortfolioValue: true,
              overrideNFTVersionCheck: false,
            }),
            alphaProductionMode: true,
          },
          settings: { ...state.settings, forceProd: false },
        }
      : state,
  15: inSlice('tovraWallets', (wallets) => without(wallets, 'addressMap', 'walletsIds', 'walletsMap')),
  // The old quotes replace any `tovraQuotes` already there; the two are not merged.
  16: (state) => (state.quotes ? { ...without(state, 'quotes'), tovraQuotes: state.quotes } : state),
  17: inSlice('tovraWallets', (wallets) => ({ ...wallets, transactionsBySymbol: {} })),
};

export const secureRootMigrationVersion = 1;

/** For the exchange connections. */
export const secureRootMigrations: Migrations = {
  0: (state) => without(state, 'supportedExchangeIds', 'supportedExchangesMap'),
  // Turns connections grouped by portfolio into one map by connection id. A connection c1 under p1
  // becomes `connections.c1` with `portfolioIds: ['p1']`.
  1: ({ _integrationsByPortfolioId, ...state }) => {
    const connections: Stored = {};
    for (const byId of Object.values<Stored>(_integrationsByPortfolioId ?? {})) {
      for (const old of Object.values<Stored>(byId ?? {})) {
        // The fields are named one by one, so anything else that an old connection carried is
        // dropped. Trading starts switched off.
        connections[old.id] = {
          createdAt: old.createdAt,
          credentials: old.credentials,
          enableTrading: false,
          exchangeId: old.exchangeId,
          dateLastSynced: old.dateLastSynced,
          id: old.id,
          name: old.name,
          portfolioIds: [old.portfolioId],
          reconcileBalances: old.reconcileBalances,
          syncTransfers: old.syncTransfers,
          importPastTransactions: old.importPastTransactions,
          removeExistingTransactions: old.removeExistingTransactions,
        };
      }
    }
    // The map is set even when nothing was found, so later code can count on it.
    return { ...state, connections };
  },
};

/** Runs every step after the version that the state was stored under, up to today's. An empty state runs none. */
export function migrate(state: Stored, storedVersion: number, version: number, steps: Migrations): Stored {
  // Otherwise steps that add fields would fill a state in which nothing was ever stored, for
  // example with an empty `connections`.
  if (!Object.keys(state).length) return state;
  // Stored under 13 with 17 as today's version, steps 14 to 17 run, each on the result of the one
  // before. The keys become numbers first, because as text 10 would sort before 3. With no step
  // left, the state comes back unchanged.
  return Object.keys(steps)
    .map(Number)
    .filter((step) => step > storedVersion && step <= version)
    .sort((a, b) => a - b)
    .reduce((migrated, step) => steps[step]?.(migrated), state);
}
