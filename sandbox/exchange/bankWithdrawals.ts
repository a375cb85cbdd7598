/*
 * Pays currencies out of an account to banks. Each of the three withdrawal routes checks the
 * password and settles where the money goes, then hands over to pay, which checks funds and second
 * factor before it books the payment. Japanese accounts are first registered as requested, and
 * wait in the office list until decide writes the verdict into the account's data, where the yen
 * route looks for it.
 */
import { found, type Matter, refuse, type Sandbox } from '../context.ts';
import { checkFunds, payOut } from '../ledger.ts';
import { checkFactor } from '../mail.ts';
import type { Account } from '../records.ts';
import { checkPassword, type Exchange, type Here, kept, ok, text } from './api.ts';
import { listOf } from './payments.ts';

/**
 * One entry of the list under japaneseBanks in the account's data. It starts as requested, and yen
 * are paid to it while it is approved.
 */
interface JapaneseBank {
  id: number;
  bankName: string;
  accountNumber: string;
  approvalStatus: 'requested' | 'approved' | 'rejected';
}
/**
 * An entry of the saved addresses, as far as withdrawals need it. whitelistedAfter is a date as
 * text, before which the entry cannot be used if the account requires whitelisting.
 */
interface SavedAccount {
  id: number;
  coin: string;
  address: unknown;
  whitelistedAfter?: string;
}

const japaneseBanks = '/api/wallet/japan_bank_accounts';
const cbuCvu = '/api/wallet/argentinian_cbu_cvu';

/** Currencies that leave: by wire, to linked American banks, and to registered Japanese ones. */
export function bankWithdrawals(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { db, now } = sandbox;
  const { read } = kept(api, sandbox, {});
  const banks = listOf<JapaneseBank>(api, sandbox, japaneseBanks);

  /** Takes the money once all else is right. Reais are paid from the coin that stands for them. */
  const pay = (call: Here, type: 'fiatWithdrawal' | 'circleAchWithdrawal', coin: string, to: object) => {
    const { account, body, user } = call.var;
    const size = Number(body.size);
    // The balance and the record differ for reais: 600 BRL takes 600 from BRZ, while the
    // withdrawal itself still says BRL.
    const balance = coin === 'BRL' ? 'BRZ' : coin;
    checkFunds(sandbox, account.id, balance, size);
    // Stands after the check of funds and before payOut, so a payment that the balance cannot
    // cover is refused before the code is looked at, and no money moves without it.
    checkFactor(sandbox, user, body.code);
    const { data, time } = payOut(sandbox, account.id, type, { ...to, coin, size }, balance);
    return ok(call, { ...data, time });
  };

  signedIn.post('/api/wallet/fiat_withdrawals', (call) => {
    checkPassword(call);
    const { account, body } = call.var;
    const coin = text(body.coin);
    const book = read<SavedAccount[] | undefined>(call, '/api/wallet/saved_addresses') ?? [];
    const saved = book.find(({ id }) => id === Number(body.savedAddressId));
    // Covers two cases: an id that is not in the book leaves saved undefined, and a saved account
    // may belong to another coin. Without an id this is skipped, and the address comes from the
    // body.
    if (body.savedAddressId && saved?.coin !== coin) refuse(404, 'Address not found');
    if (account.user.requireWhitelistedWithdrawals) {
      // With this setting on, an address typed into the request is not enough; it has to come from
      // the book.
      const { whitelistedAfter = '' } = saved ?? refuse(400, 'Address is not whitelisted');
      if (whitelistedAfter && now() < Date.parse(whitelistedAfter)) refuse(400, 'Address is not whitelisted');
    }
    // A saved address wins over one in the body, so a request cannot name one account and pay
    // another.
    const address = saved?.address ?? body.address ?? refuse(400, 'Invalid address');
    // The account behind this number gets the pesos.
    const number = coin === 'ARS' && read<{ cbuCvu?: string } | undefined>(call, cbuCvu)?.cbuCvu;
    if (coin === 'ARS' && !number) refuse(400, 'Please submit your tax information');
    return pay(call, 'fiatWithdrawal', coin, { address, ...(number && { cbuCvu: number }) });
  });

  signedIn.post('/api/wallet/circle_ach_withdrawals', (call) => {
    checkPassword(call);
    const { achAccountId, coin } = call.var.body;
    const linked = read<{ id: number; status: string }[] | undefined>(call, '/api/ach/accounts') ?? [];
    // Compared as texts, so 2 and '2' find the same bank.
    const bank = found(
      linked.find(({ id }) => String(id) === String(achAccountId)),
      'Bank account',
    );
    if (bank.status !== 'approved') refuse(400, 'This bank account is not approved yet');
    return pay(call, 'circleAchWithdrawal', text(coin), { achAccountId });
  });

  signedIn.post('/api/wallet/jpy_withdrawals', (call) => {
    checkPassword(call);
    const bank = banks.get(call, call.var.body.accountId);
    // Refuses rejected accounts as well as those that still wait.
    if (bank.approvalStatus !== 'approved') refuse(400, 'This bank account is not approved yet');
    return pay(call, 'fiatWithdrawal', 'JPY', { accountId: bank.id });
  });

  // Japanese accounts are looked at by somebody before they are paid.
  signedIn.post(japaneseBanks, (call) => {
    const { accountNumber, bankCode, bankBranch, bankName, japanBankAccountProof } = call.var.body;
    if (!accountNumber || !bankCode || !bankBranch || !bankName) refuse(400, 'Missing fields');
    if (!(japanBankAccountProof instanceof File)) refuse(400, 'Missing bank statement');
    // No status is looked at, so the number of a rejected account stays taken too.
    if (banks.all(call).some((one) => one.accountNumber === accountNumber))
      refuse(400, 'This bank account is registered already');
    const [name, number] = [text(bankName), text(accountNumber)];
    // The branch, the code and the statement are required above but not put into the entry.
    return ok(call, banks.add(call, { bankName: name, accountNumber: number, approvalStatus: 'requested' }));
  });
  const decide = (account: Account, id: number, approvalStatus: JapaneseBank['approvalStatus']) => {
    // Replaces one entry by its id and keeps the others and their order.
    const decided = (account.data[japaneseBanks] as JapaneseBank[]).map((one) =>
      one.id === id ? { ...one, approvalStatus } : one,
    );
    db.put('account', '', { ...account, data: { ...account.data, [japaneseBanks]: decided } });
  };
  // Lists just what is still requested, so a decided account drops out. No chore decides here: an
  // entry waits until somebody does. The matter's id joins account and bank, because one account
  // may have registered several.
  sandbox.office.set(`Japanese bank accounts ${region}`, () =>
    db
      .all('account')
      .filter((one) => one.region === region)
      .flatMap((account) =>
        ((account.data[japaneseBanks] as JapaneseBank[] | undefined) ?? [])
          .filter(({ approvalStatus }) => approvalStatus === 'requested')
          .map(
            ({ id, bankName, accountNumber }): Matter => ({
              id: `${account.id} ${id}`,
              accountId: account.id,
              text: `account ${accountNumber} at ${bankName}`,
              actions: {
                Approve: () => decide(account, id, 'approved'),
                Reject: () => decide(account, id, 'rejected'),
              },
            }),
          ),
      ),
  );
}
