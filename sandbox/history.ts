/*
 * Writes made-up pasts into an account's ledger through back-dated calls of `enter`. Balances go
 * by the time of an entry, not by the order of the calls, so money has to arrive on an earlier day
 * than it is spent. The steps in `next` carry no `after` here, so no passing of time reaches them
 * and they wait for `proceed`. The longer past ends by forcing the balances to given figures; the
 * one about points relies on the sum of its own moves.
 */
import type { Sandbox } from './context.ts';
import { balancesOf, enter, setBalances } from './ledger.ts';
import type { Next } from './records.ts';

const day = 86_400_000;

/**
 * A year and more on the exchange: savings in Bitcoin that fill several pages, a trade of each kind, and deposits and
 * withdrawals in every state. What has not ended yet waits for the back office.
 */
export function seedHistory(sandbox: Sandbox, accountId: string, held: Record<string, number>) {
  const { market, now } = sandbox;
  const ago = (days: number) => now() - days * day;
  // The market is asked by lower-case id, while the ledger keeps coins in upper case.
  const price = (coin: string, time: number) => market.price(coin.toLowerCase(), 'usd', undefined, time);
  // `paid` is in the quote currency, and the size follows from the prices of that time: 400 USD,
  // with ETH at 3200 and USD at 1, gives a rate of 3200 and a size of 0.125.
  const convert = (days: number, baseCurrency: string, quoteCurrency: string, paid: number) => {
    const time = ago(days);
    const rate = Number((price(baseCurrency, time) / price(quoteCurrency, time)).toPrecision(8));
    const size = Number((paid / rate).toFixed(8));
    enter(sandbox, accountId, {
      type: 'convert',
      time,
      data: { baseCurrency, quoteCurrency, side: 'buy', size, price: rate },
      moves: { [baseCurrency]: size, [quoteCurrency]: -paid },
    });
  };
  const record = (
    type: string,
    days: number,
    coin: string,
    size: number,
    status: string,
    more = {},
    next: Next[] = [],
  ) => {
    // What was called off or did not arrive moved nothing in the end.
    const counts = !['cancelled', 'failed', 'reversed', 'refunded'].includes(status);
    const leaves = /withdraw|outgoing/i.test(type);
    // What leaves is taken at once, even while steps are still to come. What arrives counts here
    // only if no step is left, since otherwise a later step carries the moves and the amount would
    // count twice.
    const moves = counts && (leaves || !next.length) ? { [coin]: leaves ? -size : size } : undefined;
    enter(sandbox, accountId, { type, time: ago(days), data: { coin, size, status, ...more }, moves, next });
  };

  record('fiatDeposit', 400, 'USD', 6000, 'complete');
  // 122 purchases of 20 USD, from day 380 down to day 17, use 2440 of the 6000 deposited before
  // them.
  for (let days = 380; days > 15; days -= 3) convert(days, 'BTC', 'USD', 20);
  convert(300, 'ETH', 'USD', 400);
  convert(120, 'USDC', 'USD', 500);
  convert(90, 'BTC', 'USDC', 150);

  enter(sandbox, accountId, {
    type: 'incomingTransfer',
    time: ago(61),
    data: { coin: 'VL_POINT', size: 250, notes: 'Referee reached max KYC' },
    moves: { VL_POINT: 250 },
  });
  enter(sandbox, accountId, {
    type: 'convert',
    time: ago(60),
    data: { baseCurrency: 'VL_POINT', quoteCurrency: 'BTC', side: 'sell', size: 250, price: 0.000001 },
    moves: { VL_POINT: -250, BTC: 0.00025 },
  });
  enter(sandbox, accountId, {
    type: 'collateralConversion',
    time: ago(50),
    data: { baseCurrency: 'BTC', quoteCurrency: 'USD', size: 0.0015, price: price('BTC', ago(50)) },
    moves: { BTC: -0.0015 },
  });

  const eth = { method: 'eth', address: '0x52908400098527886E0F7030069857D2E4169EE7' };
  const sol = { method: 'sol', address: '7Np41oeYqPefeNQEHSv1UDhYrehxin3NStELsSKCT4K2' };
  const txid = '8f1c2b7a64d05e93c1a7f2b86d3e5f409b7c1d2e3f4a5b6c7d8e9f0a1b2c3d4e';
  record('deposit', 45, 'SOL', 4, 'confirmed', { method: 'sol' });
  record('deposit', 20, 'SOL', 1, 'cancelled', { method: 'sol' });
  // These 2 SOL stay out of the balance until the waiting step is reached, which brings the moves
  // with it.
  record('deposit', 2, 'SOL', 2, 'pending_review', { method: 'sol' }, [
    { data: { status: 'confirmed' }, moves: { SOL: 2 } },
  ]);
  record('deposit', 0.05, 'SOL', 0.5, 'unconfirmed', { method: 'sol' }, [
    { data: { status: 'confirmed' }, moves: { SOL: 0.5 } },
  ]);
  record('withdrawal', 40, 'ETH', 0.1, 'complete', { ...eth, txid });
  record('withdrawal', 33, 'ETH', 0.2, 'cancelled', eth);
  record('withdrawal', 31, 'ETH', 0.2, 'failed', eth);
  // The 0.3 SOL left with the entry itself, so the step changes the status and moves nothing.
  record('withdrawal', 5, 'SOL', 0.3, 'sent', { ...sol, txid }, [{ data: { status: 'complete' } }]);
  record('withdrawal', 4, 'SOL', 0.2, 'processing', sol, [{ data: { status: 'complete', txid } }]);
  record('withdrawal', 3, 'SOL', 0.1, 'pending_review', sol, [{ data: { status: 'processing' } }]);
  record('withdrawal', 0.1, 'SOL', 0.05, 'requested', sol, [{ data: { status: 'processing' } }]);

  const credited = (days: number) => ({ credited: true, creditedAt: new Date(ago(days)).toISOString() });
  record('fiatDeposit', 38, 'USD', 120, 'reversed');
  record('fiatDeposit', 37, 'USD', 110, 'cancelled');
  record('fiatDeposit', 9, 'USD', 75, 'earlyCredited');
  record('fiatDeposit', 8, 'USD', 70, 'processing', {}, [{ data: { status: 'complete' }, moves: { USD: 70 } }]);
  record('fiatDeposit', 7, 'USD', 65, 'pending_review', {}, [{ data: { status: 'complete' }, moves: { USD: 65 } }]);
  record('fiatDeposit', 1, 'USD', 60, 'initiated', {}, [{ data: { status: 'complete' }, moves: { USD: 60 } }]);
  record('circleAchDeposit', 6, 'USD', 55, 'failed');
  record('circleAchDeposit', 2, 'USD', 50, 'complete', credited(1));
  record('circleCardDeposit', 1.5, 'USD', 45, 'complete', credited(1.5));
  record('circleCardDeposit', 0.2, 'USD', 40, 'needsConfirmation', {}, [
    { data: { status: 'complete' }, moves: { USD: 40 } },
  ]);
  record('paypalDeposit', 35, 'USD', 25, 'completed');
  record('paypalDeposit', 34, 'USD', 25, 'refunded');
  record('fiatWithdrawal', 28, 'USD', 200, 'landed', { address: 'Sparkasse ··· 4402' });
  record('circleAchWithdrawal', 27, 'USD', 30, 'cancelled');

  // `setBalances` touches only the coins it is given, so each coin the history left over is named
  // with 0 unless `held` says otherwise. On an account without earlier entries SOL stands at 4 -
  // 0.65 = 3.35 here; if `held` lacks SOL, the opening entry takes 3.35 away. This has to come
  // last, as entries written afterwards would shift the result.
  const rest = Object.fromEntries(Object.keys(balancesOf(sandbox, accountId)).map((coin) => [coin, 0]));
  setBalances(sandbox, accountId, { ...rest, ...held });
}

const deeds = ['Referee reached max KYC', 'Referee initial deposit reward', 'Referee trade volume'];

/** More than a page of points that friends have brought, and what some of them were spent on: 600 are left. */
export function seedPoints(sandbox: Sandbox, accountId: string) {
  const at = (days: number) => sandbox.now() - days * day;
  // 58 gifts of 25, five days apart from day 300 to day 15, make 1450 points.
  for (let count = 0; count < 58; count++)
    enter(sandbox, accountId, {
      type: 'incomingTransfer',
      time: at(300 - count * 5),
      data: { coin: 'VL_POINT', size: 25, notes: deeds[count % deeds.length] },
      moves: { VL_POINT: 25 },
    });
  // Spends 850 points, each time fewer than are there: by day 251 ten gifts have brought 250, of
  // which 100 go. Only the points move; the coin received is named in the data but added to no
  // balance.
  for (const [days, size, quoteCurrency, amount] of [
    [251, 100, 'BTC', 0.00004],
    [180, 250, 'DOGE', 3],
    [101, 250, 'DOGE', 3],
    [12, 250, 'DOGE', 3],
  ] as const)
    enter(sandbox, accountId, {
      type: 'convert',
      time: at(days),
      data: { baseCurrency: 'VL_POINT', quoteCurrency, side: 'sell', size, price: amount / size },
      moves: { VL_POINT: -size },
    });
}
