import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { press, type, until } from '../account/testing.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getCoinsAndStonks } from '../invest/coins/actions.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import { LocaleProvider } from '../ui/locale/LocaleProvider.tsx';
import { loadAchAccounts } from './ach/accounts.ts';
import { DepositFiatACHStack } from './ach/DepositFiatACHStack.tsx';
import { CreditDebitCardDepositStack } from './card/CreditDebitCardDepositStack.tsx';
import { Modal_NuveiDepositStack } from './nuvei/Modal_NuveiDepositStack.tsx';
import { DepositWireStack } from './wire/DepositWireStack.tsx';

// The tests' own browser cannot run the real lock.
vi.mock('../vendors/openpgp.ts', () => ({
  encrypt: async (_key: string, secret: object) => btoa(JSON.stringify(secret)),
}));
vi.mock('../../sandbox/exchange/cardLock.ts', () => ({
  createCardLock: () => ({
    keyId: 'key',
    publicKey: async () => 'public',
    open: async ({ encryptedData }: { encryptedData: string }) => JSON.parse(atob(encryptedData)),
  }),
}));

const setRegion = (deviceLanguage: string, deviceCountry: string) =>
  act(() => LocaleManager.singleton.setDeviceLocale({ deviceLanguage, deviceCountry }));
afterEach(() => setRegion('en', 'US'));

const typeOnKeypad = async (text: string) => {
  for (const key of text) await press(key);
  await press('Next');
};
const typeInField = async (text: string) => {
  await press("Let's Go");
  await screen.findByPlaceholderText(/^Amount/);
  type(text);
  await press('Continue');
};
const slide = async () => void fireEvent.click(await screen.findByRole('button', { name: /slide to submit/i }));
const wire = { methodName: 'Wire', wireInstructionsByFiatMethod: { transferInfo: { disabled: false } } };

test.each<[string, ComponentType, object, (text: string) => Promise<void>, () => Promise<void>, path: string]>([
  ['bank', DepositFiatACHStack, {}, typeOnKeypad, slide, '/circle_ach_deposit'],
  ['card', CreditDebitCardDepositStack, { cvv: '123' }, typeOnKeypad, slide, '/cards/deposit'],
  ['wire', DepositWireStack, wire, typeInField, () => press('Register deposit'), '/fiat_deposits_formdata'],
  ['bank abroad', Modal_NuveiDepositStack, {}, typeOnKeypad, () => press('Germany'), '/get_session_token'],
])(
  'what a German has typed for a %s is sent as he meant it, whatever the region becomes',
  async (_, Stack, params, write, send, path) => {
    setRegion('de', 'DE');
    const app = await startWithSandbox({ person: 'juno' });
    vi.stubGlobal('fetch', async () => new Response());
    app.sandbox.setAccount('juno@example.com', {
      data: { '/api/cards': [{ id: 7, name: 'Visa', status: 'approved' }] },
    });
    await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(loadAchAccounts())]);
    const Page = () => (
      <LocaleProvider>
        <Stack />
      </LocaleProvider>
    );
    await showScreen(app, 'Page', { Page, DepositStack: () => null }, { assetSymbol: 'USD', ...params });
    await write('120,5');
    setRegion('en', 'US');
    await send();
    await until(() => expect(app.sandbox.carriedOut(path).map(({ fields }) => Number(fields.size))).toEqual([120.5]));
    expect(document.body.textContent).not.toMatch(/NaN/);
  },
);
