import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { removeIcoBanner } from '../../core/settings/actions.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { appEvents } from '../../shell/open/events.ts';
import { portfolioOf, portfoliosArrived, watchesArrived, watchOf } from '../../track/coinWatches/testing.ts';
import { promptEvent } from '../../ui/modals/prompt.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { PortfolioPromoBanner } from './PortfolioPromoBanner.tsx';

const Page = () => (
  <PortalProvider>
    <PortfolioPromoBanner portfolioId="main" position="top" nftEnabled />
  </PortalProvider>
);
const hour = 3_600_000;
const sale = (key: string, end: number) => ({
  key,
  active: true,
  type: 'ico',
  title: `Sale of ${key}`,
  coinName: key,
  showModalAtEnd: true,
  icoStartDate: 0,
  icoEndDate: Date.now() + end,
  firstSeenDateInSeconds: Date.now() / 1000,
});

test.each([
  ['has ended', false, ['Nix']],
  ['the user has removed', true, []],
])('a refresh offers the coin of a sale that %s', async (_, isRemoved, offered) => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const offers: string[] = [];
  onTestFinished(promptEvent.on(({ message }) => offers.push(String(message))));
  const app = startApp(() => new Promise(() => undefined), {
    settings: { icoBanners: { Nix: sale('Nix', hour), Sol: sale('Sol', 9 * hour) } as never },
    portfolios: { selectedPortfolioId: 'main' } as never,
  });
  await showScreen(app, 'Page', { Page });
  expect(screen.getByText('Sale of Nix')).toBeTruthy();
  if (isRemoved) await act(async () => void app.dispatch(removeIcoBanner('Nix')));
  vi.advanceTimersByTime(2 * hour);
  // The list of ads comes first, and brings the next one.
  await act(async () => void app.dispatch(removeIcoBanner('Other')));
  expect(screen.getByText('Sale of Sol')).toBeTruthy();
  await act(async () => {
    appEvents.emit('IcoBannerPortfolioRefresh');
    appEvents.emit('IcoBannerPortfolioRefresh');
    vi.advanceTimersByTime(1000);
  });
  expect(offers).toEqual(offered.map((coin) => expect.stringContaining(coin)));
});

test('the coin of an ad is not removed with what is held of it without a question', async () => {
  const sent: string[] = [];
  const app = startApp(
    async (address, { method }) => {
      sent.push(`${method} ${new URL(address).pathname}`);
      return answer({ coinWatches: [] });
    },
    { settings: { icoBanners: { Nix: { ...sale('Nix', hour), coinId: 'nix', coinSymbol: 'NIX' } } as never } },
  );
  app.dispatch(portfoliosArrived(portfolioOf('main')));
  app.dispatch(watchesArrived('main', watchOf('nix', { quantity: 500 })));
  const prompts: (string | undefined)[] = [];
  onTestFinished(promptEvent.on(({ title }) => prompts.push(title)));
  await showScreen(app, 'Page', { Page });
  fireEvent.click(screen.getByLabelText('More options'));
  fireEvent.click(await screen.findByText('Unwatch Nix (NIX)'));
  await waitFor(() => expect(prompts).toEqual(['Remove Coin']));
  expect(sent).toEqual([]);
});
