import type { Sandbox } from '../context.ts';
import type { Region } from '../records.ts';
import { account } from './account.ts';
import { type Exchange, exchangeApi, signedInApi } from './api.ts';
import { card } from './card.ts';
import { deposit } from './deposit.ts';
import { invest } from './invest.ts';
import { kyc } from './kyc.ts';
import { nft } from './nft.ts';
import { rewards } from './rewards.ts';
import { settings } from './settings.ts';
import { support } from './support.ts';
import { wallet } from './wallet.ts';
import { withdraw } from './withdraw.ts';

/** Where several areas could answer, the first one does. */
const areas = [account, invest, wallet, kyc, deposit, withdraw, nft, rewards, card, settings, support];

/** The exchange of one region. Each of its areas has a file of its own. */
export function exchange(sandbox: Sandbox, region: Region) {
  const api: Exchange = { everyone: exchangeApi(sandbox), signedIn: signedInApi(sandbox), region };
  for (const area of areas) area(api, sandbox);
  return api.everyone.route('/', api.signedIn);
}
