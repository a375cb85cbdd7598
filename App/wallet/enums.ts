// The texts are those of the exchange.

/** The currencies in which the exchange takes deposits. */
export const TovraDepositSupportedFiats = {
  AUD: 'AUD',
  ARS: 'ARS',
  BRL: 'BRL',
  CAD: 'CAD',
  CHF: 'CHF',
  EUR: 'EUR',
  GBP: 'GBP',
  GHS: 'GHS',
  HKD: 'HKD',
  JPY: 'JPY',
  SGD: 'SGD',
  USD: 'USD',
} as const;
export type TovraDepositSupportedFiats = (typeof TovraDepositSupportedFiats)[keyof typeof TovraDepositSupportedFiats];

/** The networks by which coins come and go. */
export const WalletMethod = {
  ARB: 'arbitrum',
  BCH: 'bch',
  BCHA: 'bcha',
  BSC: 'bsc',
  BEP2: 'bep2',
  BTC: 'btc',
  DOGE: 'doge',
  DOT: 'dot',
  ETH: 'eth',
  ERC20: 'erc20',
  HECO: 'heco',
  FTM: 'ftm',
  LTC: 'ltc',
  MOB: 'mob',
  OMNI: 'omni',
  OTHER: 'other',
  POLYGON: 'polygon',
  SOL: 'sol',
  TOMO: 'tomo',
  TRX: 'trx',
  XRP: 'xrp',
} as const;
export type WalletMethod = (typeof WalletMethod)[keyof typeof WalletMethod];
