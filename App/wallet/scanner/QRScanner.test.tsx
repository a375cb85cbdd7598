/*
 * Shows the scanner with its camera view replaced by a button, and checks where a scanned text
 * leads. Each test writes its text into the shared `code` before it clicks, because the replaced
 * view reads that variable only when pressed. The results are awaited: the route that ends up in
 * front, the number of banners, or the link that the app reports as opened.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Pressable } from 'react-native';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp, tokenOf } from '../../core/store/startApp.ts';
import { onUrl } from '../../device/links';
import { generateReferralDeepLink } from '../../shell/open/linkFormats.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { QRScanner } from './QRScanner.tsx';

let code = '';
// Vitest lifts this call above the imports. The factory may still use `code`, since it is read
// inside the press handler and not while the mock is set up.
vi.mock('../../ui/pages/QRScannerView.tsx', () => ({
  QRScannerView: ({ onRead }: { onRead: (scan: { data: string }) => void }) => (
    <Pressable
      role="button"
      aria-label="camera"
      onPress={() => {
        // Three reads in one press stand for a code that stays in view over several frames. Were
        // each of them handled, the plain word would raise three banners instead of one.
        for (const _frame of [1, 2, 3]) onRead({ data: code });
      }}
    />
  ),
}));

const WithdrawCryptoStack = () => null;
const signedIn = { tovraUser: { tovraAccessToken: tokenOf('USER') } };

test.each([
  ['solana:shop?amount=1.5&label=Coffee', signedIn, 'WithdrawCryptoStack', 0],
  ['solana:shop?amount=1.5', {}, 'Home', 0],
  ['solana:shop', signedIn, 'Home', 0],
  ['just a word', signedIn, 'Home', 1],
])('the code "%s" is read once', async (text, changes, open, banners) => {
  code = text;
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  await showScreen(startApp(undefined, changes), 'QRScanner', { QRScanner, WithdrawCryptoStack });
  fireEvent.click(screen.getByLabelText('camera'));
  await vi.waitFor(() => expect(mainNavRef.getCurrentRoute()?.name).toBe(open));
  // Home alone, or Home with the payment on top: a third route would mean that the scanner had
  // stayed open underneath.
  expect(mainNavRef.getRootState()?.routes).toHaveLength(open === 'Home' ? 1 : 2);
  if (open !== 'Home')
    expect(mainNavRef.getCurrentRoute()?.params).toEqual({
      assetSymbol: 'SOL',
      size: '1.5',
      destinationAddress: 'shop',
      data: { label: 'Coffee' },
      payment: true,
    });
  await vi.waitFor(() => expect(told).toHaveBeenCalledTimes(banners));
  stop();
});

test("a friend's code opens inside the app", async () => {
  code = generateReferralDeepLink('4711');
  const opened = vi.fn();
  const stop = onUrl(opened);
  await showScreen(startApp(), 'QRScanner', { QRScanner });
  fireEvent.click(screen.getByLabelText('camera'));
  await vi.waitFor(() => expect(opened).toHaveBeenCalledWith('tovra://referral?code=4711'));
  stop();
});
