import { expect, onTestFinished, test, vi } from 'vitest';
import { addFee, findMaximum } from './amount.ts';
import { fetchBanks, getInstantPaymentRedirectUrl, readBanks, readRedirect } from './gateway.ts';

test.each([
  [99.99, 1, 100.25],
  [100, 1, 100],
  [92, 1.0842, 92.24],
  [92.5, 1.0842, 92.5],
  [50, 0, 50.26],
])('%d at a price of %d costs %d', (amount, price, paid) => expect(addFee(amount, price)).toBe(paid));

const limits = { pastDay: 600, pastDayLimit: 1000, pastMonth: 4800, pastMonthLimit: 5000 };
test.each([
  [limits, 200],
  [{ ...limits, pastDay: 950 }, 50],
  [{ ...limits, pastDayLimit: 3000, pastMonth: 0, pastDay: 256.22 }, 2743.78],
  [{ ...limits, pastDay: 1200 }, 0],
  [null, undefined],
])('with %j at most %s can come', (known, maximum) => expect(findMaximum(known)).toBe(maximum));

const listValues = [
  { caption: 'One', code: '1', mandatoryFields: [] },
  { caption: 'Two', code: '2', mandatoryFields: ['ob_iban'] },
  { caption: 'Three', code: '3' },
];
const openBanking = { paymentMethod: 'apmgw_Instant_Open_Banking', fields: [{ name: 'instantOb_bankId', listValues }] };
test.each([
  [{ paymentMethods: [{ paymentMethod: 'cc_card' }, openBanking] }, ['One false', 'Two true', 'Three false']],
  [{ paymentMethods: [{ paymentMethod: 'cc_card' }] }, []],
  [{ paymentMethods: [{ ...openBanking, fields: [] }] }, []],
  [{ error: 'No session', paymentMethods: [openBanking] }, undefined],
  [{}, []],
])("the gateway's answer %j names the banks %j", (answer, banks) => {
  expect(readBanks(answer)?.map(({ name, requiresIban }) => `${name} ${requiresIban}`)).toEqual(banks);
});

test.each([
  [{ paymentOption: { redirectUrl: 'https://bank' } }, { error: false, url: 'https://bank' }],
  [{ paymentMethodErrorReason: 'No' }, { error: true, errorReason: 'No' }],
  [{ error: 1, paymentMethodErrorReason: 'No' }, { error: true }],
  [{}, { error: true, url: undefined }],
])('its answer %j to a payment means %j', (answer, result) => expect(readRedirect(answer)).toEqual(result));

test('a gateway that never answers holds nobody for more than a minute', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const fetch = (_: string, { signal }: RequestInit) =>
    new Promise((_, reject) => signal?.addEventListener('abort', reject));
  vi.stubGlobal('fetch', fetch);
  onTestFinished(() => void vi.unstubAllGlobals());
  const payment = getInstantPaymentRedirectUrl({ bankId: '1', iban: null, sessionToken: 'one', billingAddress: {} });
  const banks = fetchBanks('DE', 'EUR', 'one');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await payment).toMatchObject({ error: true });
  expect(await banks).toBeUndefined();
});
