/*
 * Checks what the wallet's request builders send and how money requests end when the answer is
 * unclear. The first table compares method, path and body for each builder listed, without a
 * running store. Wire announcements are checked apart, because they send a form through
 * XMLHttpRequest, which is replaced for the time of the test. The last table runs requests through
 * a started app with a failing network, and expects a single call and an outcome of "unknown".
 * Stubbed globals are put back at the end of those tests.
 */
import { expect, test, vi } from 'vitest';
import { getOutcome } from '../core/requests/outcome.ts';
import type { RequestAction, Thunk } from '../core/requests/types.ts';
import { answer, startApp } from '../core/store/startApp.ts';
import { stateOf, whatIsSent } from '../core/tovraUser/testing.ts';
import { deviceInfo } from '../device/info';
import { acceptQuote } from '../invest/quotes/actions.ts';
import { createRecurringPlan } from '../invest/recurring/actions.ts';
import * as ach from './rails/ach.ts';
import * as cards from './rails/cards.ts';
import * as japan from './rails/japan.ts';
import * as mobileMoney from './rails/mobileMoney.ts';
import * as paypal from './rails/paypal.ts';
import * as paysafe from './rails/paysafe.ts';
import * as plaid from './rails/plaid.ts';
import * as wires from './rails/wires.ts';
import * as wyre from './rails/wyre.ts';
import * as wallet from './wallets/actions.ts';

/**
 * Read from the same module as the builders use, so the expected bodies match whatever id the test
 * environment yields.
 */
const deviceId = deviceInfo.uniqueId;
const billingInfo = { name: 'Ada', line1: '1 High St', city: 'Bath', postalCode: 'BA1', country: 'GB' };
/**
 * Shared by the call that creates a card and by its expected body, so these four fields must pass
 * through unchanged.
 */
const card = { billingInfo, encryptedData: 'x', keyId: 'k', name: 'Ada' };
/**
 * The number mixes spaces and a dash on purpose of the check: it must arrive as
 * "4000001234567899", and "03/25" must be split into month "03" and year "2025".
 */
const wyreCard = { cardExpiration: '03/25', cardNumber: '4000 0012-3456 7899', cardSecurityCode: '123' };
const wyrePerson = { firstName: 'Ada', lastName: 'Byron', email: 'a@example.com', phoneNumber: '+491' };
/**
 * Leaves out the country, which the row adds as "DEU" to see it turned into "DE".
 */
const wyreAddress = { addressLine1: 'Am Markt 1', city: 'Ulm', state: 'BW', postalCode: '89073' };

/**
 * Each row holds a request, its expected line and, where one is sent, its body. The lines leave
 * out the leading "/api/" of the endpoints and list query keys in alphabetical order. Some rows
 * guard a rule: "../x" must become "..%2Fx", so that an id cannot change the path, and a
 * savedAddressId of 17 replaces address and tag, while 0 counts as no saved address. The requests
 * are built once, when the module loads, so a builder that throws stops the whole file.
 */
const requests: [RequestAction, string, object?][] = [
  [wallet.getBalances(), 'GET wallet/balances'],
  [wallet.getTransactions('BTC', 50), 'GET wallet/transactions?coin=BTC&limit=50'],
  [wallet.getTransactions('BTC', 50, 1.5), 'GET wallet/transactions?coin=BTC&end_time=1.5&limit=50'],
  [wallet.getSwipeTransactions(), 'GET swipe/transactions'],
  [wallet.getWalletAddress('A/B', 'erc20'), 'GET wallet/deposit_address/A%2FB?method=erc20'],
  [wallet.validateWalletAddress('XRP', 'r', '7'), 'GET wallet/validate_address?address=r&coin=XRP&tag=7'],
  [wallet.getTravelRuleInfo({ address: 'a b' }), 'GET users/travel_rule_info?address=a%20b'],
  [wallet.getDepositLimits(), 'GET wallet/deposit_limits'],
  [wallet.getWithdrawalLimits(), 'GET wallet/withdrawal_limits'],
  [wallet.getWithdrawalFee({ coin: 'BTC', size: 1 }), 'GET wallet/withdrawal_fee?coin=BTC&size=1'],
  [wallet.getReturnedWireFees(), 'GET wallet/returned_wire_fees'],
  [wallet.getWireVideoRequired(), 'GET wallet/video_required_for_deposit'],
  [wallet.getTaxId(), 'GET wallet/tax_id'],
  [wallet.getArgentinianCbuCvu(), 'GET wallet/argentinian_cbu_cvu'],
  [wallet.getArgentinianCuitCuil(), 'GET wallet/argentinian_cuit_cuil'],
  [
    wallet.withdrawCryptoTovra({ coin: 'XRP', code: '1', size: 5, address: 'r', tag: '7', savedAddressId: 0 }),
    'POST wallet/withdrawals',
    { coin: 'XRP', code: '1', size: 5, address: 'r', tag: '7' },
  ],
  [
    wallet.withdrawCryptoTovra({ coin: 'XRP', code: '1', size: 5, address: 'r', tag: '7', savedAddressId: 17 }),
    'POST wallet/withdrawals',
    { coin: 'XRP', code: '1', size: 5, savedAddressId: 17 },
  ],
  [wallet.getWhitelistedAddresses(), 'GET wallet/saved_addresses'],
  [
    wallet.addWithdrawalAddressTovra({ address: 'r', code: '1', coin: 'XRP', name: 'Mine', wallet: 'xrp' }),
    'POST wallet/saved_addresses',
    { address: 'r', code: '1', coin: 'XRP', addressName: 'Mine', wallet: 'xrp', whitelist: true },
  ],
  [wallet.removeAddress(5), 'DELETE wallet/saved_addresses/5'],
  [wallet.whitelistAddress(5, '1', 'p'), 'POST wallet/whitelisted_addresses/5', { code: '1', password: 'p' }],
  [wallet.whitelistCard('1'), 'POST wallet/saved_addresses/card', { code: '1', whitelist: true }],
  [
    wallet.enableWhitelistingTovra('1'),
    'POST wallet/whitelisted_withdrawal_settings',
    { code: '1', updateExistingAddresses: true, whitelistDelayDays: 2 },
  ],
  [wallet.cancelFiatDeposit('../x'), 'DELETE wallet/fiat_deposits/..%2Fx'],
  [wallet.cancelAchDeposit(5), 'DELETE wallet/circle_deposit', { id: 5 }],
  [wallet.getCirclePayments('pending', false), 'GET wallet/circle_payments?credited=false&status=pending'],
  [wallet.getAllCirclePayments(), 'GET wallet/circle_payments'],

  [ach.getCircleACHAccounts(), 'GET ach/accounts'],
  [
    ach.createCircleACHAccount('a', 'token', 'Checking', { mask: '0000', institutionName: 'Bank' }),
    'POST ach/accounts',
    {
      accountId: 'a',
      blockForApproval: true,
      data: { mask: '0000', institutionName: 'Bank' },
      pendingManualVerification: false,
      publicToken: 'token',
      name: 'Checking',
    },
  ],
  [
    ach.updateCircleACHAccountBillingInfo('a', billingInfo),
    'POST ach/accounts/a/billing_info',
    { billingInfo, blockForApproval: true },
  ],
  [ach.reauthorizeCircleACHAccount('a'), 'POST ach/accounts/a/mark_reauthorized'],
  [ach.updateCircleAchManuallyVerified('a'), 'POST ach/accounts/a/manually_verified'],
  [ach.deleteCircleACHAccount('a'), 'DELETE ach/accounts/a'],
  [
    ach.getPlaidLinkToken({ products: ['auth'], redirectUri: 'u' }),
    'POST ach/accounts/link_token',
    { products: ['auth'], redirectUri: 'u' },
  ],
  [ach.getUpdatePlaidLinkToken({ id: 'a' }), 'POST ach/accounts/a/link_token', {}],
  [
    ach.circleAchDeposit('a', 'USD', 5),
    'POST wallet/circle_ach_deposit',
    { achAccountId: 'a', coin: 'USD', deviceId, size: 5 },
  ],
  [ach.getCircleACHDeposit(5), 'GET wallet/circle_payments/5'],
  [ach.confirmCircleDeposit('1'), 'POST wallet/approve_circle_deposit', { code: '1', deviceId }],
  [
    ach.circleAchWithdrawalTovra('a', 'USD', '1', 5, 'p'),
    'POST wallet/circle_ach_withdrawals',
    { achAccountId: 'a', coin: 'USD', code: '1', size: 5, password: 'p' },
  ],

  [cards.getCirclePubkey(), 'GET cards/public_key'],
  [cards.getCircleCards(), 'GET cards'],
  [cards.getCircleCard('c'), 'GET cards/c'],
  [cards.getCircleCardFees(), 'GET cards/fees'],
  [cards.getCircleCreditCardsEnabled(), 'GET cards/credit_cards_enabled'],
  [
    cards.createCircleCard({ ...card, data: { mask: '7899', type: 'VISA' }, expiryMonth: 3, expiryYear: 2029 }),
    'POST cards',
    { ...card, data: { mask: '7899', type: 'VISA' }, expiryMonth: 3, expiryYear: 2029 },
  ],
  [cards.verifyDeposit('c', 0.31), 'POST cards/c/deposit_verify_attempt', { size: 0.31 }],
  [cards.updateCircleCardData('c', { a: 1 }), 'POST cards/c/data', { a: 1 }],
  [cards.deleteCircleCard('c'), 'DELETE cards/c'],
  [
    cards.depositWithCircleCard({ id: 'c', coin: 'USD', encryptedData: 'x', keyId: 'k', size: 5, verify3ds: true }),
    'POST cards/deposit',
    { cardId: 'c', coin: 'USD', deviceId, encryptedData: 'x', keyId: 'k', size: 5, verify3ds: true },
  ],

  [
    wires.depositUSDOnTovraUS('USD', 5),
    'POST wallet/primetrust_fiat_deposits',
    { currency: 'USD', size: 5, depositType: 'wire' },
  ],
  [
    wires.fiatWireWithdrawTovra({ coin: 'USD', size: 5, code: '1', savedAddressId: 17 }),
    'POST wallet/fiat_withdrawals',
    { coin: 'USD', size: 5, code: '1', savedAddressId: 17 },
  ],

  [paypal.getPayPalEnabled(), 'GET paypal/enabled'],
  [paypal.getSupportedPayPalCurrencies(), 'GET paypal/supported_fiat'],
  [paypal.getPayPalFeeParams(), 'GET paypal/coin_info'],
  [paypal.getPayPalLimits(), 'GET paypal/limits'],
  [paypal.createPayPalOrder({ coin: 'USD', size: 5 }), 'POST paypal/create_order', { coin: 'USD', size: 5 }],
  [
    paypal.registerPayPalOrder({ orderID: 'o', coin: 'USD', size: 5 }),
    'POST paypal/register',
    { orderID: 'o', coin: 'USD', size: 5 },
  ],

  [paysafe.getOfflinePaySafeAccounts(), 'GET paysafe/offline/accounts'],
  [paysafe.createPaySafeOfflineAccount(), 'POST paysafe/offline/accounts'],
  [paysafe.updatePaySafeOfflineAccount('a'), 'POST paysafe/offline/update_account', { paysafeAccountId: 'a' }],
  [paysafe.getPaySafeRapidTransferAccounts(), 'GET paysafe/rapid_transfer/accounts'],
  [
    paysafe.createPaysafeRapidTransferAccount({ iban: 'DE1', bic: 'B' }),
    'POST paysafe/rapid_transfer/accounts',
    { iban: 'DE1', bic: 'B' },
  ],
  [
    paysafe.initiatePaysafeRTDeposit({ paysafeAccountId: 'a', size: 5, linkSuccess: 's', linkFailure: 'f' }),
    'POST paysafe/deposits',
    { paysafeAccountId: 'a', size: 5, linkSuccess: 's', linkFailure: 'f' },
  ],
  [
    paysafe.initiatePaysafeWithdrawal({ paysafeAccountId: 'a', code: '1', size: 5 }),
    'POST paysafe/withdrawals',
    { paysafeAccountId: 'a', code: '1', size: 5 },
  ],

  [japan.getJapanDepositInfo(), 'GET wallet/japan_deposit_info'],
  [japan.getJapanBankAccounts(), 'GET wallet/japan_bank_accounts'],
  [
    japan.withdrawToJapanBankAccount({ accountId: 'a', code: '1', size: 5 }),
    'POST wallet/jpy_withdrawals',
    { accountId: 'a', code: '1', size: 5 },
  ],

  [mobileMoney.getMobileMoneyDepositInfo(), 'GET wallet/mobile_money_deposit_instructions'],
  [mobileMoney.initiateGhsMobileMoneyDeposit(5), 'POST wallet/ghs_deposits', { size: 5 }],

  [plaid.getPlaidConnections(), 'GET users/plaid_methods'],
  [
    plaid.createPlaidConnection('a', 'token', 'Checking', { mask: '0000' }),
    'POST users/plaid_method',
    { accountId: 'a', publicToken: 'token', name: 'Checking', data: { mask: '0000' } },
  ],
  [plaid.removePlaidMethod(12), 'DELETE users/plaid_methods/12'],
  [
    plaid.initiateACHTransfer('USD', 12, 5),
    'POST wallet/primetrust_ach_fiat_deposit',
    { currency: 'USD', fundsTransferMethodId: 12, size: 5 },
  ],

  [
    wyre.initiateWyreCardTransfer({ amount: 5, ...wyrePerson, ...wyreCard, ...wyreAddress, country: 'DEU' }),
    'POST wyre/transfer',
    {
      amount: 5,
      givenName: 'Ada',
      familyName: 'Byron',
      email: 'a@example.com',
      phone: '+491',
      cardInfo: { number: '4000001234567899', year: '2025', month: '03', cvv: '123' },
      address: { street1: 'Am Markt 1', city: 'Ulm', state: 'BW', postalCode: '89073', country: 'DE' },
    },
  ],
  [wyre.getWyreOrderStatus('o'), 'GET wyre/transfer/o/status'],
  [wyre.authenticateWyreOrder({ id: 'o', smsCode: '1' }), 'POST wyre/authenticate/o', { smsCode: '1' }],
];

// The expected line is put first as well, because "%s" takes the test's name from the first entry.
// A row without a body leaves a list of one entry, so a body sent by mistake fails on the length.
// Inside a body, toEqual passes over keys that are undefined, which is why optional fields such as
// the password need not be listed.
test.each(requests.map(([request, ...expected]) => [expected[0], request, expected] as const))(
  '%s',
  async (_line, request, expected) => expect(await whatIsSent(request)).toEqual(expected),
);

/**
 * Only the name is compared later, so the content of the picture plays no part in the result.
 */
const proof = { name: 'proof.png', type: 'image/png', uri: 'data:image/png;base64,eA==' };

// The expected values are texts because a form turns the number 5 into "5". The first row also
// shows that missing notes are sent as an empty text, while a missing proof leaves no field at
// all.
test.each<[string, Thunk<unknown>, Record<string, string>]>([
  ['a wire', wires.depositFiatV2({ currency: 'USD', size: 5 }), { size: '5', currency: 'USD', notes: '' }],
  [
    'a wire with its proof',
    wires.depositFiatV2({ currency: 'USD', size: 5, notes: 'Rent', proofOfWire: proof }),
    { size: '5', currency: 'USD', notes: 'Rent', proofOfWire: 'proof.png' },
  ],
])('the form that announces %s', async (_name, upload, expected) => {
  // Stands in for the browser's class with just enough members for an upload to reach send, where
  // the check takes place. It never reports an answer, so the upload does not finish.
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      upload = {};
      open() {}
      setRequestHeader() {}
      send(form: FormData) {
        // A file is reduced to its name, so that the whole form can be compared as a plain object
        // of texts.
        const parts = [...form].map(([name, value]) => [name, value instanceof File ? value.name : value]);
        expect(Object.fromEntries(parts)).toEqual(expected);
      }
    },
  );
  // The only check sits inside send. Without this count, an upload that never got that far would
  // pass unnoticed.
  expect.assertions(1);
  // The thunk is called directly, with a mock for dispatch and stateOf for the state. It is not
  // awaited, because the stub gives no answer that could end it.
  void upload(vi.fn() as never, stateOf);
  // A timer fires after the promise callbacks already waiting, which gives the upload time to
  // prepare its form and call send.
  await new Promise((resolve) => setTimeout(resolve));
  // Has to come after the wait, or the upload could find the stub already gone.
  vi.unstubAllGlobals();
});

/**
 * Requests that move money or commit the user to it. Each is wrapped in a function, so that every
 * failing answer below is tried with a newly built action. A new request of this kind belongs here
 * too, as nothing adds it by itself.
 */
const moneyRequests: [string, () => RequestAction][] = [
  ['a crypto withdrawal', () => wallet.withdrawCryptoTovra({ coin: 'BTC', code: '1', size: 1, address: 'a' })],
  ['a wire withdrawal', () => wires.fiatWireWithdrawTovra({ coin: 'USD', size: 5, code: '1' })],
  ['a withdrawal to a linked bank', () => ach.circleAchWithdrawalTovra('a', 'USD', '1', 5)],
  ['a withdrawal by SEPA', () => paysafe.initiatePaysafeWithdrawal({ paysafeAccountId: 'a', code: '1', size: 5 })],
  ['a withdrawal to Japan', () => japan.withdrawToJapanBankAccount({ accountId: 'a', code: '1', size: 5 })],
  ['a deposit from a linked bank', () => ach.circleAchDeposit('a', 'USD', 5)],
  ['the confirmation of a deposit', () => ach.confirmCircleDeposit('1')],
  [
    'a deposit from a card',
    () => cards.depositWithCircleCard({ id: 'c', coin: 'USD', encryptedData: 'x', keyId: 'k', size: 5 }),
  ],
  ['a PayPal order', () => paypal.registerPayPalOrder({ orderID: 'o', coin: 'USD', size: 5 })],
  ['a trade', () => acceptQuote({ quoteId: 1 })],
  [
    'a plan that buys regularly',
    () => createRecurringPlan({ name: 'n', coin: 'USD', size: 5, period: 86_400, convertToCoin: 'BTC' }),
  ],
];

// Tries three endings that say nothing certain: a connection that breaks, a 502 with a readable
// error, and a page with status 200 that is not JSON. Calling any of them refused could lead the
// user to pay again, although the first request may have worked. The answers are made by functions
// because the body of a Response can be read only once.
test.each(moneyRequests)('%s is sent once, and is not called refused when nobody knows', async (_name, request) => {
  for (const respond of [
    () => Promise.reject(new Error('Network request failed')),
    () => Promise.resolve(answer({ error: 'Try again' }, 502)),
    () => Promise.resolve(new Response('<html>Thank you')),
  ]) {
    // A new mock for each ending starts its count at zero. The same mock goes to the app and to
    // the global fetch, so a call by either way is counted.
    const network = vi.fn(respond);
    const { dispatch } = startApp(network);
    vi.stubGlobal('fetch', network);
    expect(getOutcome(await dispatch(request()))).toBe('unknown');
    // More than one call would mean a retry, and a repeated withdrawal or deposit could move the
    // money twice.
    expect(network).toHaveBeenCalledTimes(1);
  }
  // Once after the loop is enough: however often fetch was replaced, the value from before the
  // first stub comes back.
  vi.unstubAllGlobals();
});
