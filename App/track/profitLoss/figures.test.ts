import { expect, test } from 'vitest';
import { coinOf } from '../coinWatches/testing.ts';
import type { Position, ProfitAndLoss } from '../coinWatches/types.ts';
import { getOverviewFigures, getPairFigures } from './figures.ts';

const entryOf = (coinId: string, fields: Partial<ProfitAndLoss> = {}): ProfitAndLoss => ({
  coin: coinOf(coinId),
  quantity: 3,
  netCost: 400,
  netProceeds: 150,
  fees: 5,
  ...fields,
});
/** Four bought for 400, one sold for 150, fees of 5; in the exchange currency twice as much, fees included. */
const held: Position = {
  quantity: 3,
  netCostExchangeCurrency: 810,
  netProceedsExchangeCurrency: 300,
  profitsAndLosses: [entryOf('eur')],
};

const at = { price: 120, displayRate: 2 };
const unknown = Number.NaN;

test.each<[string, Partial<Position>, string, { price?: number; displayRate?: number }, number[]]>([
  //                                                                         value  net cost  average  cost  outcome
  ['traded in the display coin alone', held, 'eur', at, [360, 255, 85, 405, 510]],
  [
    'the same, shown in another coin: converted at its rate',
    held,
    'btc',
    { price: 2, displayRate: 100 },
    [6, 5.1, 1.7, 8.1, 9],
  ],
  [
    'traded in two coins, one of them the display coin',
    { ...held, profitsAndLosses: [entryOf('eur'), entryOf('btc')] },
    'eur',
    at,
    [360, 255, 85, 405, 510],
  ],
  [
    'an entry without fees',
    { ...held, profitsAndLosses: [entryOf('eur', { fees: undefined })] },
    'eur',
    at,
    [360, 250, 250 / 3, 400, 510],
  ],
  [
    'traded in a coin that the server has struck off its list',
    { ...held, profitsAndLosses: [entryOf('eur', { coin: null as never })] },
    'eur',
    at,
    [360, 255, 85, 405, 510],
  ],
  ['all sold', { ...held, quantity: 0 }, 'eur', at, [0, 255, unknown, 405, 150]],
  ['only received', { quantity: 2 }, 'eur', at, [240, 0, 0, 0, 240]],
  ['only received, with no list', { quantity: 2, profitsAndLosses: null as never }, 'eur', at, [240, 0, 0, 0, 240]],
  ['no price', held, 'eur', { displayRate: 2 }, [unknown, 255, 85, 405, unknown]],
  ['no rate of the display coin', held, 'btc', { price: 2 }, [6, unknown, unknown, unknown, unknown]],
])('the overview: %s', (_name, position, displayCoinId, prices, expected) => {
  const { marketValue, netCost, averageNetCost, cost, outcome } = getOverviewFigures(position, displayCoinId, prices);
  const figures = [marketValue, netCost, averageNetCost, cost, outcome];
  expect(figures.map((figure) => Number(figure.toPrecision(12)))).toEqual(
    expected.map((figure) => Number(figure.toPrecision(12))),
  );
});

test('a pair counts its fees in the net cost, not in the profit', () => {
  expect(getPairFigures(entryOf('eur'), 120)).toEqual({ netCost: 255, cost: 400, outcome: 510 });
});

test('what sales brought back to the cent leaves no cost', () => {
  const even = { quantity: 0, netCost: 100.1, netProceeds: 100.2, fees: 0.1 };
  expect(getPairFigures(even, 120).netCost).toBe(0);
  expect(getOverviewFigures({ quantity: 0, profitsAndLosses: [entryOf('eur', even)] }, 'eur', at).netCost).toBe(0);
});
