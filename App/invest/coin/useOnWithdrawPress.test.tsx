import { useRoute } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import type { TovraCoin } from '../coins/types.ts';
import { useOnWithdrawPress } from './useOnWithdrawPress.ts';

const coins = { EUR: { id: 'EUR', fiat: true }, BTC: { id: 'BTC' } } as unknown as Record<string, TovraCoin>;

function List() {
  const { coin } = useRoute().params as { coin: string };
  return <Button onPress={useOnWithdrawPress(coin)}>Withdraw</Button>;
}

test.each([
  ['BTC', 'totp', 'SendAmount', false],
  ['EUR', 'totp', 'List', true],
  // Nothing leaves without a second factor.
  ['BTC', null, 'List', false],
] as const)(
  '%s of an account that needs attention, with the factor %s, leads to %s',
  async (coin, mfa, route, asks) => {
    const app = startApp(undefined, {
      tovraCoins: { tovraCoinsMapBySymbol: coins },
      tovraUser: { mfa, user: { kycApplicationStatus: 'action_needed' } },
    });
    await showScreen(app, 'List', { List, SendAmount: () => null }, { coin });
    await act(async () => fireEvent.click(screen.getByRole('button')));
    expect(mainNavRef.getCurrentRoute()?.name).toBe(route);
    expect(app.getState().globalDialogs.kycActionNeeded).toBe(asks);
  },
);
