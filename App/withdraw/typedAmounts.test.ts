import { afterEach, expect, test } from 'vitest';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { startForm } from './crypto/form.ts';
import { startFiatForm } from './fiat/form.ts';
import { startWireForm } from './wire/flow.ts';
import { wireStacks } from './wire/stacks.ts';

const live = (deviceLanguage: string, deviceCountry: string) =>
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage, deviceCountry });
afterEach(() => live('en', 'US'));

test.each([
  ['coins', (size: string) => startForm({ assetSymbol: 'BTC', size })],
  ['money to a bank', (size: string) => startFiatForm({ assetSymbol: 'USD', size })],
  ['reais by wire', (size: string) => startWireForm(wireStacks.DomesticBRLWireWithdrawStack, { size })],
])('of %s leaves what was typed, whatever the region becomes under way', (_, start) => {
  const american = start('1.234');
  live('de', 'DE');
  const german = start('1,234');
  expect([american.size, german.size, start('1.234').size]).toEqual([1.234, 1.234, 1234]);
});
