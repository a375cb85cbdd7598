import { useState } from 'react';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { watchBalances } from '../../wallet/wallets/watchBalances.ts';
import { acceptQuote } from '../quotes/actions.ts';
import type { OtcQuote } from '../quotes/types.ts';
import { getCoins } from './amounts.ts';
import type { TradeForm } from './form.ts';
import { useQuickTradeNavigation } from './pages.ts';

/** Refusals that are explained in a prompt, and what analytics calls them. */
const explained = {
  expired: { pattern: /quote expired/i, name: 'Quote expired' },
  unsupported: { pattern: /cannot trade/i, name: 'Trading is not supported in your region' },
} as const;
export type TradePrompt = keyof typeof explained;

const findPrompt = (text: string) =>
  (Object.keys(explained) as TradePrompt[]).find((prompt) => explained[prompt].pattern.test(text));

/**
 * Takes a quote, once. No read could tell whether a trade was made: after silence the stack closes, and the user is told
 * to look into the wallet.
 */
export function useTrade(form: TradeForm) {
  const { dispatch } = useAppStore();
  const { finish } = useQuickTradeNavigation();
  const { send, isSending } = useDecisiveRequest();
  const [prompt, setPrompt] = useState<TradePrompt>();

  /** `refusal` says why the exchange does not trade. */
  const trade = async (quote: OtcQuote): Promise<{ isFilled: boolean; refusal?: string }> => {
    const subject = { kind: 'trade', coin: form.assetSymbol } as const;
    // When a connection breaks, a phone may send the order again by itself. The exchange has traded then, and says that
    // the quote is of no more use: who believes it buys a second time.
    const watch = () => dispatch(watchBalances(getCoins(form).fromCoin, quote.cost));
    const { outcome, result } = await send(acceptQuote({ quoteId: quote.id }), { subject, watch });
    if (outcome === 'accepted') {
      dispatch(quietly(getBalances()));
      finish('Buy Sell Complete', { prize: result?.error ? undefined : result?.payload?.result?.bonus });
      return { isFilled: true };
    }
    if (outcome !== 'refused' || !result?.error) return { isFilled: false };
    const refusal = getServerText(result) ?? '';
    const found = findPrompt(refusal);
    setPrompt(found);
    if (!found) showFailure(result);
    return { isFilled: false, refusal: found ? explained[found].name : refusal };
  };
  return { trade, isSending, prompt, closePrompt: () => setPrompt(undefined) };
}
