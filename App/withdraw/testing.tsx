import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { vi } from 'vitest';
import type { Fault } from '../../sandbox/faults.ts';
import type { AccountState } from '../../sandbox/people.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { getCoinsAndStonks } from '../invest/coins/actions.ts';
import { MFAModalContext } from '../shell/open/enableMFAModal.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { LocaleProvider } from '../ui/locale/LocaleProvider.tsx';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { getBalances, getWhitelistedAddresses } from '../wallet/wallets/actions.ts';

// For tests only.

/** What the user was told since the app was opened. */
export const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
export const showMFAPrompt = vi.fn();

interface Options {
  /** Kai gets his codes by text message, lin has an authenticator, mara no second factor. */
  person?: string;
  account?: AccountState;
  params?: object;
  /** What goes wrong from the start, also with what the app has loaded before. */
  faults?: Fault[];
}

/** Opens a flow over a page, on which `mainNavRef` tells where the user is. */
export async function openFlow(
  name: string,
  screens: Record<string, ComponentType>,
  { person = 'kai', account = {}, params, faults = [] }: Options = {},
) {
  const app = await startWithSandbox({ person });
  app.sandbox.setAccount(`${person}@example.com`, account);
  app.sandbox.faults.push(...faults);
  // Coins' logos.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await Promise.all([
    app.dispatch(getLoginStatus()),
    app.dispatch(getCoinsAndStonks()),
    app.dispatch(getBalances()),
    app.dispatch(getWhitelistedAddresses()),
  ]);
  const around = (Screen: ComponentType) => () => (
    <LocaleProvider>
      <MFAModalContext value={[false, showMFAPrompt]}>
        <PortalProvider>
          <Screen />
        </PortalProvider>
      </MFAModalContext>
    </LocaleProvider>
  );
  showMFAPrompt.mockClear();
  const all = Object.entries(screens).map(([route, Screen]) => [route, around(Screen)]);
  await showScreen(app, name, Object.fromEntries(all), params);
  banners.length = 0;
  return app;
}

export const getPage = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
export const arriveAt = (name: string) =>
  vi.waitFor(() => {
    if (getPage() !== name) throw new Error(`Still on ${getPage()}, not on ${name}`);
  });
export const goBack = () => act(() => mainNavRef.goBack());

// A page may still be on its way.
export const press = async (name: string | RegExp, times = 1) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => {
    for (let taps = 0; taps < times; taps++) fireEvent.click(button);
  });
};
const write = async (field: Promise<HTMLElement>, value: string) => {
  const found = await field;
  await act(async () => void fireEvent.change(found, { target: { value } }));
};
export const type = (placeholder: string | RegExp, text: string) =>
  write(screen.findByPlaceholderText(placeholder), text);
export const enterCode = (code: string) => write(screen.findByLabelText(/authentication code/i), code);
