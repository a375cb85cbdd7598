/*
 * Builds the list of coins and currencies that the market starts from, once, when the module
 * loads. Two text tables are split into rows and turned into seeds; three special cases and 340
 * invented coins stand between them. The symbols of both tables are collected before any coin is
 * invented, so that none of them is used again. Invented coins take their values from `hash` of a
 * running number and a salt, with a different salt for each property so that these do not move
 * together.
 */
import { hash } from './noise.ts';

/** What the market starts from. Prices in US dollars; `change` is the last day's, in percent. */
export interface Seed {
  id: string;
  symbol: string;
  name: string;
  /**
   * Six hex digits without a leading "#".
   */
  color: string;
  /**
   * 0 for the coin that is traded nowhere, so check before dividing by it.
   */
  price: number;
  change: number;
  /**
   * In single coins, though the table gives millions: 19.715 there becomes 19,715,000. Currencies
   * have 0.
   */
  supply: number;
  /**
   * In US dollars, not millions; 0 for currencies.
   */
  volume: number;
  /** Typical move of a day, as a fraction. */
  swing: number;
  fiat?: boolean;
  /**
   * Set for currencies only, together with `fiat`.
   */
  sign?: string;
  /** Listed this many days ago; the others have eight years behind them. */
  days?: number;
  /** Known, but traded nowhere. */
  unlisted?: boolean;
}

// symbol, name, colour, price, change %, supply in millions, volume in millions
const famous = `
BTC|Bitcoin|f7931a|67412.38|1.84|19.715|28410
ETH|Ethereum|627eea|3482.16|2.41|120.18|15270
USDT|Tether|26a17b|1|0.01|112450|46120
BNB|BNB|f3ba2f|587.34|-0.62|147.58|1740
SOL|Solana|66f9a1|152.74|-1.27|462.35|2930
USDC|USD Coin|2775ca|1|-0.01|34360|6180
XRP|XRP|23292f|0.5218|0.44|55580|1120
DOGE|Dogecoin|c2a633|0.1247|-2.18|144900|986
TON|Toncoin|0098ea|7.214|1.12|2450|312
ADA|Cardano|0033ad|0.3914|-0.87|35750|298
TRX|TRON|ef0027|0.1306|0.35|87210|344
AVAX|Avalanche|e84142|27.36|-0.66|394.2|271
SHIB|Shiba Inu|ffa409|0.00001738|-3.05|589260000|402
DOT|Polkadot|e6007a|6.08|0.91|1420|184
LINK|Chainlink|2a5ada|14.62|0.83|608.1|296
BCH|Bitcoin Cash|8dc351|392.17|1.46|19.73|241
NEAR|NEAR Protocol|17c8a0|5.314|3.22|1090|287
UNI|Uniswap|ff007a|9.847|-1.94|599.9|176
LTC|Litecoin|345d9d|74.29|0.28|74.72|338
DAI|Dai|f5ac37|1|0|5350|312
MATIC|Polygon|8247e5|0.5712|-0.42|9900|203
PEPE|Pepe|3d8130|0.00001164|-4.71|420690000|917
ICP|Internet Computer|29abe2|8.72|1.73|465.1|78
ETC|Ethereum Classic|328332|23.48|0.57|147.6|142
APT|Aptos|06f7f7|7.13|-1.12|453.2|121
XMR|Monero|ff6600|166.81|0.74|18.44|62
XLM|Stellar|14b6e7|0.0917|0.19|29050|58
FIL|Filecoin|0090ff|4.517|-0.93|566.8|134
ATOM|Cosmos|2e3148|6.842|0.66|390.9|108
HBAR|Hedera|3a3a3a|0.0784|-1.38|35740|49
ARB|Arbitrum|28a0f0|0.8136|2.05|2900|198
VET|VeChain|15bdff|0.02614|-0.31|80990|38
MKR|Maker|1aab9b|2438.6|1.08|0.9289|71
OP|Optimism|ff0420|1.842|2.87|1120|163
INJ|Injective|00a3ff|24.91|-2.44|97.1|112
GRT|The Graph|6747ed|0.2019|1.25|9490|54
AAVE|Aave|b6509e|94.37|3.41|14.88|97
ALGO|Algorand|5a5a5a|0.1382|-0.74|8190|33
RUNE|THORChain|0cbba4|4.18|-1.83|334.9|119
FTM|Fantom|1969ff|0.5934|0.97|2800|126
THETA|Theta Network|2ab8e6|1.512|-0.54|1000|19
SAND|The Sandbox|04adef|0.3321|-1.46|2290|42
MANA|Decentraland|ff2d55|0.3418|-0.88|1910|31
XTZ|Tezos|2c7df7|0.7893|0.33|984.1|17
AXS|Axie Infinity|0055d5|6.024|-1.17|145.6|36
EOS|EOS|443f54|0.5817|0.12|1130|68
FLOW|Flow|00ef8b|0.6142|-0.49|1510|23
EGLD|MultiversX|23f7dd|31.47|0.86|27.12|18
CRV|Curve DAO|a5a4ce|0.2894|-3.62|1230|94
SNX|Synthetix|00d1ff|1.913|1.31|327.8|27
COMP|Compound|00d395|51.26|2.19|8.51|38
ZEC|Zcash|ecb244|22.84|0.41|15.61|45
DASH|Dash|008ce7|25.13|-0.27|11.85|39
KSM|Kusama|5c5c5c|20.47|0.68|15.17|9
BAT|Basic Attention Token|ff5000|0.1973|-0.36|1490|14
1INCH|1inch|94a6c3|0.3862|1.02|1260|22
ENJ|Enjin Coin|7866d5|0.1764|-0.95|1750|12
LRC|Loopring|1c60ff|0.1698|0.73|1370|17
ZRX|0x Protocol|302c2c|0.3571|1.64|848|24
YFI|yearn.finance|006ae3|6182.4|-1.09|0.03345|16
SUSHI|SushiSwap|fa52a0|0.7426|-2.08|245.1|29
GALA|Gala|1b1b1b|0.02347|-1.71|34810|96
`;
// symbol, name, sign, dollars for one, change %
const fiat = `
USD|US Dollar|$|1|0
EUR|Euro|€|1.0842|0.12
GBP|British Pound|£|1.2718|0.08
JPY|Japanese Yen|¥|0.0063694|-0.21
AUD|Australian Dollar|A$|0.6648|0.17
CAD|Canadian Dollar|CA$|0.7312|0.05
CHF|Swiss Franc|CHF|1.1126|0.09
CNY|Chinese Yuan|CN¥|0.1376|-0.02
INR|Indian Rupee|₹|0.01198|0.01
KRW|South Korean Won|₩|0.0007214|-0.11
BRL|Brazilian Real|R$|0.1841|-0.34
MXN|Mexican Peso|MX$|0.05462|0.26
TRY|Turkish Lira|₺|0.03051|-0.08
SGD|Singapore Dollar|S$|0.7389|0.04
HKD|Hong Kong Dollar|HK$|0.1281|0
NZD|New Zealand Dollar|NZ$|0.6127|0.13
SEK|Swedish Krona|kr|0.09514|0.22
NOK|Norwegian Krone|kr|0.09387|0.18
DKK|Danish Krone|kr|0.1453|0.11
PLN|Polish Zloty|zł|0.2517|0.19
CZK|Czech Koruna|Kč|0.04334|0.07
HUF|Hungarian Forint|Ft|0.002741|0.15
ZAR|South African Rand|R|0.05478|-0.29
ILS|Israeli Shekel|₪|0.2674|0.06
AED|UAE Dirham|AED|0.2723|0
THB|Thai Baht|฿|0.02731|0.03
IDR|Indonesian Rupiah|Rp|0.00006118|-0.05
PHP|Philippine Peso|₱|0.01707|0.02
VND|Vietnamese Dong|₫|0.00003929|-0.01
UAH|Ukrainian Hryvnia|₴|0.02468|-0.04
ARS|Argentine Peso|AR$|0.001097|-0.12
RUB|Russian Ruble|₽|0.01134|0.31
`;

/**
 * The trim removes the line breaks at both ends of a table, which would otherwise become empty
 * rows. All cells stay text until the caller converts them. The type promises seven cells, but
 * currency rows have five, so only the first five may be read there.
 */
const rows = (table: string) =>
  table
    .trim()
    .split('\n')
    .map((line) => line.split('|') as [string, string, string, string, string, string, string]);
const million = 1_000_000;
/**
 * Coins that hold to the dollar: they swing by 0.0003 a day, where other coins of the table get
 * 0.022 or 0.032.
 */
const steady = new Set(['USDT', 'USDC', 'DAI']);

/**
 * 16 beginnings and 14 endings make 224 words. Adding, removing or moving an entry changes which
 * word a number gets, and so the symbols and ids of invented coins.
 */
const starts = ['Al', 'Bri', 'Ce', 'Do', 'Ely', 'Fa', 'Gry', 'Hel', 'Io', 'Ju', 'Kro', 'Lu', 'Me', 'No', 'Or', 'Py'];
const ends = ['dra', 'lio', 'mint', 'nova', 'pex', 'quil', 'ron', 'sera', 'tis', 'vane', 'wick', 'xia', 'yon', 'zor'];
/**
 * The empty suffix stands here twice, so two of the six choices leave the bare word as the name.
 */
const kinds = ['', '', ' Network', ' Protocol', ' Finance', ' Token'];

/** Made-up small coins, for lists that have to scroll. Their names, prices and sizes follow from their number alone. */
function small(count: number, taken: Set<string>): Seed[] {
  const made: Seed[] = [];
  // `n` counts attempts and `made.length` counts successes, so a skipped symbol costs a number but
  // no rank. The loop ends only when enough symbols are found: 224 words cut to three lengths give
  // at most 672, which bounds `count`.
  for (let n = 0; made.length < count; n++) {
    // The index stays inside the list as long as `hash` gives at least 0 and less than 1.
    const pick = <T>(list: T[], salt: number) => list[Math.floor(hash(n, salt) * list.length)] as T;
    const word = `${pick(starts, 1)}${pick(ends, 2)}`;
    // Cuts the word to 3, 4 or 5 letters in turn: "Brinova" at n = 4 has 4 % 3 = 1 and becomes
    // "BRIN".
    const symbol = word.toUpperCase().slice(0, 3 + (n % 3));
    if (taken.has(symbol)) continue;
    // Changes the caller's set, which also keeps invented coins from repeating each other's
    // symbols.
    taken.add(symbol);
    // Sizes fall off with the rank, prices spread over nine powers of ten.
    const cap = 210 * million * 0.982 ** made.length;
    // The exponent runs from -5 up to 2: a hash of 0 gives 0.00001, 0.5 gives 0.03162, and values
    // near 1 come close to 100.
    const price = Number((10 ** (hash(n, 3) * 7 - 5)).toPrecision(4));
    // `cap` is price times supply: 210 million dollars for the first coin, 1.8 % less for each one
    // after it, about 0.44 million for the 340th. Supply is derived from it, so a low price means
    // many coins and the ranking holds whatever the price. Volume is 1 to 13 % of `cap`, and the
    // day's change lies between -8 and 8 %.
    made.push({
      id: symbol.toLowerCase(),
      symbol,
      name: word + pick(kinds, 4),
      color: Math.floor(hash(n, 5) * 0xffffff)
        .toString(16)
        .padStart(6, '0'),
      price,
      change: Number((hash(n, 6) * 16 - 8).toFixed(2)),
      supply: cap / price,
      volume: cap * (0.01 + hash(n, 7) * 0.12),
      swing: 0.03 + hash(n, 8) * 0.04,
    });
  }
  return made;
}

/** In order of rank; the currencies last. */
export const seeds: Seed[] = [
  ...rows(famous).map(([symbol, name, color, price, change, supply, volume]) => ({
    id: symbol.toLowerCase(),
    symbol,
    name,
    color,
    price: Number(price),
    change: Number(change),
    supply: Number(supply) * million,
    volume: Number(volume) * million,
    swing: steady.has(symbol) ? 0.0003 : symbol === 'BTC' ? 0.022 : 0.032,
  })),
  // Three that charts and forms have to cope with: listed three days ago, never moving, and traded nowhere.
  ...[
    { symbol: 'YOUNG', name: 'Youngling', color: '7bc67b', price: 0.4182, change: 12.4, swing: 0.09, days: 3 },
    { symbol: 'FLAT', name: 'Flatline', color: '8c8c9a', price: 2.5, change: 0, swing: 0 },
    { symbol: 'SOON', name: 'Soonish', color: 'b48ead', price: 0, change: 0, swing: 0, unlisted: true },
  ].map((coin) => ({ id: coin.symbol.toLowerCase(), supply: 4 * million, volume: 90_000, ...coin })),
  ...small(340, new Set([...rows(famous), ...rows(fiat)].map(([symbol]) => symbol))),
  ...rows(fiat).map(([symbol, name, sign, price, change]) => ({
    id: symbol.toLowerCase(),
    symbol,
    name,
    color: '5b6b8c',
    price: Number(price),
    change: Number(change),
    supply: 0,
    volume: 0,
    swing: symbol === 'USD' ? 0 : 0.004,
    fiat: true,
    sign,
  })),
];
