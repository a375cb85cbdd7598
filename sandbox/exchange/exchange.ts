import { captchas } from '../captcha.ts';
import type { Sandbox } from '../context.ts';
import type { Region } from '../records.ts';
import { account } from './account.ts';
import { type Exchange, exchangeApi, signedInApi } from './api.ts';
import { applications } from './applications.ts';
import { bankWithdrawals } from './bankWithdrawals.ts';
import { card } from './card.ts';
import { circle } from './circle.ts';
import { identityVendors } from './identityVendors.ts';
import { invest } from './invest.ts';
import { kyc } from './kyc.ts';
import { nft } from './nft.ts';
import { openBanking } from './openBanking.ts';
import { paymentServices } from './paymentServices.ts';
import { quotes } from './quotes.ts';
import { recurring } from './recurring.ts';
import { rewards } from './rewards.ts';
import { settings } from './settings.ts';
import { signInVendors } from './signInVendors.ts';
import { support } from './support.ts';
import { wallet } from './wallet.ts';
import { wires } from './wires.ts';
import { withdraw } from './withdraw.ts';

/** Where several areas could answer, the first one does. */
const areas = [
  captchas,
  signInVendors,
  account,
  invest,
  quotes,
  recurring,
  wallet,
  applications,
  kyc,
  identityVendors,
  circle,
  bankWithdrawals,
  wires,
  paymentServices,
  openBanking,
  withdraw,
  nft,
  rewards,
  card,
  settings,
  support,
];

/**
 * The exchange of one region. Each of its areas has a file of its own, and finds ready what all of them share:
 *
 * - `ledger.ts`: `enter`, `payOut`, `receive`, `checkFunds`, `balanceOf`, `historyOf`. Whatever moves money stands there.
 * - `mail.ts`: `sendCode`, `takeCode`, and `checkFactor` for the second factor. Check all else before the code.
 * - `api.ts`: `kept` for plain answers of an account, `change` and `changeUser` for the account itself.
 * - `vendorPage.ts`: pages of somebody else's, with a button for each way they can end.
 * - `sandbox.office` for what a person decides, `sandbox.chores` for what happens by itself as time goes on.
 *
 * What takes time goes by `sandbox.now()`, never by a timer: tests move the clock on.
 */
export function exchange(sandbox: Sandbox, region: Region) {
  const api: Exchange = { everyone: exchangeApi(sandbox), signedIn: signedInApi(sandbox), region };
  for (const area of areas) area(api, sandbox);
  return api.everyone.route('/', api.signedIn);
}
