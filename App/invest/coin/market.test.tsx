import { CommonActions, useRoute } from '@react-navigation/native';
import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { fakeServers } from '../../core/tovraUser/testing.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { useMarketCandles } from './market.ts';

let servers: ReturnType<typeof fakeServers>;
let charts: Record<string, ReturnType<typeof useMarketCandles>>;
beforeEach(() => {
  servers = fakeServers();
  charts = {};
});

function Chart() {
  const { marketName, resolution } = useRoute().params as { marketName: string; resolution: number };
  charts[marketName] = useMarketCandles(marketName, resolution, 24);
  return null;
}
const screens = { 'Invest Coin Screen': Chart, WalletDetails: () => null };
const show = (marketName: string) =>
  showScreen(startApp(servers.fetch, { tovraUser: { region: 'TOVRA_COM' } }), 'Invest Coin Screen', screens, {
    marketName,
    resolution: 3600,
  });
const go = (name: string, params?: object) =>
  act(async () => mainNavRef.dispatch(CommonActions.navigate(name, params)));
const goBack = () => act(async () => mainNavRef.goBack());

const answer = (index: number, close: number, status?: number) =>
  act(async () => {
    await vi.waitFor(() => expect(servers.requests[index]).toBeDefined());
    servers.requests[index]?.answer({ success: true, result: [{ close }] }, status);
    await new Promise((resolve) => setTimeout(resolve, 10));
  });
const showing = (...closes: number[]) => ({
  candles: closes.map((close) => ({ close })),
  isLoading: false,
  hasFailed: false,
});
const loading = { candles: [], isLoading: true, hasFailed: false };

test('a late answer for another time frame does not leave the chart empty', async () => {
  await show('BTC/USD');
  const setResolution = (resolution: number) => act(async () => mainNavRef.setParams({ resolution } as never));
  await answer(0, 1);
  expect(charts['BTC/USD']).toEqual(showing(1));

  // There and back again, faster than the servers.
  await setResolution(60);
  expect(charts['BTC/USD']).toEqual(loading);
  await setResolution(3600);
  await answer(2, 2);
  await answer(1, 3);
  expect(charts['BTC/USD']).toEqual(loading);
  await answer(3, 4);
  expect(charts['BTC/USD']).toEqual(showing(4));
  expect(servers.requests).toHaveLength(4);

  await setResolution(60);
  await answer(4, 5, 500);
  expect(charts['BTC/USD']).toEqual({ candles: [], isLoading: false, hasFailed: true });
  expect(servers.requests).toHaveLength(5);
});

test('candles that got lost are asked for again when their time frame is chosen again', async () => {
  await show('BTC/USD');
  const setResolution = (resolution: number) => act(async () => mainNavRef.setParams({ resolution } as never));
  await setResolution(60);
  await answer(1, 1);
  await setResolution(3600);
  await answer(2, 2);
  expect(charts['BTC/USD']).toEqual(showing(2));
  // The line of the first one is found dead at last.
  await answer(0, 0, 500);
  expect(charts['BTC/USD']).toEqual(showing(2));
  expect(servers.requests).toHaveLength(3);
});

test('of two coins in the stack only the one in front asks for its chart', async () => {
  await show('BTC/USD');
  await answer(0, 1);
  await go('WalletDetails');
  await go('Invest Coin Screen', { marketName: 'ETH/USD', resolution: 3600 });
  await answer(1, 2);
  expect(charts['ETH/USD']).toEqual(showing(2));
  expect(servers.requests).toHaveLength(2);

  await goBack();
  await goBack();
  await answer(2, 3);
  expect(charts['BTC/USD']).toEqual(showing(3));
  expect(servers.requests).toHaveLength(3);
});
