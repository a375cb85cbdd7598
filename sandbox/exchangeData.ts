/*
 * Answers the exchange's account routes out of one stored record per account. Reads look in the
 * account's data under the path of the route and fall back to the table of answers; writes put a
 * changed copy of the whole account into the database. The account in call.var is the one loaded
 * for the request and is not refreshed by a write, so a handler that writes twice has to load it
 * again in between. Withdrawals lower the balance directly and keep no history.
 */
import type { Context as Call } from 'hono';
import { found, refuse, type Sandbox } from './context.ts';
import { newId } from './db.ts';
import { checkCode, type Exchange, type ExchangeEnv, ok } from './exchangeAccounts.ts';
import { code, send } from './mail.ts';
import { utc } from './market/market.ts';
import type { Account } from './records.ts';
import { exchangeUser } from './sessions.ts';
import { hidden, matches } from './tokens.ts';

/** What a new account answers, by path, until something changes it. */
const answers: Record<string, unknown> = {
  '/api/kyc/stripe_verification_status': 'not_started',
  '/api/kyc/docs': { idDocFront: false, idDocBack: false, idSelfie: false, proofOfAddress: false },
  '/api/kyc/fields': { jurisdiction: 'DEU', dateOfBirthYear: 1990, verifiedPhoneNumberCountry: 'DE' },
  '/api/kyc/phone': { fullPhone: '', phoneCountry: 'DE' },
  '/api/kyc/check_need_kyc': { need: [] },
  '/api/kyc/japan_kyc_data': { eKycStatus: 'complete' },
  '/api/kyc/dag': 'notStarted',
  '/api/user/can_change_referrer': true,
  '/api/custom_referral_codes': [],
  '/api/api_keys': [],
  '/api/subaccounts': [{ nickname: 'ZarorIri' }],
  '/api/subaccounts/non_zaroriri_balance': false,
  '/api/merge/identify/status': { status: 'none' },
  '/api/swipe/signup/params': {},
  '/api/swipe/status': { submitted: false, approved: false, needNewCard: false, newCardInProgress: false },
  '/api/swipe/locked': false,
  '/api/vellarin/points': 0,
  '/api/vellarin/interest/settings': { enabled: false },
  '/api/support/tickets': [],
  '/api/wallet/saved_addresses': [],
  '/api/wallet/v2/depositable_fiat_coins_by_region': ['USD', 'EUR'],
  '/api/nft/balances': [],
  '/api/vellarin/point_tiers': [1, 2, 3].map((tier) => ({
    tier,
    threshold: (tier - 1) * 500,
    rewards: [{ coin: 'BTC' }],
  })),
};

/**
 * Keyed by the code in the path. The whole entry is the answer to a redemption, and no balance
 * changes with it.
 */
const promos: Record<string, { promo: object; redeemed: object }> = {
  welcome: { promo: { type: 'crypto', name: 'Welcome' }, redeemed: { coin: 'BTC' } },
  artdrop: { promo: { type: 'nft-drop', name: 'Art drop' }, redeemed: { coin: null } },
};

interface Address {
  id: number;
  coin: string;
  name: string;
  address: string;
  tag?: string;
  wallet?: string;
  /**
   * A stored flag, set when the address is added.
   */
  whitelisted: boolean;
  whitelistedAfter?: string;
}

export function exchangeData(api: Exchange, sandbox: Sandbox) {
  const { db, market, now } = sandbox;
  type Here = Call<ExchangeEnv>;
  // What the account has stored wins over the default, and a stored null counts as nothing stored.
  // A key without a default, such as promos, gives undefined until it is first kept.
  const read = <T>(account: Account, path: string) => {
    const answer = account.data[path] ?? answers[path];
    const american = path === '/api/kyc/fields' && account.region === 'TOVRA_US';
    // Laid over the stored fields as well as the default ones, so an account of the American
    // exchange always reports the USA, whatever else its record says.
    return (american ? { ...(answer as object), jurisdiction: 'USA', verifiedPhoneNumberCountry: 'US' } : answer) as T;
  };
  const save = (account: Account) => db.put('account', '', account);
  // Replaces one answer and copies the rest. It starts from the account in call.var, so a second
  // call in the same request would bring back the old value of what the first one changed.
  const keep = (call: Here, path: string, value: unknown) => {
    const { account } = call.var;
    save({ ...account, data: { ...account.data, [path]: value } });
  };
  // Merges flags into the user and answers with the user as the exchange shows him, built from the
  // account just saved.
  const changeUser = (call: Here, changes: Record<string, unknown>) => {
    const { account } = call.var;
    return ok(call, exchangeUser(sandbox, save({ ...account, user: { ...account.user, ...changes } })));
  };
  const checkPassword = ({ var: { account, body } }: Here) => {
    // An account without a withdrawal password passes, which is also what allows the first one to
    // be set.
    if (account.withdrawalPassword && !matches(String(body.password), account.withdrawalPassword))
      refuse(400, 'Incorrect withdrawal password');
  };

  // The value is read at each request and not here, so a later keep shows in the next answer.
  for (const path of Object.keys(answers)) api.get(path, (call) => ok(call, read(call.var.account, path)));

  api.delete('/api/users/', (call) => {
    db.drop('account', call.var.account.id);
    db.drop('user', call.var.user.id);
    return ok(call);
  });
  api.post('/api/devices', (call) => ok(call));

  // Identity
  api.get('/api/kyc/jumio', (call) => ok(call, { status: 'pending', url: `${sandbox.url}/media/page/identity` }));
  api.get('/api/kyc/create_stripe_session', (call) => {
    const url = `${sandbox.url}/media/page/identity`;
    return ok(call, { url, return_url: `${url}/done`, last_error: null, status: 'requires_input' });
  });
  api.post('/api/kyc/validate_phone_number', (call) => {
    // The code is checked before anything is stored, so a wrong one leaves the old number in
    // place.
    checkCode(call.var.body.smsCode);
    const { phoneNumber, country } = call.var.body;
    keep(call, '/api/kyc/phone', { fullPhone: phoneNumber, phoneCountry: country });
    return ok(call);
  });
  api.post('/api/users/additional_kyc_info', (call) => ok(call));
  api.post('/api/kyc/level_1_add_tin', (call) => changeUser(call, { needsValidTin: false }));
  api.post('/api/kyc/dag', (call) => {
    keep(call, '/api/kyc/dag', 'accepted');
    return ok(call);
  });
  api.post('/api/kyc/dag/questionnaire', (call) => {
    // The furthest of three states, after notStarted and accepted. It is set whichever of them
    // came before.
    keep(call, '/api/kyc/dag', 'acceptedAndPassedQuestionnaire');
    return ok(call);
  });

  // Referrals and promotions
  api.post('/api/user/referral_code', (call) => {
    const wanted = String(call.var.body.referralCode);
    // The code is part of the user as shown and not of the record, so each account is converted
    // before the comparison. One's own code is refused like an unknown one.
    const owner = db.all('account').find((one) => exchangeUser(sandbox, one).referralCode === wanted);
    if (!owner || owner.id === call.var.account.id) refuse(400, 'Invalid referral code');
    keep(call, '/api/user/can_change_referrer', false);
    // Without this, changeUser would build on the account as it was before the line above, and
    // saving it would make can_change_referrer true again.
    call.set('account', db.get('account', call.var.account.id) as Account);
    return changeUser(call, { referred: true });
  });
  api.post('/api/custom_referral_codes', (call) => {
    // The new code takes the place of the old list, so there is at most one, and the deletion
    // below can simply store an empty list.
    keep(call, '/api/custom_referral_codes', [{ id: newId(), code: call.var.body.code }]);
    return ok(call);
  });
  api.delete('/api/custom_referral_codes/:id', (call) => {
    keep(call, '/api/custom_referral_codes', []);
    return ok(call);
  });
  api.post('/api/promos/:code', (call) => {
    // An unknown code is 404, a known one used before is 400. Redeeming artdrop twice therefore
    // works once and then fails, while welcome stays open.
    const promo = promos[call.req.param('code')] ?? refuse(404, 'Active promotion not found');
    const used = read<string[] | undefined>(call.var.account, 'promos') ?? [];
    if (used.includes(call.req.param('code'))) refuse(400, 'Max redeemed for this user');
    keep(call, 'promos', [...used, call.req.param('code')]);
    return ok(call, promo);
  });

  // Merging with an account of the exchange's own
  api.post('/api/merge/identify', (call) => ok(call));
  api.post('/api/merge', (call) => ok(call));
  api.post('/api/merge/convert', (call) => changeUser(call, { vellarinMigrationNeeded: false }));

  // Keys
  type ApiKey = { key: string; createdAt: string; readOnly: boolean };
  api.post('/api/api_keys', (call) => {
    // Read-only unless the body says exactly false; a missing value does not give a key that can
    // write.
    const made = { key: newId(), createdAt: utc(now()), readOnly: call.var.body.readOnly !== false };
    keep(call, '/api/api_keys', [...read<ApiKey[]>(call.var.account, '/api/api_keys'), made]);
    // The secret is made for this answer alone. It is not part of what was kept, so listing the
    // keys cannot show it again.
    return ok(call, { ...made, secret: newId() + newId() });
  });
  // Removing a key that is not there changes nothing and still succeeds.
  api.delete('/api/api_keys/:key', (call) => {
    const keys = read<ApiKey[]>(call.var.account, '/api/api_keys');
    keep(
      call,
      '/api/api_keys',
      keys.filter(({ key }) => key !== call.req.param('key')),
    );
    return ok(call);
  });

  // Settings
  api.post('/api/user/settings', (call) => changeUser(call, { [String(call.var.body.setting)]: call.var.body.value }));
  api.post('/api/user/language', (call) => ok(call));
  api.post('/api/wallet/withdrawal_password', (call) => {
    // The old password must be right before a new one is stored. For the first one there is
    // nothing to compare.
    checkPassword(call);
    // The new password is taken from newPassword if that is given, so a first one can be sent as
    // password alone. It is stored only in the form that matches can compare.
    save({
      ...call.var.account,
      withdrawalPassword: hidden(String(call.var.body.newPassword ?? call.var.body.password)),
    });
    return ok(call);
  });
  api.post('/api/wallet/withdrawal_password_reset', (call) => {
    send(sandbox, call.var.user.email, 'Reset your withdrawal password', { text: `Your reset code is ${code}.` });
    return ok(call);
  });
  api.delete('/api/wallet/withdrawal_password', (call) => {
    // A reset code stands in for the password, for somebody who has forgotten it. Without a code
    // the password itself is required.
    if (call.var.body.reset_token) checkCode(call.var.body.reset_token);
    else checkPassword(call);
    save({ ...call.var.account, withdrawalPassword: undefined });
    return ok(call);
  });

  // The debit card
  api.post('/api/swipe/show_number', (call) =>
    ok(call, { number: '4000 0012 3456 7899', expiry: '12/29', cvv: '123', physical: true }),
  );
  // One handler serves both routes and differs only in the value. The const assertion keeps path
  // and flag apart as a pair; otherwise each would be typed as text or boolean.
  for (const [path, locked] of [
    ['/api/swipe/lock_card', true],
    ['/api/swipe/unlock_card', false],
  ] as const)
    api.post(path, (call) => {
      keep(call, '/api/swipe/locked', locked);
      return ok(call, { locked });
    });
  api.post('/api/swipe/set_card_pin', (call) => {
    checkCode(call.var.body.code);
    return ok(call);
  });

  // Money: balances, the address book, and what leaves
  api.get('/api/wallet/balances', (call) =>
    ok(
      call,
      Object.entries(call.var.account.balances).map(([coin, total]) => ({
        coin,
        total,
        free: total,
        availableWithoutBorrow: total,
        spotBorrow: 0,
        usdValue: total * market.price(coin.toLowerCase(), 'usd'),
      })),
    ),
  );
  api.get('/api/wallet/:coin/v2/fiat_deposit_instructions', (call) =>
    ok(call, {
      memo: `VELLARIN ${call.var.account.id.slice(0, 8).toUpperCase()}`,
      shortMemo: call.var.account.id.slice(0, 8).toUpperCase(),
      instructions: {
        Wire: { 'Bank name': 'Sandbox Bank', 'Account number': '000123456789', 'Routing number': '021000021' },
      },
    }),
  );
  const addresses = '/api/wallet/saved_addresses';
  // The default is an empty list, so callers can map and spread without a check.
  const book = (call: Here) => read<Address[]>(call.var.account, addresses);
  // Shared by typed addresses and the card. Code and password come first, then the entry gets the
  // id above the highest one: an empty book gives 1, and 1 and 3 give 4.
  const addAddress = (call: Here, entry: Pick<Address, 'coin' | 'name' | 'address' | 'tag' | 'wallet'>) => {
    checkCode(call.var.body.code);
    checkPassword(call);
    const id = Math.max(0, ...book(call).map((one) => one.id)) + 1;
    const made = { id, whitelisted: true, ...entry };
    keep(call, addresses, [...book(call), made]);
    return ok(call, made);
  };
  api.post(addresses, (call) => {
    const { address, coin, addressName, tag, wallet } = call.var.body as Record<string, string>;
    if (!address || !coin) refuse(400, 'Invalid address');
    return addAddress(call, { address: String(address), coin: String(coin), name: String(addressName), tag, wallet });
  });
  api.post(`${addresses}/card`, (call) => addAddress(call, { address: 'card', coin: 'USD', name: 'Tovra Card' }));
  // An id that is not in the book leaves the list as it was and is answered like a successful
  // removal.
  api.delete(`${addresses}/:id`, (call) => {
    keep(
      call,
      addresses,
      book(call).filter(({ id }) => String(id) !== call.req.param('id')),
    );
    return ok(call);
  });
  api.post('/api/wallet/whitelisted_withdrawal_settings', (call) => {
    checkCode(call.var.body.code);
    checkPassword(call);
    return changeUser(call, { requireWhitelistedWithdrawals: true });
  });
  // Three kinds of withdrawal behave alike: each is checked, taken from the balance at once and
  // answered as requested.
  for (const path of ['withdrawals', 'fiat_withdrawals', 'circle_ach_withdrawals'])
    api.post(`/api/wallet/${path}`, (call) => {
      const { account, body } = call.var;
      checkCode(body.code);
      checkPassword(call);
      // Only the existence of the saved address matters here. Its fields take no part in what
      // follows.
      if (body.savedAddressId)
        found(
          book(call).find(({ id }) => id === Number(body.savedAddressId)),
          'Address',
        );
      const coin = String(body.coin);
      const size = Number(body.size);
      // A coin the account never held counts as zero, so any valid size is too much for it.
      const held = account.balances[coin] ?? 0;
      // The negation also catches NaN, which would pass the comparison with the balance below and
      // be stored as the new balance.
      if (!(size > 0)) refuse(400, 'Invalid size');
      if (size > held) refuse(400, 'Account does not have enough balances');
      // Rounding to 14 digits removes the noise of binary fractions: 0.3 - 0.1 is
      // 0.19999999999999998 and is stored as 0.2.
      save({ ...account, balances: { ...account.balances, [coin]: Number((held - size).toPrecision(14)) } });
      return ok(call, { id: Math.floor(now() / 1000), coin, size, status: 'requested', time: utc(now()) });
    });
  api.post('/api/wallet/approve_circle_deposit', (call) => {
    checkCode(call.var.body.code);
    return ok(call);
  });
}
