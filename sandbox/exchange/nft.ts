import type { Sandbox } from '../context.ts';
import { type Exchange, kept } from './api.ts';

export function nft(api: Exchange, sandbox: Sandbox) {
  kept(api, sandbox, { '/api/nft/balances': [] });
}
