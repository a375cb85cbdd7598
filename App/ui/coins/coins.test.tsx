import { act, cleanup, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, expect, test, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { ConnectedCoinImage } from './ConnectedCoinImage.tsx';
import { ExchangeCoinImage } from './ExchangeCoinImage.tsx';
import { initialsOf } from './placeholder.ts';

const stateWith = (coinsMap: object) => {
  const state = rootReducer(undefined, { type: 'start' });
  return legacy_createStore(rootReducer, { ...state, coins: { ...state.coins, coinsMap } } as never);
};

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test.each([
  ['bitcoin cash', 'BC'],
  ['Wrapped-BTC', 'WB'],
  ['0x', '0'],
  [undefined, ''],
])('the letters of %s', (name, letters) => expect(initialsOf(name)).toBe(letters));

test('a tracker coin shows the logo it has, else its letters', () => {
  const store = stateWith({
    a: { id: 'a', symbol: 'A', logoLight: { cdnUrl: 'https://media.test/light.png' }, logoDark: null },
    b: { id: 'b', symbol: 'B', name: 'Bare coin' },
  });
  const draw = (coinId: string) =>
    render(
      <Provider store={store}>
        <ConnectedCoinImage coinId={coinId} />
      </Provider>,
    ).container;
  expect(draw('a').querySelector('img')?.src ?? draw('a').innerHTML).toContain('light.png');
  expect(draw('b').textContent).toBe('BC');
});

test('an exchange coin shows its picture until the server says that there is none; late answers do not count', async () => {
  const pictures: { src?: string; onerror?: () => void }[] = [];
  vi.stubGlobal('Image', function (this: object) {
    pictures.push(this);
  });
  const answers = new Map<string, (answer: { status: number }) => void>();
  vi.stubGlobal('fetch', (url: string) => new Promise((resolve) => answers.set(url, resolve)));
  const store = stateWith({});
  const draw = (logo: string) => (
    <Provider store={store}>
      <ExchangeCoinImage coin={{ name: 'Bare coin', logoDarkUrl: logo }} />
    </Provider>
  );
  const { container, rerender } = render(draw('https://media.test/1.png'));
  const fail = (url: string) => act(async () => pictures.find(({ src }) => src === url)?.onerror?.());
  const answer = (url: string, status: number) => act(async () => answers.get(url)?.({ status }));
  // The picture alone is under way.
  expect(answers.size).toBe(0);
  await fail('https://media.test/1.png');
  expect(container.textContent).toBe('');
  rerender(draw('https://media.test/2.png'));
  await answer('https://media.test/1.png', 404);
  expect(container.textContent).toBe('');
  await fail('https://media.test/2.png');
  await answer('https://media.test/2.png', 404);
  expect(container.textContent).toBe('BC');
  rerender(draw('https://media.test/3.png'));
  expect(container.textContent).toBe('');
});
