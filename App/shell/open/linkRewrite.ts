import { lookUp } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import { decode, escapeForPattern, siteStarts } from '../../core/webLinks.ts';

export type Pairs = Record<string, string>;

/**
 * Undefined when a name stands twice, unless it may: of two amounts or addresses one reader takes the first, and another
 * the last.
 */
export function readPairs(query: string, mayRepeat?: string): Pairs | undefined {
  const pairs: Pairs = {};
  for (const pair of query.split('&')) {
    const [name = '', ...value] = pair.split('=');
    const key = decode(name);
    if (Object.hasOwn(pairs, key) && key !== mayRepeat) return undefined;
    if (key) pairs[key] = decode(value.join('='));
  }
  return pairs;
}

/**
 * Links are decoded as a whole before their pairs are read, so "&", "#", "%" and "+" inside a value are escaped twice:
 * a street called "M&T #5" must arrive as it was.
 */
const write = (value: string) => encodeURIComponent(value).replace(/%(?=26|23|25|2B)/g, '%25');
const writePairs = (pairs: Pairs) =>
  Object.entries(pairs)
    .map(([key, value]) => `${write(key)}=${write(value)}`)
    .join('&');

/** The link handling decodes the whole link once, and reads its pairs then. */
export const encodeDeepLink = (link: string) => link.replaceAll('&', '%26');

const sites = siteStarts.map((start) => new RegExp(`${start}/?([^?#]*)(\\?[^#]*)?(?:#.*)?$`, 'i'));

interface WebLink {
  /** The parts of the path behind its first segment. */
  parts: string[];
  rest: string;
  query: string;
  pairs: Pairs;
}

/** One way in: for a part that holds `word`, and pairs that must be there, the path and the pairs that go along. */
interface Rule {
  word: RegExp;
  needs?: string[];
  needsOneOf?: string[];
  path: string;
  takes: string[];
}

const tradingRules: Rule[] = [
  {
    word: /add_address/i,
    needs: ['address', 'addressName', 'code', 'coin'],
    needsOneOf: ['wallet', 'remove'],
    path: 'add_address',
    takes: ['address', 'addressName', 'code', 'coin', 'tag', 'remove', 'wallet'],
  },
  { word: /enable_whitelist/i, path: 'enable_whitelist', takes: ['code'] },
  { word: /add_card/i, path: 'add_card', takes: ['code'] },
  {
    word: /withdraw_crypto/i,
    needs: ['address', 'code', 'coin'],
    path: 'withdraw_crypto',
    takes: [
      'address',
      'code',
      'coin',
      'size',
      'tag',
      'nftId',
      'method',
      'savedAddressId',
      'saveAddress',
      'addressName',
    ],
  },
  {
    word: /withdraw_fiat_ach/i,
    // Yen go to an account that only the app can name. Whoever taps that link stays where the code is typed.
    needs: ['code', 'coin', 'size'],
    path: 'withdraw_fiat_ach',
    takes: ['achAccountId', 'code', 'coin', 'size'],
  },
  {
    word: /withdraw_fiat_wire/i,
    needs: ['code', 'coin', 'remove', 'size'],
    needsOneOf: ['instructions', 'address', 'savedAddressId'],
    path: 'withdraw_fiat_wire',
    takes: ['code', 'coin', 'size', 'instructions', 'remove', 'address', 'savedAddressId'],
  },
];

const userRules: Rule[] = [
  { word: /confirm-email/i, needs: ['token'], path: 'verify_email', takes: ['deeplink', 'remove', 'token'] },
  { word: /login/i, path: 'login', takes: ['code', 'remove', 'attribution'] },
  {
    word: /password-reset/i,
    needs: ['token'],
    path: 'reset_password',
    takes: ['remove', 'token', 'vl', 'region', 'email'],
  },
  { word: /referral/i, path: 'referral', takes: ['code'] },
  { word: /change_mfa/i, path: 'change_mfa', takes: ['code'] },
  { word: /confirm_deposit/, path: 'confirm_deposit', takes: ['code'] },
  { word: /approve_device/, path: 'approve_device', takes: ['code'] },
];

const pick = (pairs: Pairs, keys: string[]): Pairs =>
  Object.fromEntries(keys.flatMap((key) => (pairs[key] === undefined ? [] : [[key, pairs[key]]])));

function applyRules(rules: Rule[], { parts: [part = ''], pairs }: WebLink): string | undefined {
  const rule = rules.find(
    ({ word, needs = [], needsOneOf }) =>
      word.test(part) && needs.every((key) => pairs[key]) && (!needsOneOf || needsOneOf.some((key) => pairs[key])),
  );
  return rule && `${rule.path}?${writePairs(pick(pairs, rule.takes))}`;
}

const signalLink = ({ parts: [, what = '', id] }: WebLink) =>
  /signal/i.test(what) && id ? `signal?signalId=${id}` : undefined;

function tradingLink(link: WebLink): string {
  const [what = '', asset] = link.parts;
  if (/wallet/i.test(what) && asset) {
    const remove = pick(link.pairs, ['remove']);
    return `wallet/${asset}${remove.remove ? `?${writePairs(remove)}` : ''}`;
  }
  const found = applyRules(tradingRules, link);
  if (found) return found;
  if (/fund_account/i.test(what)) return 'invest/fundAccount';
  return /kyc/i.test(what) ? 'kyc' : 'invest';
}

function nftLink({ parts }: WebLink): string {
  const [what = ''] = parts;
  const depth = /pack|collection/i.test(what) ? 3 : /nfts/i.test(what) ? 2 : 1;
  return ['nfts', ...parts.slice(0, depth)].join('/');
}

function appPathOf(segment: string, link: WebLink): string | undefined {
  switch (segment) {
    case 'coin':
      return signalLink(link) ?? (link.parts[0] ? `coin?coinSymbol=${link.parts[0]}` : 'coin');
    case 'team':
      return signalLink(link);
    case 'trading':
      return tradingLink(link);
    case 'user':
      return applyRules(userRules, link);
    case 'support':
      return `support/${link.rest}${link.query}`;
    case 'nuvei-success':
    case 'nuvei-failed':
    case 'nuvei-pending':
      return segment;
    case 'reset-withdrawal-password':
      return `reset-withdrawal-password/${link.rest}`;
    case 'nfts':
      return nftLink(link);
    default:
      return undefined;
  }
}

/** Turns a link of one of the three web sites into the app's own; any other comes back as it is. */
export function transformUniversalLink(url: string): string {
  const match = sites.map((site) => site.exec(url)).find(Boolean);
  if (!match) return url;
  const [, segment = '', rest = '', query = ''] = match;
  const pairs = readPairs(query.slice(1));
  const parts = rest.split('/').filter(Boolean);
  const path = pairs && appPathOf(segment.toLowerCase(), { parts, rest, query, pairs });
  return path === undefined ? url : encodeDeepLink(`${environment.tovraScheme}://${path}`);
}

/** What the withdrawal fills in itself: a pay link from outside must not preset it. */
const reserved = new Set([
  'assetSymbol',
  'destinationAddress',
  'size',
  'payment',
  'extAuth',
  'savedAddressId',
  'nftId',
  'method',
  'data',
  'whitelistAddressFlow',
]);

/** Turns a Solana payment request into a payment from the exchange wallet. */
export function transformCryptoLink(
  url: string,
  { splMintSymbolMap = {} }: { splMintSymbolMap?: Record<string, string> } = {},
): string {
  const { solanaScheme, tovraScheme } = environment;
  const match = new RegExp(`^${escapeForPattern(solanaScheme)}:(?://)?([^?#]*)(?:\\?([^#]*))?`, 'i').exec(url);
  const pairs = match && readPairs(match[2] ?? '', 'reference');
  if (!pairs) return url;
  const { amount = '', 'spl-token': mint, ...others } = pairs;
  const coin = mint ? lookUp(splMintSymbolMap, mint) : 'SOL';
  if (!coin) return url;
  const recipient = write(decode(match[1] ?? '').replace(/^\/+|\/+$/g, ''));
  const outside = writePairs(Object.fromEntries(Object.entries(others).filter(([key]) => !reserved.has(key))));
  return `${tovraScheme}://wallet/${coin}/withdraw?destinationAddress=${recipient}&size=${write(amount)}&${outside}&payment=true`;
}
