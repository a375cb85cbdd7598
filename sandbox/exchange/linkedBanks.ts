/*
 * Links bank accounts through a page that plays the bank, and takes deposits from them. Signed
 * tokens connect the steps: a token for `link` or `update` decides which buttons the page shows, a
 * button leads back to the app with a token for `connected`, and only with that one is a bank
 * stored. A deposit then looks at the stored bank and at the ending of its amount before `pay`
 * enters it.
 */
import { refuse, type Sandbox } from '../context.ts';
import { vendorPage } from '../vendorPage.ts';
import { type Exchange, type Here, ok, text } from './api.ts';
import { endingOf, listOf, type Pay } from './payments.ts';

/**
 * `data.mask` tells a person's banks apart, and `status` has to be `approved` before a deposit.
 * `needsPlaidUpdate` blocks deposits until the bank is authorized again.
 */
interface Bank {
  id: number;
  name: string;
  status: string;
  data: { institutionName?: string; mask?: string };
  identity: { name: string };
  billingInfo?: { name?: string };
  earlyCreditEligible?: boolean;
  needsBillingInfo?: boolean;
  needsPlaidUpdate?: boolean;
  needsPlaidManualVerification?: boolean;
  candidateBillingInfoNames?: string[];
  candidateBillingInfoAddresses?: object[];
}

const bankName = 'First Harbor Bank';
/** The accounts that people have at the bank of the linking page, by the id under which it knows them. */
const accounts = {
  checking: { name: 'Checking', number: '6789' },
  savings: { name: 'Savings', number: '4402' },
  /** To be verified by two test payments. */
  slow: { name: 'Joint account', number: '1177', status: 'pending_manual_verification' },
  /** The bank tells neither name nor address, or those of two holders. */
  bare: { name: 'Old account', number: '3003' },
  shared: { name: 'Household', number: '5150' },
  /** Linked by another user of the exchange. */
  taken: { name: 'Business', number: '8080' },
};
type AccountName = keyof typeof accounts;

/**
 * The app receives the result as the query of this address. `URLSearchParams` escapes the values,
 * so even the JSON list of accounts arrives whole.
 */
const goToEnd = (end: 'connected' | 'exit', query: Record<string, string>) => ({
  goTo: `plaidlink://${end}?${new URLSearchParams(query)}`,
});
/**
 * Returns a function, since an ending runs only when its button is pressed.
 */
const leaveWith = (error_code: string) => () => goToEnd('exit', { error_code, error_message: 'Something went wrong' });

/** Bank accounts that pay, the page on which people link them, and deposits from them. */
export function linkedBanks(api: Exchange, sandbox: Sandbox, pay: Pay) {
  const { signedIn } = api;
  const { tokens, db } = sandbox;
  const banks = listOf<Bank>(api, sandbox, '/api/ach/accounts');
  // Without a call, as on the vendor's page where nobody is signed in, the token names no account
  // and carries its use alone.
  const sign = (use: string, call?: Here) => tokens.sign({ use, of: call?.var.account.id });

  vendorPage(api, sandbox, '/vendors/plaid', (call) => {
    const { token, receivedRedirectUri } = call.req.query();
    // Undefined for a token that cannot be read. Then neither group of choices is shown, and only
    // the ways to leave remain.
    const use = tokens.read(token)?.use;
    const connect = (...names: AccountName[]) => {
      // Only `slow` has a status. For the others it is undefined, and `JSON.stringify` leaves the
      // key out.
      const told = names.map((id) => ({
        _id: id,
        meta: { name: accounts[id].name, number: accounts[id].number },
        verification_status: 'status' in accounts[id] ? accounts[id].status : undefined,
      }));
      return goToEnd('connected', {
        public_token: sign('connected'),
        institution_name: bankName,
        accounts: JSON.stringify(told),
      });
    };
    // The detour to the bank's own site is not offered to somebody who comes back from it with
    // `receivedRedirectUri`: spreading a false value adds nothing.
    const link = {
      'Checking account': () => connect('checking'),
      'Checking and savings': () => connect('checking', 'savings'),
      'An account to be verified by test payments': () => connect('slow'),
      'An account without a name': () => connect('bare'),
      'An account of two holders': () => connect('shared'),
      "Somebody else's account": () => connect('taken'),
      ...(!receivedRedirectUri && {
        "On the bank's own site": () => ({ goTo: `${sandbox.url}/www/plaid_oauth?oauth_state_id=1` }),
      }),
    };
    return {
      title: 'Plaid',
      text: use ? `Choose what ${bankName} may tell.` : 'This visit has ended.',
      endings: {
        ...(use === 'link' && link),
        ...(use === 'update' && { Confirm: () => connect('checking') }),
        Leave: () => goToEnd('exit', {}),
        'Too many tries': leaveWith('RATE_LIMIT'),
        'An outdated visit': leaveWith('INVALID_LINK_TOKEN'),
      },
    };
  });
  signedIn.post('/api/ach/accounts/link_token', (call) => ok(call, { link_token: sign('link', call) }));
  signedIn.post('/api/ach/accounts/:id/link_token', (call) => {
    banks.get(call, call.req.param('id'));
    return ok(call, { link_token: sign('update', call) });
  });

  signedIn.post('/api/ach/accounts', (call) => {
    const { publicToken, accountId, name, data, pendingManualVerification } = call.var.body;
    // The use is compared, not just the signature: a token for `link` is refused here, so the page
    // has to be passed first.
    if (tokens.read(text(publicToken))?.use !== 'connected') refuse(400, 'Invalid public token');
    if (accountId === 'taken') refuse(400, 'This bank account is already or was recently associated with another user');
    if (call.var.account.user.kycLevel === 0) refuse(400, 'Please upgrade your KYC in order to proceed.');
    const { mask } = data as Bank['data'];
    // Compares only with the banks of this account; the mask is the one the app sends. That the
    // bank belongs to somebody else is told by the id `taken` above.
    if (banks.all(call).some((one) => one.data.mask === mask)) refuse(400, 'You have linked this account already');
    // Who has registered here has not said yet what to be called; the bank knows.
    const holder = call.var.user.displayName || call.var.user.username;
    const address = {
      line1: '7 Pier Road',
      line2: '',
      city: 'Boston',
      country: 'US',
      postalCode: '02110',
      district: 'MA',
    };
    // `bare` and `shared` give no single name to bill, so they are stored without `billingInfo`
    // and marked as needing it. For `shared` two names and two addresses are added to choose from,
    // one of them without its postal code.
    const isKnown = accountId !== 'bare' && accountId !== 'shared';
    return ok(
      call,
      banks.add(call, {
        name: text(name),
        status: pendingManualVerification ? 'pending' : 'approved',
        data: data as Bank['data'],
        identity: { name: holder },
        billingInfo: isKnown ? { name: holder } : undefined,
        earlyCreditEligible: true,
        needsBillingInfo: !isKnown,
        needsPlaidManualVerification: !!pendingManualVerification,
        ...(accountId === 'shared' && {
          candidateBillingInfoNames: [holder, `Alex ${holder}`],
          candidateBillingInfoAddresses: [
            { ...address, postalCode: '' },
            { ...address, line1: '19 Mill Lane' },
          ],
        }),
      }),
    );
  });
  // Settles what `bare` and `shared` leave open: the flag goes once a name and a first address
  // line are there.
  signedIn.post('/api/ach/accounts/:id/billing_info', (call) => {
    const billingInfo = call.var.body.billingInfo as { name?: string; line1?: string };
    if (!billingInfo?.name || !billingInfo.line1) refuse(400, 'Name and address are required');
    return ok(call, banks.change(call, call.req.param('id'), { billingInfo, needsBillingInfo: false }));
  });
  // Lifts the block that a deposit has set, after which the bank can pay again.
  signedIn.post('/api/ach/accounts/:id/mark_reauthorized', (call) =>
    ok(call, banks.change(call, call.req.param('id'), { needsPlaidUpdate: false })),
  );
  // Both fields change together: the flag is what the app is told, but the deposit goes by
  // `status`.
  signedIn.post('/api/ach/accounts/:id/manually_verified', (call) =>
    ok(call, banks.change(call, call.req.param('id'), { needsPlaidManualVerification: false, status: 'approved' })),
  );
  signedIn.delete('/api/ach/accounts/:id', (call) => {
    // A text from the path, while a plan may hold a number, hence `String` in the comparison
    // below. The plans stay stored and only change their status.
    const id = call.req.param('id');
    banks.drop(call, id);
    // What it paid for ends with it.
    for (const plan of db.all('plan', call.var.account.id))
      if (String(plan.achAccountId) === id) db.put('plan', plan.accountId, { ...plan, status: 'deleted' });
    return ok(call);
  });

  // The last digit of the amount: 1 is credited at the third look, 2 takes a day, 3 has to be confirmed, 4 and 5 are refused.
  signedIn.post('/api/wallet/circle_ach_deposit', (call) => {
    const { achAccountId, coin } = call.var.body;
    const size = Number(call.var.body.size);
    const bank = banks.get(call, achAccountId);
    if (coin !== 'USD') refuse(400, 'Invalid coin');
    const ending = endingOf(size);
    // Refused for the amount alone: the bank stays as it is, and another amount can go through.
    if (ending === 4) refuse(400, 'Your bank has refused this deposit');
    if (bank.needsPlaidUpdate || ending === 5) {
      // Stored before `refuse`, which ends the call. After one amount ending in 5 the bank
      // therefore refuses the other amounts too, until `mark_reauthorized` clears the flag.
      banks.change(call, bank.id, { needsPlaidUpdate: true });
      refuse(400, 'Please re-authenticate your bank connection from the Linked Accounts page');
    }
    if (bank.status !== 'approved') refuse(400, 'This bank account cannot be used yet');
    // Eligibility goes before the ending 3: a bank without early credit pays `later` even then.
    // With it, 3 gives `confirmed`, and what is left, such as 0, gives `atOnce`.
    const how =
      ending === 1 || ending === 2 || !bank.earlyCreditEligible ? 'later' : ending === 3 ? 'confirmed' : 'atOnce';
    // The answer repeats the id and status of the entry that `pay` returns, so the app can find
    // the deposit again.
    const { data } = pay(call, 'ach', size, how, { achAccountId });
    return ok(call, { id: data.id, status: data.status });
  });
}
