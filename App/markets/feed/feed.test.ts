import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { configureApp } from '../../core/config/actions.ts';
import { startApp } from '../../core/store/startApp.ts';
import { subscribeToCoinPairs, unsubscribeFromCoinPairs } from './actions.ts';
import { selectSocketIsOpen } from './selectors.ts';

class FakeSocket {
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: object[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onerror: ((event: object) => void) | null = null;
  onclose: (() => void) | null = null;
  readonly address: string;
  constructor(address: string) {
    this.address = address;
    FakeSocket.all.push(this);
  }
  send(text: string) {
    this.sent.push(JSON.parse(text));
  }
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  close() {
    this.readyState = 3;
    this.onclose?.();
  }
  say(data: unknown) {
    this.onmessage?.({ data: typeof data === 'string' ? data : JSON.stringify(data) });
  }
}

const flush = () => vi.advanceTimersByTimeAsync(0);
const subscribe = (...coinPairs: string[]) => ({ type: 'subscribe', coinPairs });
const ping = { type: 'ping' };
let warn: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  FakeSocket.all = [];
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

async function start() {
  const store = startApp(() => Promise.reject(new Error('offline')));
  store.dispatch(configureApp({ platformWebSocketUrl: 'wss://platform.test' }));
  const socket = async (index: number) => {
    await flush();
    const found = FakeSocket.all[index];
    if (!found) throw new Error('No such socket');
    return found;
  };
  return { ...store, socket };
}

test('everyone who comes while the feed connects gets the same connection', async () => {
  const { dispatch, getState, socket } = await start();
  void dispatch(subscribeToCoinPairs(['a-u']));
  void dispatch(subscribeToCoinPairs(['b-u']));
  let isOpen = true;
  void dispatch(subscribeToCoinPairs(['c-u'], () => isOpen));
  const first = await socket(0);
  isOpen = false;
  first.open();
  await flush();
  expect(FakeSocket.all).toHaveLength(1);
  expect(new Set(first.sent)).toEqual(new Set([subscribe('a-u'), subscribe('b-u')]));
  expect(selectSocketIsOpen(getState())).toBe(true);

  first.say({ type: 'burp', coinPairId: 'a-u', price: 7, quantity: 1, time: '2024-05-01T12:00:00Z' });
  first.say('<html>');
  expect(getState().prices.prices).toEqual({ 'a-u': 7 });
  expect(warn).toHaveBeenCalledTimes(1);
});

test('held pairs are announced again by the next connection, and nothing reconnects by itself', async () => {
  const { dispatch, socket } = await start();
  void dispatch(subscribeToCoinPairs(['a-u']));
  (await socket(0)).open();
  await flush();
  (await socket(0)).close();
  dispatch(unsubscribeFromCoinPairs(['a-u']));
  expect(warn).toHaveBeenCalledWith('WebSocket appears to be in an invalid state...');
  await vi.advanceTimersByTimeAsync(600_000);
  expect(FakeSocket.all).toHaveLength(1);

  void dispatch(subscribeToCoinPairs(['b-u']));
  const second = await socket(1);
  second.open();
  await flush();
  expect(second.sent).toEqual([subscribe('a-u'), subscribe('b-u')]);
});

test('one ping follows the last message, and none while no pair is held', async () => {
  const { dispatch, socket } = await start();
  void dispatch(subscribeToCoinPairs(['a-u']));
  const feed = await socket(0);
  feed.open();
  await flush();
  await vi.advanceTimersByTimeAsync(50_000);
  feed.say({ type: 'hello' });
  await vi.advanceTimersByTimeAsync(54_999);
  expect(feed.sent).toEqual([subscribe('a-u')]);
  await vi.advanceTimersByTimeAsync(500_000);
  expect(feed.sent).toEqual([subscribe('a-u'), ping]);

  feed.say({ type: 'pong' });
  dispatch(unsubscribeFromCoinPairs(['a-u']));
  feed.say({ type: 'hello' });
  await vi.advanceTimersByTimeAsync(500_000);
  expect(feed.sent).toEqual([subscribe('a-u'), ping, { type: 'unsubscribe', coinPairs: ['a-u'] }]);
});

test('a connection that closes before it opens drops its subscribers, and the next one connects anew', async () => {
  const { dispatch, getState, socket } = await start();
  const waiting = dispatch(subscribeToCoinPairs(['a-u']));
  (await socket(0)).close();
  await waiting;
  expect(getState().burps.setOfSubscribedCoinPairIds.size).toBe(0);
  void dispatch(subscribeToCoinPairs(['b-u']));
  const second = await socket(1);
  second.open();
  await flush();
  expect(second.sent).toEqual([subscribe('b-u')]);
});

test('a connection that neither opens nor ends is given up after a minute, and the next one connects anew', async () => {
  const { dispatch, socket } = await start();
  const waiting = dispatch(subscribeToCoinPairs(['a-u']));
  // Android tells nothing of a connection that is closed before it has opened.
  (await socket(0)).close = () => undefined;
  await vi.advanceTimersByTimeAsync(60_000);
  await waiting;
  void dispatch(subscribeToCoinPairs(['b-u']));
  const second = await socket(1);
  second.open();
  await vi.advanceTimersByTimeAsync(50_000);
  expect(second.sent).toEqual([subscribe('b-u')]);
});

test('a build that was told of no server opens no socket', async () => {
  const { dispatch } = await start();
  dispatch(configureApp({ platformWebSocketUrl: '/platform' }));
  await dispatch(subscribeToCoinPairs(['a-u']));
  expect(FakeSocket.all).toEqual([]);
});
