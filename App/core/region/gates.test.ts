/*
 * Checks the region gates through their hooks. Each case describes a user as changes to the
 * default state; ask puts that state in a store, renders the hook under a Provider and returns its
 * result. The tables pair such users with the expected answer.
 */
import { renderHook } from '@testing-library/react';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, it } from 'vitest';
import { deviceInfo } from '../../device/info.web.ts';
import { stateOf } from '../tovraUser/testing.ts';
import {
  useCanTradeStonks,
  useJurisdictionDefaultFiatCurrency,
  useNetworkDisabledJurisdiction,
  useNFTEnabled,
  useRequireDagKyc,
  useTovraJurisdiction,
} from './gates.ts';

type Changes = NonNullable<Parameters<typeof stateOf>[0]>;

function ask<Answer>(useGate: () => Answer, changes: Changes): Answer {
  // The reducer ignores its arguments, so the state is settled when the store is created, and no
  // case dispatches anything.
  const store = legacy_createStore(() => stateOf(changes));
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
  return renderHook(useGate, { wrapper }).result.current;
}
/**
 * Permission for tokenized stocks is on by default, so a refusal comes from the country or
 * jurisdiction unless a case turns it off.
 */
const user = (country: string, record: object = {}, tokenizedStockAllowed = true): Changes => ({
  tovraUser: { country, user: record, tokenizedStockAllowed },
});
/**
 * Starts from the default config values, so that a case overrides just the switch it names.
 */
const withSwitch = (changes: Changes, values: object): Changes => ({
  ...changes,
  firebase: { remoteConfigValues: { ...stateOf().firebase.remoteConfigValues, ...values } },
});
/**
 * A Swiss user without permission, for whom the balance alone can open the gate: a total of 1
 * does, 0 does not.
 */
const wallets = (total: number): Changes => ({
  ...user('CH', {}, false),
  tovraCoins: { tovraCoinsMapBySymbol: { AAPL: { id: 'AAPL', tokenizedEquity: true } as never } },
  tovraWallets: { balancesMap: { AAPL: { coin: 'AAPL', total } }, balancesIds: ['AAPL'] } as never,
});

it.each<[string, Changes, boolean]>([
  ['in the United States', user('US'), false],
  ['in Switzerland', user('CH'), true],
  ['without permission', user('CH', {}, false), false],
  ['with stocks from before', wallets(1), true],
  ['after selling the last of them', wallets(0), false],
  ['in Germany', user('DE'), false],
  ['in Germany, once it is switched on', withSwitch(user('DE'), { dagRequiredStonksEnabled: 'true' }), true],
  ['in Japan', user('JP'), false],
  ['under Japanese law', user('CH', { jurisdiction: 'JPN' }), false],
])('trades tokenized stocks %s', (_who, changes, isOffered) => expect(ask(useCanTradeStonks, changes)).toBe(isOffered));

// Switzerland is not in the country table, so the jurisdiction decides. That table holds
// three-letter codes, hence FRA matches and FR does not.
it.each([
  ['FRA', true],
  ['FR', false],
])('asks users of the jurisdiction %s for the European verification: %s', (jurisdiction, isRequired) =>
  expect(ask(useRequireDagKyc, user('CH', { jurisdiction }))).toBe(isRequired),
);

it.each([
  ['AUS', false, 'AUD'],
  ['AUS', true, 'JPY'],
  ['CHE', false, 'USD'],
])('deposits in the money of %s (on the Japanese exchange: %s)', (appliedJurisdiction, isTovraJp, currency) =>
  expect(ask(useJurisdictionDefaultFiatCurrency, user('CH', { appliedJurisdiction, isTovraJp }))).toBe(currency),
);

it('switches three networks off in Japan', () => {
  expect(ask(useNetworkDisabledJurisdiction, user('CH', { jurisdiction: 'JPN' }))).toEqual(['bep2', 'bsc', 'arbitrum']);
  expect(ask(useNetworkDisabledJurisdiction, user('CH'))).toEqual([]);
});

// Versions compare by number: 4.9.0 is older than the app's 4.10.0, though as text it would sort
// after it, and 4.10 counts as equal. Switzerland passes the version check but fails the further
// demand for an owned NFT and a signed-in user.
it.each([
  ['4.9.0', 'US', false],
  ['4.10', 'US', true],
  ['4.10', 'CH', false],
])('shows NFTs up to version %s in %s: %s', (nftEnabledVersion, country, isShown) => {
  deviceInfo.appVersion = '4.10.0';
  expect(ask(useNFTEnabled, withSwitch(user(country), { nftEnabledVersion }))).toBe(isShown);
});

// All three have a token. An undefined record becomes a null user, so the country decides; an
// empty record is still a user, and its missing isTovraJp means the international exchange.
it.each([
  ['a newcomer in Japan', 'JP', undefined, 'tovraJP'],
  ['a Japanese customer in Paris', 'FR', { isTovraJp: true }, 'tovraJP'],
  ['a Swiss customer in Tokyo', 'JP', {}, 'tovraIntl'],
])('%s deals with the right company', (_who, country, record, name) =>
  expect(ask(useTovraJurisdiction, { tovraUser: { country, tovraAccessToken: 'token', user: record ?? null } })).toBe(
    name,
  ),
);
