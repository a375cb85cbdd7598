import type { Sandbox } from '../context.ts';
import type { Exchange } from './api.ts';
import { linkedBanks } from './linkedBanks.ts';
import { linkedCards } from './linkedCards.ts';
import { payments } from './payments.ts';

/** Linked banks and cards, and the dollars that come from them. */
export function circle(api: Exchange, sandbox: Sandbox) {
  const pay = payments(api, sandbox);
  linkedBanks(api, sandbox, pay);
  linkedCards(api, sandbox, pay);
}
