import { createTovraRSAA, requestOf, type TovraAnswer, withoutBanner } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { RequestRecord } from '../../core/requests/types.ts';
import { TOVRA_WHITELABEL } from '../../core/tovraUser/enums.ts';
import { type OtcQuote, type Prize, types } from './types.ts';

type QuoteId = OtcQuote['id'];

/** Either amount is named, what is given (`size`) or what is wanted (`proceedsSize`), and null stands for the other. */
export const requestQuote = ({
  fromCoin,
  size,
  toCoin,
  proceedsSize,
}: {
  fromCoin: string;
  size?: number | null;
  toCoin: string;
  proceedsSize?: number | null;
}) =>
  createTovraRSAA<TovraAnswer<{ quoteId: QuoteId }>>({
    endpoint: '/api/otc/quotes',
    method: 'POST',
    body: { fromCoin, origin: TOVRA_WHITELABEL.vellarin, size, toCoin, proceedsSize },
    types: requestOf(types, 'REQUEST_QUOTE'),
  });

export const getQuoteStatus = ({
  quoteId,
  ...wishes
}: { quoteId: QuoteId } & Pick<RequestRecord, 'isQuiet' | 'signal'>) =>
  createTovraRSAA<TovraAnswer<OtcQuote>>({
    endpoint: pathOf`/api/otc/quotes/${quoteId}`,
    // Without it browsers hold a read back until the same one before has its answer: on a slow line the price runs out.
    headers: { 'Cache-Control': 'no-cache' },
    ...wishes,
    types: requestOf(types, 'GET_QUOTE_STATUS'),
  });

/** Trades. The screen tells how it ended, a refusal included. */
export const acceptQuote = ({ quoteId, tag }: { quoteId: QuoteId; tag?: string }) =>
  createTovraRSAA<TovraAnswer<{ bonus?: Prize | null } | null>>({
    endpoint: pathOf`/api/otc/quotes/${quoteId}/accept`,
    method: 'POST',
    body: { tag },
    types: requestOf(types, 'ACCEPT_QUOTE', { success: { tag }, failure: { ...decisive, ...withoutBanner } }),
  });

export const getOTCTradeTagCounts = () =>
  createTovraRSAA({
    endpoint: '/api/otc/tag_counts',
    types: requestOf(types, 'GET_OTC_TRADE_TAG_COUNTS'),
  });
