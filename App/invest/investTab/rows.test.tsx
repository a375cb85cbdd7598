/*
 * Checks where a press leads from the rows and the header icon, and which buttons somebody without
 * holdings is offered. Each case starts an app with a prepared store, shows one component as a
 * screen, and reads the current route or what has been rendered. The coins and markets at the top
 * serve the rows and, through `american`, most cases of the card icon. Those cases spread that
 * base and replace one slice, so that one difference decides the outcome.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { SwipeStatusRecord } from '../../card/types.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { type Changes, tokenOf } from '../../core/tovraUser/testing.ts';
import { RuvizUzededaveDivovContext } from '../../rewards/modals/cardMarketing.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { zeroBalanceOf } from '../../wallet/wallets/zeroBalance.ts';
import type { TovraCoin } from '../coins/types.ts';
import { augmentTovraMarket } from '../markets/augment.ts';
import { EmptyPortfolioHeader } from './EmptyPortfolioHeader.tsx';
import { InvestMarketRow } from './InvestMarketRow.tsx';
import { InvestWalletRow } from './InvestWalletRow.tsx';
import { SwipeHeaderIcon } from './SwipeHeaderIcon.tsx';

const market = (baseCurrency: string, quoteCurrency = 'USD') =>
  augmentTovraMarket({
    name: `${baseCurrency}/${quoteCurrency}`,
    baseCurrency,
    quoteCurrency,
    price: 150,
    change1h: 0,
    change24h: 0.5,
    changeBod: 0,
    quoteVolume24h: 0,
  });
const names = { BTC: 'Bitcoin', USD: 'US Dollar', EUR: 'Euro', GBP: 'Pound', GHS: 'Cedi' };
const coins = Object.entries(names).map(([id, name]) => [id, { id, name, fiat: id !== 'BTC' } as TovraCoin]);
/**
 * GHS has a coin record but no market, and EUR has a market and is the user's own currency as
 * well. So the Euro case shows that the own currency goes before the market, and the Cedi case
 * what happens without one.
 */
const state: Changes = {
  tovraCoins: { tovraCoinsMapBySymbol: Object.fromEntries(coins) },
  tovraMarkets: { marketsMap: { 'BTC/USD': market('BTC'), 'EUR/USD': market('EUR'), 'GBP/USD': market('GBP') } },
  tovraUser: { user: { defaultFiat: 'EUR' } },
};
/**
 * Renders nothing, as only the route that a press leads to is read.
 */
const Nothing = () => null;
const pages = { 'Invest Coin Screen': Nothing, WalletDetails: Nothing };

test.each([
  ['market of Bitcoin', () => <InvestMarketRow {...market('BTC')} />, { marketName: 'BTC/USD' }],
  ['market of US Dollar', () => <InvestMarketRow {...market('USD', 'JPY')} />, { assetSymbol: 'USD' }],
  ['Bitcoin that is held', () => <InvestWalletRow coin="BTC" />, { marketName: 'BTC/USD' }],
  ['Pound that is held', () => <InvestWalletRow coin="GBP" />, { marketName: 'GBP/USD' }],
  // The user's own currency is money, not something to invest in.
  ['Euro that is held', () => <InvestWalletRow coin="EUR" />, { assetSymbol: 'EUR' }],
  ['Cedi without a market', () => <InvestWalletRow coin="GHS" />, { assetSymbol: 'GHS' }],
])('a press on the %s leads on', async (row, Row, params) => {
  await showScreen(startApp(undefined, state), 'List', { List: Row, ...pages });
  // The title of a case is also its input: "Pound that is held" contains "Pound", and that text is
  // pressed. A title without one of the names would leave nothing to press.
  const name = Object.values(names).find((one) => row.includes(one));
  await act(async () => fireEvent.click(screen.getByText(name as string)));
  expect(mainNavRef.getCurrentRoute()?.params).toEqual(params);
});

const exchange = { tovraAccessToken: tokenOf({}) };
// The cases climb step by step: no session, an account without an exchange token, an unverified
// user, one whose application is submitted, and a verified one. The submitted one gets no button
// at all.
test.each<[string[], Changes]>([
  [['Sign in', 'Register'], {}],
  [['Enable Trading'], { auth: { accessToken: tokenOf({ roles: ['USER'] }), user: { email: 'ada@example.com' } } }],
  [['Verify your identity'], { tovraUser: { ...exchange, user: { kycLevel: 0 } } }],
  [[], { tovraUser: { ...exchange, user: { kycLevel: 0, kycApplicationStatus: 'submitted' } } }],
  [['Deposit Funds'], { tovraUser: { ...exchange, user: { kycLevel: 1 } } }],
])('whoever has nothing yet is offered: %s', async (buttons, changes) => {
  await showScreen(startApp(undefined, changes), 'List', { List: EmptyPortfolioHeader });
  // The order of the buttons counts too, and the query gives an empty list instead of throwing
  // when there are none.
  expect(screen.queryAllByRole('button').map(({ textContent }) => textContent)).toEqual(buttons);
});

const showMarketing = vi.fn();
const Header = () => (
  <PortalProvider>
    <RuvizUzededaveDivovContext value={[false, showMarketing, Nothing]}>
      <SwipeHeaderIcon />
    </RuvizUzededaveDivovContext>
  </PortalProvider>
);
const holding = (availableWithoutBorrow: number) => ({
  areBalancesKnown: true,
  balancesMap: { USD: { ...zeroBalanceOf('USD'), availableWithoutBorrow } },
});
/**
 * The base has all that leads to the advertisement: region, jurisdiction, level 1 and 5 dollars
 * available.
 */
const american: Changes = {
  ...state,
  tovraUser: { ...exchange, region: 'TOVRA_US', userKycFields: { jurisdiction: 'USA' }, user: { kycLevel: 1 } },
  tovraWallets: holding(5),
};
// A status of null means not known yet, while {} is a known answer without a card. Only the second
// may lead to the advertisement.
test.each<[string, opens: string | null, SwipeStatusRecord | null, Changes]>([
  ['an American without a card', 'advertisement', {}, american],
  ['an American who has applied', 'processing', { submitted: true }, american],
  ['an American with a card', 'RoverIvorazed', { approved: true }, american],
  ['an American with an empty wallet', null, {}, { ...american, tovraWallets: holding(0) }],
  ['an American whose wallet is not known yet', null, {}, { ...american, tovraWallets: {} }],
  ['an American whose card is not known yet', null, null, american],
  ['somebody abroad', null, {}, { ...american, tovraUser: { ...american.tovraUser, region: 'TOVRA_COM' } }],
  ['somebody abroad with a card', 'RoverIvorazed', { approved: true }, { tovraUser: exchange }],
])('for %s the debit card in the header opens: %s', async (_, opens, swipeStatus, changes) => {
  // All cases share this mock; a call left from an earlier one would count as an advertisement
  // here.
  showMarketing.mockClear();
  const app = startApp(undefined, { ...changes, tovraUser: { ...changes.tovraUser, swipeStatus } });
  await showScreen(app, 'Wallet', { Wallet: Header, RoverIvorazed: Nothing });
  const icon = screen.queryByRole('button', { name: 'Tovra Card' });
  if (icon) await act(async () => fireEvent.click(icon));
  // All three outcomes are read every time, so a press that opens two of them fails as well.
  const shown = {
    advertisement: showMarketing.mock.calls.length > 0,
    processing: !!screen.queryByText('Your application is being processed.'),
    RoverIvorazed: mainNavRef.getCurrentRoute()?.name === ('RoverIvorazed' as never),
  };
  // The next check alone would let an icon pass that is shown but opens nothing.
  expect(!!icon).toBe(!!opens);
  expect(Object.entries(shown).flatMap(([name, isShown]) => (isShown ? name : []))).toEqual(opens ? [opens] : []);
});
