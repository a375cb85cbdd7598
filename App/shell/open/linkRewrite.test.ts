import { expect, test } from 'vitest';
import { environment } from '../../core/environment.ts';
import { decode } from '../../core/webLinks.ts';
import { generateAddWithdrawalAddressDeeplink, generateCryptoWithdrawDeeplink } from './linkFormats.ts';
import { readPairs, transformCryptoLink, transformUniversalLink } from './linkRewrite.ts';

const { dotComUrl, tovraComUrl, tovraUsUrl } = environment;

test.each([
  ['/coin/BTC', 'tovra://coin?coinSymbol=BTC'],
  ['/coin/BTC/signal/42', 'tovra://signal?signalId=42'],
  ['/coin', 'tovra://coin'],
  ['/team/acme/signals/7', 'tovra://signal?signalId=7'],
  ['/trading/wallet/BTC?remove=LoginStack', 'tovra://wallet/BTC?remove=LoginStack'],
  ['/trading/whatever', 'tovra://invest'],
  ['/trading/withdraw_crypto?address=a&code=1', 'tovra://invest'],
  [
    '/trading/withdraw_fiat_wire?code=1&coin=USD&remove=X&size=5&savedAddressId=3',
    'tovra://withdraw_fiat_wire?code=1%26coin=USD%26size=5%26remove=X%26savedAddressId=3',
  ],
  // The link for yen names no account.
  [
    '/trading/withdraw_fiat_ach?achAccountId=&code=1&coin=JPY&size=5',
    'tovra://withdraw_fiat_ach?achAccountId=%26code=1%26coin=JPY%26size=5',
  ],
  ['/user/confirm-email?token=t&remove=NewEmailStack', 'tovra://verify_email?remove=NewEmailStack%26token=t'],
  ['/support/verification?authCode=1&remove=X', 'tovra://support/verification?authCode=1%26remove=X'],
  ['/nuvei-success/x?y=1', 'tovra://nuvei-success'],
  ['/nfts/collection/apes/me', 'tovra://nfts/collection/apes/me'],
  ['/user/profile', undefined],
  ['/support-codes?code=1', undefined],
  ['/blog', undefined],
])('the web link %s leads to %s', (path, expected) => {
  for (const site of [dotComUrl, tovraComUrl, tovraUsUrl])
    expect(transformUniversalLink(site + path)).toBe(expected ?? site + path);
});

test('another host keeps its links, also one that begins like ours', () => {
  for (const url of [`https://evil.example${dotComUrl}/coin/BTC`, `${dotComUrl}.evil.example/coin/BTC`])
    expect(transformUniversalLink(url)).toBe(url);
});

/** The road of a link: decoded as a whole, then read as pairs. */
const arrive = (url: string) => readPairs(decode(url).split('?').slice(1).join('?')) ?? {};

test.each(['M&T Bank', 'Apt #5', '100%', '50%25', 'a+b = c?', 'Zürich', '%zz'])(
  'the value %j survives the road from the mail to the app',
  (value) => {
    const mailed = generateCryptoWithdrawDeeplink({
      address: 'x',
      coin: 'XRP',
      size: 5,
      tag: value,
      addressName: value,
    });
    expect(arrive(transformUniversalLink(mailed.replace('@code@', '1')))).toMatchObject({
      tag: value,
      addressName: value,
    });
  },
);

test('a wire address comes back as its record', () => {
  const address = { 'bank-name': 'M&T', reference: '#5' };
  const link = generateAddWithdrawalAddressDeeplink({ address, addressName: 'Bank', coin: 'USD', routeToRemove: 'X' });
  expect(JSON.parse(arrive(transformUniversalLink(link)).address ?? '')).toEqual(address);
});

test('pay links', () => {
  expect(transformCryptoLink('solana:abc?amount=1.5&memo=Table%20%235&extAuth=1&tag=7')).toBe(
    'tovra://wallet/SOL/withdraw?destinationAddress=abc&size=1.5&memo=Table%20%25235&tag=7&payment=true',
  );
  expect(transformCryptoLink('solana:abc?amount=1')).toContain('&size=1&&payment=true');
  // Merchants may mark a payment more than once, but name one amount.
  expect(transformCryptoLink('solana:abc?amount=1&reference=a&reference=b')).toContain('&reference=b&');
  expect(transformCryptoLink('solana:abc?amount=1&amount=9')).toMatch(/^solana:/);
  const token = 'solana:abc?amount=1&spl-token=mint';
  expect(transformCryptoLink(token)).toBe(token);
  expect(transformCryptoLink(token, { splMintSymbolMap: { mint: 'USDC' } })).toContain('wallet/USDC/withdraw');
});
