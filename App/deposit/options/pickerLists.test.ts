import { expect, test } from 'vitest';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { type CoinFilter, listCoins, listFiats } from './pickerLists.ts';

const coin = (id: string, name: string, kind: Partial<TovraCoin> = {}): TovraCoin => ({
  id,
  name,
  canDeposit: true,
  logoDarkUrl: '',
  logoLightUrl: '',
  ...kind,
});
const coins = {
  BTC: coin('BTC', 'Bitcoin'),
  USDC: coin('USDC', 'USD Coin'),
  EUR: coin('EUR', 'Euro', { fiat: true }),
  CHF: coin('CHF', 'Swiss Franc', { fiat: true }),
  ACME: coin('ACME', 'Acme Corporation', { tokenizedEquity: true }),
};
// EUR is traded and can be deposited; nothing is known of NEW.
const traded = ['NEW', 'EUR', 'BTC', 'ACME'];

test.each<[CoinFilter, string, string[]]>([
  [{}, '', ['ACME', 'BTC', 'CHF', 'EUR', 'NEW']],
  [{ filterFiats: true, filterTokenizedEquities: true }, '', ['BTC', 'NEW']],
  [{ filterFiats: true, assetsToInclude: ['USDC', 'BTC'] }, '', ['ACME', 'BTC', 'NEW', 'USDC']],
  [{}, 'bIt', ['BTC']],
  [{}, 'n', ['ACME', 'BTC', 'CHF']],
  [{}, 'nothing', []],
])('with %o a search for "%s" finds %o', (filter, text, found) => {
  expect(listCoins(traded, ['EUR', 'CHF'], coins, filter, text)).toEqual(found);
});

test('the preferred currency comes first, once, even when it cannot be deposited', () => {
  expect(listFiats(['USD', 'EUR', 'CHF'], 'EUR')).toEqual(['EUR', 'USD', 'CHF']);
  expect(listFiats(['USD'], 'GHS')).toEqual(['GHS', 'USD']);
});
