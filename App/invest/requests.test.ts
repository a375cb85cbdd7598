/*
 * Pins down what the request creators of this folder put on the wire: method, path, query and
 * body. Every row of the table gives a request and what whatIsSent should resolve to for it.
 */
import { expect, test } from 'vitest';
import { whatIsSent } from '../core/tovraUser/testing.ts';
import { getCoinsAndStonks } from './coins/actions.ts';
import { getMarketCandles, getMarketSummaries, getMarketSummary } from './markets/actions.ts';
import * as quotes from './quotes/actions.ts';
import * as plans from './recurring/actions.ts';

/**
 * A plan to buy 5 USD of BTC every 604,800 seconds, which is 7 days. The same object is the
 * expected body below, so creating a plan must send its fields unchanged.
 */
const plan = { name: 'BTC-604800', coin: 'USD', size: 5, period: 604_800, convertToCoin: 'BTC' };

// A row without a third entry expects no body, as toEqual compares the whole list. An id belongs
// in the path alone: updating plan 7 leaves just the status in the body.
test.each([
  [getCoinsAndStonks(), 'GET whitelabel/vellarin/coins_with_ids_v2'],
  [getMarketSummaries(), 'GET markets'],
  [getMarketSummary('BTC/USD'), 'GET markets/BTC/USD'],
  // Any link can name a market.
  [getMarketSummary('BTC?x=/USD'), 'GET markets/BTC%3Fx%3D/USD'],
  [getMarketCandles('BTC/USD', 3600), 'GET markets/BTC/USD/candles?resolution=3600&limit=50'],
  [
    quotes.requestQuote({ fromCoin: 'USD', size: 5, toCoin: 'BTC', proceedsSize: null }),
    'POST otc/quotes',
    { fromCoin: 'USD', origin: 'vellarin', size: 5, toCoin: 'BTC', proceedsSize: null },
  ],
  [quotes.getQuoteStatus({ quoteId: 7 }), 'GET otc/quotes/7'],
  [quotes.acceptQuote({ quoteId: 7 }), 'POST otc/quotes/7/accept', {}],
  [quotes.getOTCTradeTagCounts(), 'GET otc/tag_counts'],
  [plans.createRecurringPlan(plan), 'POST ach/recurring_plans', plan],
  [
    plans.updateRecurringPlan({ recurringPlanId: 7, status: 'deleted' }),
    'POST ach/recurring_plans/7',
    { status: 'deleted' },
  ],
  [plans.getRecurringPlans(), 'GET ach/recurring_plans'],
  [plans.getRecurringBuyHistory(), 'GET ach/recurring_plans/recurring_buy_history'],
  [plans.getRecurringDepositHistory(5), 'GET ach/recurring_plans/recurring_deposit_history?limit=5'],
])('request %#', async (request, ...expected) => expect(await whatIsSent(request)).toEqual(expected));
