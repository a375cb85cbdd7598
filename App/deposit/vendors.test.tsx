import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Fault } from '../../sandbox/faults.ts';
import type { AccountState } from '../../sandbox/people.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../core/store/spoil.ts';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { closeAlert, getAlerts } from '../device/alert.web.ts';
import { getCoinsAndStonks } from '../invest/coins/actions.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';
import type { VendorPageProps } from '../ui/pages/VendorPage.tsx';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { Modal_NuveiDepositStack } from './nuvei/Modal_NuveiDepositStack.tsx';
import { PayPalStack } from './paypal/PayPalStack.tsx';
import { PaySafeRealTimeDepositStack } from './paysafe/PaySafeRealTimeDepositStack.tsx';
import { PaySafeSEPADepositStack } from './paysafe/PaySafeSEPADepositStack.tsx';

// Payments that take place on somebody else's pages.

const until = <Result,>(check: () => Result) => vi.waitFor(check);

vi.mock('../core/environment.ts', async (load) => {
  const { environment: real } = await load<{ environment: object }>();
  const openBanking = { url: '/com/open-banking', merchantId: 'm', merchantSiteId: 's' };
  return { environment: { ...real, openBanking, tovraWebUrl: 'https://tovra.test' } };
});
/** The vendor's page that is open, by its properties. */
let vendor: VendorPageProps<unknown> | undefined;
vi.mock('../ui/pages/VendorPage.tsx', async () => {
  const { useEffect } = await import('react');
  return {
    VendorPage: (props: VendorPageProps<unknown>) => {
      useEffect(() => {
        vendor = props;
        return () => {
          vendor = undefined;
        };
      });
      return null;
    },
  };
});
const leadTo = (address: string) => act(async () => vendor?.onEnd?.(vendor.findEnd?.(address)));

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
  banners.length = 0;
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'en', deviceCountry: 'US' });
});

const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
const buttons = (name: string | RegExp) => screen.queryAllByRole('button', { name });
const press = async (name: string | RegExp) => {
  const found = await until(() => buttons(name).at(-1) ?? expect.fail(`No button ${name}`));
  await act(async () => {
    fireEvent.click(found);
    fireEvent.click(found);
  });
};
const type = (text: string) => {
  for (const key of text) fireEvent.click(buttons(key)[0] as HTMLElement);
};

const belgian: AccountState = { user: { jurisdiction: 'BEL', isTovraEu: true } };
async function open(
  stacks: Record<string, ComponentType>,
  params?: object,
  state: AccountState = {},
  faults: Fault[] = [],
) {
  const app = await startWithSandbox({ person: 'kai' });
  app.sandbox.setAccount('kai@example.com', state);
  // Coins' logos.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await Promise.all([app.dispatch(getLoginStatus()), app.dispatch(getCoinsAndStonks())]);
  const inPortal = (Stack: ComponentType) => () => (
    <PortalProvider>
      <Stack />
    </PortalProvider>
  );
  const screens = Object.entries(stacks).map(([name, Stack]) => [name, inPortal(Stack)]);
  app.sandbox.faults.push(...faults);
  await showScreen(app, Object.keys(stacks)[0] as string, Object.fromEntries(screens), params);
  /** Presses a button on the vendor's page, and gives the address to which it leads. */
  const visit = async (button: string): Promise<string> => {
    const address = await until(() => vendor?.url ?? expect.fail('No page is open'));
    const body = new FormData();
    body.append('ending', button);
    const answer = await app.network(address, { method: 'POST', headers: { accept: 'application/json' }, body });
    return (await answer.json()).goTo;
  };
  // The app of the test before hears of its sandbox's end.
  banners.length = 0;
  return { ...app, visit };
}
type App = Awaited<ReturnType<typeof open>>;
const countOf = ({ sandbox }: App, call: string) => sandbox.carriedOut(call).length;

const paypal = '/api/paypal/register';
test.each<[string, BadDay | undefined, { ends: string; taken: number; banner?: RegExp; dialog?: string }]>([
  ['at once', undefined, { ends: 'Home', taken: 1, banner: /registered/ }],
  ['with an answer that gets lost', { kind: 'lose' }, { ends: 'Home', taken: 1, banner: /registered/ }],
  ['with a fault of the server', { kind: 'fail', status: 502 }, { ends: 'Home', taken: 0, dialog: 'No answer' }],
  ['after the network has repeated it', 'twice', { ends: 'Home', taken: 1, banner: /registered/ }],
  ['with a refusal that nobody can check', 'doubtful', { ends: 'Home', taken: 0, dialog: 'No answer' }],
  ['with the end of the session', 'signed out', { ends: 'PayPalStack', taken: 0 }],
  [
    'with a refusal',
    { kind: 'fail', status: 400, body: 'Your account is closed' },
    { ends: 'PayPalStack', taken: 0, banner: /account is closed/ },
  ],
])('a PayPal payment that ends %s is taken once, and the app says what is true', async (_, fault, expected) => {
  const app = await open({ PayPalStack }, { assetSymbol: 'USD' });
  await until(() => expect(screen.getByText(/500/)).toBeTruthy());
  type('20');
  expect(await screen.findByText(/\$1\.19/)).toBeTruthy();
  await press('Next');
  const back = await app.visit('Pay now');
  expect(countOf(app, 'create_order')).toBe(1);
  if (fault) spoil(app, `POST /com${paypal}`, fault);
  await leadTo(back);
  // Too late to think it over.
  await press('Close');
  await until(() => {
    expect(page()).toBe(expected.ends);
    expect(getAlerts().map(({ title }) => title)).toEqual(expected.dialog ? [expected.dialog] : []);
    expect(banners).toEqual(expected.banner ? [expect.stringMatching(expected.banner)] : []);
    expect(isAskedToSignIn(app)).toBe(fault === 'signed out');
  });
  expect(countOf(app, paypal)).toBe(expected.taken);
});

test('what PayPal declines, or its user does, can be tried again with the same amount', async () => {
  const app = await open({ PayPalStack }, { assetSymbol: 'USD' });
  await until(() => expect(screen.getByText(/500/)).toBeTruthy());
  await press('Next');
  expect(screen.getByRole('alert').textContent).toMatch(/^Min/);
  type('20.03');
  await press('Next');
  await leadTo(await app.visit('Cancel and return'));
  expect(banners).toEqual([expect.stringMatching(/try again/)]);
  await press('Next');
  await leadTo(await app.visit('Pay now'));
  expect(await screen.findByText('PayPal declined this payment')).toBeTruthy();
  expect(screen.getByText('$20.03')).toBeTruthy();
  expect(page()).toBe('PayPalStack');
});

test('a linked bank pays at once, and back leads out', async () => {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'pt', deviceCountry: 'PT' });
  const app = await open({ PaySafeRealTimeDepositStack }, undefined, belgian);
  const fill = async (label: string | RegExp, value: string) =>
    fireEvent.change(await screen.findByPlaceholderText(label), { target: { value } });
  await fill(/^Amount/, '1.100,50');
  await press(/Continue|Account/);
  await press('Add a bank account');
  await fill('IBAN', 'BE71 0961 2345 6769');
  await fill('BIC', 'GKCCBEBB');
  // Linked, but neither the answer nor the list arrives: the next press reads before it sends.
  app.sandbox.faults.push({ match: '/com/api/paysafe/rapid', kind: 'lose' });
  await press('Add account');
  await screen.findByText('Add account');
  app.sandbox.faults.length = 0;
  await press('Add account');
  await until(() => expect(page()).toBe('PaySafeRealTimeDepositSelectPage'));
  expect(countOf(app, 'rapid_transfer')).toBe(1);
  await press('Continue to PaySafe');
  expect(screen.getAllByRole('alert').at(-1)?.textContent).toMatch(/Ensure all fields/);

  app.sandbox.forward(11_000);
  await press(/Link new account/);
  await press('Cancel');
  await until(() => expect(screen.getByText('Ready')).toBeTruthy());
  await press('Continue to PaySafe');
  await leadTo(await app.visit('Decline'));
  await press('Done');
  await until(() => expect(page()).toBe('PaySafeRealTimeDepositAmountForm'));
  expect((screen.getByPlaceholderText(/^Amount/) as HTMLInputElement).value).toBe('1.100,50');

  await press(/Continue|Account/);
  await press('Continue to PaySafe');
  await leadTo(await app.visit('Pay'));
  await until(() => expect(page()).toBe('PaySafeRealTimeDepositTransactionSuccess'));
  expect(app.sandbox.carriedOut('/paysafe/deposits').map(({ fields }) => fields.size)).toEqual([1100.5, 1100.5]);
  act(() => mainNavRef.goBack());
  expect(page()).toBe('Home');
});

/** Up to where the bank details stand as soon as there are any. */
async function openSepaDetails(...faults: Fault[]) {
  LocaleManager.singleton.setDeviceLocale({ deviceLanguage: 'it', deviceCountry: 'IT' });
  const app = await open({ PaySafeSEPADepositStack }, undefined, belgian, faults);
  const state = faults.length ? 'Account not created' : 'Account is processing';
  await until(() => expect(buttons(state)).toHaveLength(1));
  const field = screen.getByPlaceholderText(/^Amount/) as HTMLInputElement;
  for (const key of '1.500,25') fireEvent.change(field, { target: { value: field.value + key } });
  expect(screen.getByText('1500,07 EUR')).toBeTruthy();
  fireEvent.click(screen.getByRole('checkbox'));
  await press(state);
  return app;
}

test('whoever transfers euros gets one account for it, and is told where to send them as soon as it is set up', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const app = await openSepaDetails();
  await screen.findByText(/bank details will appear here/);
  // Both pages have had it updated once.
  await until(() => expect(countOf(app, 'update_account')).toBe(2));
  app.sandbox.forward(11_000);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await screen.findByText('BCIRLULL')).toBeTruthy();
  expect(countOf(app, 'POST /com/api/paysafe/offline/accounts')).toBe(1);
  await press('Finished');
  await until(() => expect(page()).toBe('PaySafeSEPADepositSuccessPage'));
  act(() => mainNavRef.goBack());
  expect(page()).toBe('Home');
});

test('nobody is told that he has sent euros before he could see where to, and a failed account can be tried again', async () => {
  const app = await openSepaDetails({ match: 'POST /com/api/paysafe/offline/accounts', kind: 'fail', status: 502 });
  await until(() => expect(buttons('Retry')).toHaveLength(1));
  // The page has asked by itself.
  expect(banners).toEqual([]);
  await press('Retry');
  await until(() => expect(banners).toHaveLength(1));
  app.sandbox.faults.length = 0;
  await press('Retry');
  expect(await screen.findByText(/bank details will appear here/)).toBeTruthy();
  await press('Finished');
  await until(() => expect(page()).toBe('Home'));
});

test('only the country tapped last counts, and the gateway leads to the bank', async () => {
  const app = await open({ Modal_NuveiDepositStack }, { assetSymbol: 'EUR', size: '50' });
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  vi.stubGlobal('fetch', (address: string, options: RequestInit) => app.network(`http://gateway${address}`, options));
  await press('Next');
  app.sandbox.faults.push({ match: 'get_session_token', kind: 'late', ms: 300, times: 1 });
  await press('Germany');
  await press('France');
  await press('Savings Bank FR');
  await press('Next');
  expect(screen.getAllByRole('alert').at(-1)?.textContent).toMatch(/confirm/);
  fireEvent.click(screen.getByRole('checkbox'));
  const iban = screen.getByPlaceholderText('IBAN');
  fireEvent.change(iban, { target: { value: '12' } });
  await press('Next');
  await until(() => expect(banners).toEqual([expect.stringMatching(/Invalid IBAN/)]));
  fireEvent.change(iban, { target: { value: 'FR14 2004 1010 0505 0001 3M02 606' } });
  await until(() => expect(buttons('Next').at(-1)?.getAttribute('aria-disabled')).not.toBe('true'));
  await press('Next');
  await until(() => expect(opened).toHaveBeenCalledTimes(1));
  expect(opened.mock.lastCall?.[0]).toMatch(/vendors\/bank/);
});

test('whoever goes back from the countries pays the amount typed since, not the one before', async () => {
  const app = await open({ Modal_NuveiDepositStack }, { assetSymbol: 'EUR', size: '50' });
  vi.stubGlobal('fetch', (address: string, options: RequestInit) => app.network(`http://gateway${address}`, options));
  const answers = () => app.actions.filter(({ type }) => type === 'nuvei/GET_SESSION_TOKEN_SUCCESS').length;
  await press('Next');
  app.sandbox.faults.push({ match: 'get_session_token', kind: 'late', ms: 1500, times: 2 });
  await press('Germany');
  act(() => mainNavRef.goBack());
  await press('Next');
  await press('France');
  await until(() => expect(answers()).toBe(4));
  await until(() => expect(buttons('Savings Bank FR')).toHaveLength(1));
});
