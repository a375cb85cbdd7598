// What the store's chain costs beside its bare reducers, and what bringing back a large state costs beside parsing it.
import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { expect, test } from 'vitest';
import { middleware } from '../App/core/store/middleware.ts';
import { createPersistedStates } from '../App/core/store/persistedStates.ts';
import { Persistence } from '../App/core/store/persistence.ts';
import { type RootState, rootReducer } from '../App/core/store/rootReducer.ts';
import { createMemoryStorage } from '../App/device/storage/memory.ts';

const createStore = () => legacy_createStore(rootReducer, applyMiddleware(...(middleware as Middleware[])));

function startPersistence(store: ReturnType<typeof createStore>, plain: Map<string, string>) {
  const persistence = new Persistence<RootState>();
  const bootstrapped = new Promise<void>((resolve) => {
    persistence.start(store, {
      reducer: rootReducer,
      states: createPersistedStates(createMemoryStorage(plain), createMemoryStorage()),
      notes: createMemoryStorage(),
      onBootstrapped: resolve,
      onWriteError: (error) => {
        throw error;
      },
    });
  });
  return { persistence, bootstrapped };
}

/** In turns, and the best of each: other work on the machine then slows neither alone. */
async function compare(rounds: number, ours: () => unknown, bare: () => unknown) {
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY] as [number, number];
  for (let round = 0; round < rounds; round += 1) {
    for (const [index, run] of [ours, bare].entries()) {
      const begun = performance.now();
      await run();
      best[index] = Math.min(best[index] as number, performance.now() - begun);
    }
  }
  return best[0] / best[1];
}

test('a plain action', async () => {
  const store = createStore();
  await startPersistence(store, new Map()).bootstrapped;
  const bare = legacy_createStore(rootReducer);
  const dispatchTo = (target: { dispatch: (action: { type: string }) => unknown }) => () => {
    for (let count = 0; count < 2000; count += 1) target.dispatch({ type: 'bench/PLAIN' });
  };
  const ratio = await compare(50, dispatchTo(store), dispatchTo(bare));
  console.log(`a plain action through all middlewares: ${ratio.toFixed(2)} times the bare reducers (at most 5)`);
  expect(ratio).toBeLessThan(5);
});

test('a restart with 5 MB', async () => {
  const stored = new Map<string, string>();
  const first = createStore();
  const { persistence, bootstrapped } = startPersistence(first, stored);
  await bootstrapped;
  const points = Object.fromEntries(
    Array.from({ length: 50_000 }, (_, index) => [
      `coin-${index}:usd:global`,
      { coinPairId: `coin-${index}:usd:global`, price: index * 1.37, date: '2026-12-31T23:59:59.000Z' },
    ]),
  );
  const payload = { prices: { ...first.getState().prices, pricesByOffset: { P1D: points } } };
  first.dispatch({ type: 'persist/REHYDRATE', key: 'root', payload });
  await persistence.flush();

  const texts = [...stored.values()];
  const size = texts.reduce((sum, text) => sum + text.length, 0) / 1e6;
  const ratio = await compare(
    15,
    () => startPersistence(createStore(), stored).bootstrapped,
    () => texts.map((text) => JSON.parse(text)),
  );
  console.log(`bringing back ${size.toFixed(1)} MB: ${ratio.toFixed(2)} times parsing them (at most 1.5)`);
  expect(size).toBeGreaterThan(5);
  expect(ratio).toBeLessThan(1.5);
});
