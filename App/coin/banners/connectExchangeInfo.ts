export interface ConnectExchangeInfo {
  color: string;
  /** On the media server. */
  logo: string;
}

/** The exchanges with a button of their own, by slug. */
const exchanges: Record<string, ConnectExchangeInfo> = {
  binance: { color: '#F3BA2F', logo: 'binance_logo_white.png' },
  bitfinex: { color: '#709B30', logo: 'bitfinex_logo_white.png' },
  bittrex: { color: '#0082D7', logo: 'bittrex_logo_white.png' },
  coinbase: { color: '#1652F0', logo: 'coinbase_logo_white.png' },
  coinbasepro: { color: '#347EF7', logo: 'coinbasepro_logo_white.png' },
  hitbtc: { color: '#00445C', logo: 'hitbtc_logo.png' },
  kraken: { color: '#49A7F8', logo: 'kraken_logo_white.png' },
  kucoin: { color: '#3F96E1', logo: 'kucoin_logo_white.png' },
  okex: { color: '#081937', logo: 'okex_logo.png' },
  poloniex: { color: '#188280', logo: 'poloniex_logo.png' },
};

export const connectExchangeInfo: Readonly<Record<string, ConnectExchangeInfo | undefined>> = Object.freeze(exchanges);
