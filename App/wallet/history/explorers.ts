import { lookUp } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import type { WalletMethod } from '../enums.ts';

const { explorers } = environment;

/** By network: the explorer that knows it, and where its transactions lie there. */
const places: Partial<Record<WalletMethod, readonly [site: string, path: string]>> = {
  arbitrum: [explorers.arbitrum, 'txs'],
  eth: [explorers.ethereum, 'tx'],
  erc20: [explorers.ethereum, 'tx'],
  btc: [explorers.general, 'bitcoin/transaction'],
  bch: [explorers.general, 'bitcoin-cash/transaction'],
  ltc: [explorers.general, 'litecoin/transaction'],
  doge: [explorers.general, 'dogecoin/transaction'],
  xrp: [explorers.general, 'ripple/transaction'],
  omni: [explorers.omni, 'tx'],
  bep2: [explorers.bep2, 'tx'],
  bsc: [explorers.bsc, 'tx'],
  heco: [explorers.heco, 'tx'],
  ftm: [explorers.fantom, 'tx'],
  polygon: [explorers.polygon, 'tx'],
  tomo: [explorers.tomo, 'txs'],
  sol: [explorers.solana, 'tx'],
  trx: [explorers.tron, '#/transaction'],
  dot: [explorers.polkadot, 'polkadot/transaction'],
};

/** Where a transaction can be looked up; undefined before it is on the chain, and for chains that nobody explores. */
export function getExplorerUrl(method: WalletMethod | undefined, txid: string | undefined): string | undefined {
  const [site, path] = lookUp(places, method) ?? [];
  return site && txid ? `${site}/${path}/${encodeURIComponent(txid)}` : undefined;
}
