// The texts are those of the exchange.

/** The smallest amount of a coin that counts. */
export const DUST_THRESHOLD = 1e-8;

/** How many days an ACH deposit takes to land. */
export const TOVRA_ACH_LAND_DAYS = 5;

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
/**
 * Type and object share one name: where a type is expected it means the union of the values,
 * elsewhere the object itself. A new entry above widens the union by itself. Key and value have to
 * stay equal, since `canOnlyComeIn` looks a coin's id up among the keys.
 */
export type TovraDepositSupportedFiats = (typeof TovraDepositSupportedFiats)[keyof typeof TovraDepositSupportedFiats];

/** The currencies that the exchange pays out. */
export const TovraWithdrawSupportedFiats = {
  AUD: 'AUD',
  ARS: 'ARS',
  BRL: 'BRL',
  CAD: 'CAD',
  CHF: 'CHF',
  EUR: 'EUR',
  GBP: 'GBP',
  HKD: 'HKD',
  JPY: 'JPY',
  SGD: 'SGD',
  USD: 'USD',
} as const;
/**
 * GHS is in the list of deposits but not in this one, and for that reason its page shows a notice
 * in place of the withdraw button. A currency added to the deposits alone would get the same
 * notice.
 */
export type TovraWithdrawSupportedFiats =
  (typeof TovraWithdrawSupportedFiats)[keyof typeof TovraWithdrawSupportedFiats];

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
/**
 * The union holds the values, such as "arbitrum", and not the keys, such as "ARB". The record
 * below is keyed by it, so a new network without a chain does not compile. Several networks share
 * a chain, "eth" and "erc20" both being on Ethereum, so a chain's name does not lead back to one
 * network.
 */
export type WalletMethod = (typeof WalletMethod)[keyof typeof WalletMethod];

/** The chain that carries a network. */
export const WalletMethodToBlockchainName: Record<WalletMethod, string> = {
  arbitrum: 'Arbitrum',
  bch: 'Bitcoin Cash',
  bcha: 'Bitcoin ABC',
  bsc: 'Binance Chain',
  bep2: 'Binance Chain',
  btc: 'Bitcoin',
  doge: 'Dogecoin',
  dot: 'Polkadot',
  eth: 'Ethereum',
  erc20: 'Ethereum',
  heco: 'Huobi HECO chain',
  ftm: 'Fantom',
  ltc: 'Litecoin',
  mob: 'MobileCoin',
  omni: 'Bitcoin',
  other: 'Other',
  polygon: 'Polygon',
  sol: 'Solana',
  tomo: 'TomoChain',
  trx: 'TRON',
  xrp: 'XRP',
};

/** The frames of the wallet's value chart. */
export const PortfolioTimeframes = {
  '1D': '1D',
  '1W': '1W',
  '1M': '1M',
  '1Y': '1Y',
} as const;
/**
 * A new frame needs its limit below, or the record does not compile. The limit is the number of
 * hours plus one for the start: a week is 7 × 24 + 1 = 169, a year 365 × 24 + 1 = 8761.
 */
export type PortfolioTimeframes = (typeof PortfolioTimeframes)[keyof typeof PortfolioTimeframes];

/** How many hourly values each frame needs, its start included. */
export const PortfolioTimeframeLimit: Record<PortfolioTimeframes, number> = {
  '1D': 25,
  '1W': 169,
  '1M': 731,
  '1Y': 8761,
};

/** The kinds of entries in a history. The exchange may add others. */
export const TovraTransactionType = {
  CIRCLE_CARD_DEPOSIT: 'circleCardDeposit',
  COLLATERAL_CONVERSION: 'collateralConversion',
  CONVERT: 'convert',
  DEPOSIT: 'deposit',
  INCOMING_TRANSFER: 'incomingTransfer',
  ORDER: 'order',
  WITHDRAWAL: 'withdrawal',
  FIAT_DEPOSIT: 'fiatDeposit',
  FIAT_WITHDRAWAL: 'fiatWithdrawal',
  OUTGOING_TRANSFER: 'outgoingTransfer',
  CIRCLE_ACH_DEPOSIT: 'circleAchDeposit',
  CIRCLE_ACH_WITHDRAW: 'circleAchWithdrawal',
  PAYPAL_DEPOSIT: 'paypalDeposit',
  NUVEI_DEPOSIT: 'nuveiDeposit',
} as const;
/**
 * The union is checked at compile time only. An entry from the exchange can carry a kind outside
 * of it, so code that branches on the kind needs a way out for the rest.
 */
export type TovraTransactionType = (typeof TovraTransactionType)[keyof typeof TovraTransactionType];

export const TovraCryptoDepositStatus = {
  UNCONFIRMED: 'unconfirmed',
  PENDING_REVIEW: 'pending_review',
  CONFIRMED: 'confirmed',
  CANCELLED: 'cancelled',
} as const;
export type TovraCryptoDepositStatus = (typeof TovraCryptoDepositStatus)[keyof typeof TovraCryptoDepositStatus];

/**
 * The spelling is mixed, "earlyCredited" beside "pending_review". These texts are compared as they
 * are, so making them uniform would break the match with what the exchange sends.
 */
export const TovraFiatDepositStatus = {
  INITIATED: 'initiated',
  EARLY_CREDITED: 'earlyCredited',
  PROCESSING: 'processing',
  PENDING_REVIEW: 'pending_review',
  REVERSED: 'reversed',
  COMPLETE: 'complete',
  CANCELLED: 'cancelled',
} as const;
export type TovraFiatDepositStatus = (typeof TovraFiatDepositStatus)[keyof typeof TovraFiatDepositStatus];

/** Of a deposit in the history. The payment behind it spells the same state as `CirclePaymentStatus` has it. */
export const TovraAchDepositStatus = {
  NEEDS_CONFIRMATION: 'needsConfirmation',
  CANCELLED: 'cancelled',
} as const;
export type TovraAchDepositStatus = (typeof TovraAchDepositStatus)[keyof typeof TovraAchDepositStatus];

/**
 * The last state is "completed" here, but "complete" for fiat deposits and for withdrawals.
 */
export const TovraPaypalStatus = {
  REFUNDED: 'refunded',
  PENDING: 'pending',
  CREDITED: 'credited',
  COMPLETED: 'completed',
} as const;
export type TovraPaypalStatus = (typeof TovraPaypalStatus)[keyof typeof TovraPaypalStatus];

export const TovraWithdrawalStatus = {
  REQUESTED: 'requested',
  PENDING_REVIEW: 'pending_review',
  PROCESSING: 'processing',
  SENT: 'sent',
  COMPLETE: 'complete',
  CANCELLED: 'cancelled',
  FAILED: 'failed',
} as const;
export type TovraWithdrawalStatus = (typeof TovraWithdrawalStatus)[keyof typeof TovraWithdrawalStatus];

/**
 * Not interchangeable with `TovraWithdrawalStatus`: this one has "landed" but neither "sent" nor
 * "failed", and its key for "requested" is `REQUEST`.
 */
export const TovraFiatWithdrawalStatus = {
  REQUEST: 'requested',
  PENDING_REVIEW: 'pending_review',
  PROCESSING: 'processing',
  COMPLETE: 'complete',
  LANDED: 'landed',
  CANCELLED: 'cancelled',
} as const;
export type TovraFiatWithdrawalStatus = (typeof TovraFiatWithdrawalStatus)[keyof typeof TovraFiatWithdrawalStatus];

/** Of a payment with the debit card. */
export const TovraSwipeTransactionStatus = {
  PENDING: 'pending',
  DECLINED: 'declined',
  COMPLETED: 'complete',
} as const;
/**
 * The key `COMPLETED` stands for "complete" here and for "completed" in `TovraPaypalStatus`, so
 * the constant of one does not match the status of the other.
 */
export type TovraSwipeTransactionStatus =
  (typeof TovraSwipeTransactionStatus)[keyof typeof TovraSwipeTransactionStatus];

/**
 * "complete" and "closed" are separate states, so a check for one of them misses the other.
 */
export const TovraOrderStatus = {
  NEW: 'new',
  OPEN: 'open',
  CONFIRMED: 'confirmed',
  COMPLETE: 'complete',
  CLOSED: 'closed',
} as const;
export type TovraOrderStatus = (typeof TovraOrderStatus)[keyof typeof TovraOrderStatus];

export const JapanBankStatus = {
  REJECTED: 'rejected',
  REQUESTED: 'requested',
  APPROVED: 'approved',
} as const;
export type JapanBankStatus = (typeof JapanBankStatus)[keyof typeof JapanBankStatus];

/** Of an account at PaySafe. Only a ready one can be used. */
export const TovraGatewayAccountStatus = {
  DENIED: 'denied',
  MANUAL: 'manual',
  PENDING: 'pending',
  PROCESSING: 'processing',
  READY: 'ready',
  NONE: 'none',
} as const;
/**
 * "none" is a text like the others and therefore truthy: compare with `READY` instead of testing
 * whether a status is there.
 */
export type TovraGatewayAccountStatus = (typeof TovraGatewayAccountStatus)[keyof typeof TovraGatewayAccountStatus];

/**
 * Written in capitals, unlike the other statuses here: "PROCESSING" does not equal the
 * "processing" of a deposit or withdrawal.
 */
export const WyreOrderProcessingStatus = {
  RUNNING_CHECKS: 'RUNNING_CHECKS',
  PROCESSING: 'PROCESSING',
  COMPLETE: 'COMPLETE',
  FAILED: 'FAILED',
} as const;
export type WyreOrderProcessingStatus = (typeof WyreOrderProcessingStatus)[keyof typeof WyreOrderProcessingStatus];

/** Of a payment from a linked bank account or card. */
export const CirclePaymentStatus = {
  NOT_SUBMITTED: 'not_submitted',
  CANCELLED: 'cancelled',
  SUBMITTING: 'submitting',
  PENDING: 'pending',
  CONFIRMED: 'confirmed',
  PAID: 'paid',
  FAILED: 'failed',
  REVERSED: 'reversed',
  NEEDS_CONFIRMATION: 'needs_confirmation',
} as const;
/**
 * "needs_confirmation" does not equal the "needsConfirmation" of `TovraAchDepositStatus`, whereas
 * "cancelled" is the same in both. A comparison across the two would thus work for one state and
 * fail for the other.
 */
export type CirclePaymentStatus = (typeof CirclePaymentStatus)[keyof typeof CirclePaymentStatus];

/** Of a linked bank account. */
export const ACHAccountStatus = {
  REJECTED: 'rejected',
  NEEDS_ACTION: 'needsAction',
  PENDING: 'pending',
  APPROVED: 'approved',
} as const;
/**
 * Here the compound word is in camel case, "needsAction", while the payments above use
 * underscores.
 */
export type ACHAccountStatus = (typeof ACHAccountStatus)[keyof typeof ACHAccountStatus];

/** The ways a wire leaves. */
export const FiatWireWithdraws = {
  BRAZILIAN_WIRE: 'brazilian_wire',
  WIRE: 'wire',
  WIRE_INTERNATIONAL: 'wire_international',
} as const;
export type FiatWireWithdraws = (typeof FiatWireWithdraws)[keyof typeof FiatWireWithdraws];

/**
 * In small letters, whereas `SIDES` has capitals. `tovraConvertSide` takes the one and returns the
 * other, and may turn the side around: a "buy" of BTC with USD becomes "SELL" when seen from USD.
 */
export const TovraTransactionSide = {
  BUY: 'buy',
  SELL: 'sell',
} as const;
export type TovraTransactionSide = (typeof TovraTransactionSide)[keyof typeof TovraTransactionSide];

export const TovraOrderType = {
  LIMIT: 'limit',
  MARKET: 'market',
  OTC: 'otc',
} as const;
export type TovraOrderType = (typeof TovraOrderType)[keyof typeof TovraOrderType];

export const TransactionLiquidity = {
  MAKER: 'maker',
  TAKER: 'taker',
} as const;
export type TransactionLiquidity = (typeof TransactionLiquidity)[keyof typeof TransactionLiquidity];

/** The tracker's kinds of transactions. */
export const TransactionType = {
  BUY: 'BUY',
  SELL: 'SELL',
  TRANSFER: 'TRANSFER',
} as const;
/**
 * "BUY" and "SELL" differ from the "buy" and "sell" of `TovraTransactionSide` in case, so the two
 * kinds of records cannot be compared without converting them.
 */
export type TransactionType = (typeof TransactionType)[keyof typeof TransactionType];

/** Where a withdrawal can be said to go, in the order of the list. */
export const Exchanges = {
  bitbank: 'bitbank',
  bitfinex: 'Bitfinex',
  bitflyer: 'bitFlyer',
  bitocean: 'BITOCEAN',
  bitpointJapan: 'Bitpoint Japan',
  btcBox: 'BTCBox',
  bybit: 'Bybit',
  coinbase: 'Coinbase',
  coinbest: 'CoinBest',
  coinbook: 'coinbook',
  coincheck: 'Coincheck',
  coinTrade: 'CoinTrade',
  cryptoGarage: 'Crypto Garage',
  decurret: 'Decurret',
  digitalAssetMarkets: 'Digital Asset Markets',
  dmmBitcoin: 'DMM Bitcoin',
  exiaDigitalAsset: 'Exia Digital Asset',
  fxCoin: 'FXcoin',
  gaia: 'Gaia',
  gateIo: 'Gate.io',
  gmoCoin: 'GMO Coin',
  huobiJapan: 'Huobi Japan',
  krakenJapan: 'Kraken Japan',
  lineBitmax: 'LINE BITMAX',
  brindle: 'Brindle',
  okCoinJapan: 'OK Coin Japan',
  rakutenWallet: 'Rakuten Wallet',
  sbiVcTrade: 'SBI VC Trade',
  sebc: 'SEBC',
  tokyoHash: 'Tokyo Hash',
  upbit: 'Upbit',
  zaif: 'Zaif',
  other: 'Other',
} as const;
/**
 * Objects keep their text keys in the order in which they were written, so a new entry belongs
 * where it should appear in the list, with `other` staying at the end. The union is made of the
 * names, such as "Gate.io", and not of the keys, such as `gateIo`.
 */
export type Exchanges = (typeof Exchanges)[keyof typeof Exchanges];
