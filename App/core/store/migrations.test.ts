/*
 * Feeds saved states of several ages to `migrate` and compares the whole result with the form of
 * today. The first table covers the main state and the second the exchange connections, which have
 * steps and a version count of their own. Each case starts at its own version, so it also shows
 * that steps already done are not run again. A new step usually changes the expected states of the
 * older cases too, since they run through to the end.
 */
import { expect, test } from 'vitest';
import {
  migrate,
  migrations,
  migrationVersion,
  secureRootMigrations,
  secureRootMigrationVersion,
} from './migrations.ts';

/**
 * The passcode settings as step 9 leaves them when nothing was stored: all seven fields present
 * and everything off.
 */
const PASSCODE_OFF = {
  appStateLockdownCheck: false,
  localAuthentication: false,
  passcodeEnabled: false,
  passcodeLockHash: '',
  passcodeOnTrade: false,
  timerLockdownCheck: false,
  passcodeOnAppOpen: false,
};

/** One whole saved state for each form that a step takes up. */
const savedStates = [
  {
    name: 'one of the first version, which did not say its version',
    version: -1,
    stored: {
      newsSources: { filteredNewsSources: ['3', '9'] },
      settings: {
        accessToken: 'token',
        deviceAttributes: { deviceToken: 'device-1' },
        language: 'uk',
        migrationStatus: 'DONE',
        passcodeEnabled: true,
        passcodeLockHash: 'hash',
        theme: 'legacyNight',
        forceProd: true,
      },
      coinWatches: { sortDirection: 'asc', sortType: 'name', byPortfolioId: { p1: { ids: ['w1'] } } },
      alerts: { isLoading: true, byPortfolioId: { p1: { alertIds: ['a1'] } } },
      prices: { prices24h: { 'BTC:USD': 3 }, prices: { 'BTC:USD': 4 } },
      tovraWallets: {
        addressMap: {},
        walletsIds: [],
        walletsMap: {},
        wallets: ['w'],
        transactionsBySymbol: { BTC: [1] },
      },
      quotes: { current: 'q' },
      tovraQuotes: { current: 'older' },
    },
    expected: {
      news: { legacyNewsSources: ['3', '9'] },
      settings: {
        language: 'uk-UA',
        theme: 'night',
        forceProd: false,
        passcodeSettings: { ...PASSCODE_OFF, passcodeEnabled: true, passcodeLockHash: 'hash', passcodeOnAppOpen: true },
      },
      auth: {
        accessToken: 'token',
        deviceAttributes: { deviceToken: 'device-1' },
        deviceHasRegistered: false,
        deviceRegistrationAwaitingEnabled: false,
        deviceRegistrationCallCount: 0,
      },
      appSettings: {
        alphaLoggingMode: false,
        alphaProductionMode: true,
        investTabDenomination: 1,
        iosPreferSafariReaderView: false,
        lastCpUpdatePromptTimestamp: null,
        lastSeenVersionUpdate: '0.0.0',
        newsTabIndex: 0,
        numAppOpens: 0,
        roundPortfolioValue: true,
        overrideNFTVersionCheck: false,
      },
      coinWatches: { byPortfolioId: { p1: { ids: ['w1'] } } },
      alerts: {
        byPortfolioId: { p1: { alertIdsByCoinPair: {}, alertIds: ['a1'], alertsMap: {}, cursor: {} } },
      },
      prices: { prices: { 'BTC:USD': 4 }, pricesByOffset: { P1D: { 'BTC:USD': 3 } } },
      tovraWallets: { wallets: ['w'], transactionsBySymbol: {} },
      tovraQuotes: { current: 'q' },
    },
  },
  {
    name: 'one without a token, from when sorting belonged to all portfolios',
    version: 4,
    stored: {
      settings: { language: 'zh', deviceHasRegistered: true, theme: 'light' },
      auth: { profileId: 'p' },
      coinWatches: { sortDirection: 'desc', sortType: 'price' },
    },
    expected: {
      settings: { language: 'zh', deviceHasRegistered: true, theme: 'light', passcodeSettings: PASSCODE_OFF },
      auth: { profileId: 'p' },
      coinWatches: { byPortfolioId: {} },
    },
  },
  {
    name: 'one with a passcode that is off, and settings of its own',
    version: 8,
    stored: {
      settings: {
        forceProd: false,
        passcodeSettings: { passcodeEnabled: false, localAuthentication: true, passcodeOnAppOpen: true },
      },
      alerts: {},
    },
    expected: {
      settings: { forceProd: false, passcodeSettings: { ...PASSCODE_OFF, localAuthentication: true } },
      alerts: { byPortfolioId: {} },
    },
  },
  {
    name: 'one of version 13 that already had app settings',
    version: 13,
    stored: {
      settings: { forceProd: true, theme: 'legacyLight' },
      appSettings: { numAppOpens: 12, alphaProductionMode: false },
      prices: { prices24h: 'left alone by steps that are done' },
    },
    expected: {
      settings: { forceProd: false, theme: 'legacyLight' },
      appSettings: { numAppOpens: 12, alphaProductionMode: true },
      prices: { prices24h: 'left alone by steps that are done' },
    },
  },
  {
    name: 'one of today',
    version: migrationVersion,
    stored: { tovraWallets: { transactionsBySymbol: { BTC: [1] } }, quotes: {} },
    expected: { tovraWallets: { transactionsBySymbol: { BTC: [1] } }, quotes: {} },
  },
];

// The first case runs every step: its sorting moves into portfolio p1 in step 5 and is gone after
// step 8, and its quotes replace the older `tovraQuotes` in step 16. The case of version 4 keeps
// "zh", because step 4 counts as done, and keeps `deviceHasRegistered` in the settings, because
// step 6 moves nothing without a token. The case of version 8 loses `passcodeOnAppOpen`, since its
// passcode is off. The case of version 13 keeps its 12 app opens while production mode is switched
// on.
test.each(savedStates)('brings the saved state up to date: $name', ({ version, stored, expected }) => {
  // `toEqual` overlooks fields that are undefined. Step 13, for one, leaves `theme: undefined` in
  // settings that had no theme.
  expect(migrate(stored, version, migrationVersion, migrations)).toEqual(expected);
});

/**
 * A connection in the old form, which belongs to exactly one portfolio. Every field has a value,
 * so one that the step forgot to copy would show.
 */
const oldConnection = {
  id: 'c1',
  portfolioId: 'p1',
  createdAt: 5,
  credentials: { apiKey: 'k' },
  exchangeId: 'e1',
  dateLastSynced: 6,
  name: 'Mine',
  reconcileBalances: true,
  syncTransfers: false,
  importPastTransactions: true,
  removeExistingTransactions: false,
};
/**
 * Takes the single portfolio out, so that `connection` below differs from the old form in just two
 * ways: a list of portfolios, here ['p1'], and trading switched off.
 */
const { portfolioId, ...kept } = oldConnection;
const connection = { ...kept, enableTrading: false, portfolioIds: [portfolioId] };

// Version -1 runs both steps, 0 only the second, and 1 none. Without any old connections the
// second step still adds an empty map, but a state that is wholly empty stays so, because
// `migrate` returns it before any step.
test.each([
  [
    'by portfolio',
    -1,
    { supportedExchangeIds: [], supportedExchangesMap: {}, _integrationsByPortfolioId: { p1: { c1: oldConnection } } },
    { connections: { c1: connection } },
  ],
  ['none at all', 0, { isLoading: false }, { isLoading: false, connections: {} }],
  ['of today', 1, { connections: { c1: connection } }, { connections: { c1: connection } }],
  ['empty', -1, {}, {}],
])('brings saved exchange connections up to date: %s', (_name, version, stored, expected) => {
  // The steps and the version must be those of the secure root; the main ones count separately.
  expect(migrate(stored, version, secureRootMigrationVersion, secureRootMigrations)).toEqual(expected);
});
