/*
 * Asks for the amount of a withdrawal and lets it pass only between a minimum and a maximum. The
 * form holds text while somebody types, and a number once the amount has passed. Only then does
 * `onNext` run.
 */
import { useState } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { getHeldAs } from '../../wallet/wallets/purse.ts';
import { WithdrawFiatError } from '../enums.ts';
import { useMaximum } from '../limits/useMaximum.ts';
import { WithdrawAmountPage } from '../limits/WithdrawAmountPage.tsx';
import { roundLimit } from '../send/amounts.ts';
import { useWireForm } from './flow.ts';

interface Props {
  assetSymbol: string;
  withdrawMinimum?: number;
  /** Wires know no other limit than the balance. */
  wire?: boolean;
  buttonTextTranslationKey?: string;
  /**
   * Called after the checked amount is in the form, so the next page can read it from there.
   */
  onNext: () => void;
}

/** How much is to leave. */
export function WithdrawSizePage({
  assetSymbol,
  withdrawMinimum = DUST_THRESHOLD,
  wire = false,
  buttonTextTranslationKey = 'form.review',
  onNext,
}: Props) {
  const { t, localizeNumber, parseLocalizedNumber } = useLocale();
  const [form, change] = useWireForm();
  const [error, setError] = useState<WithdrawFiatError | null>(null);

  const coin = useTovraCoinBySymbol(assetSymbol);
  const held = getHeldAs(assetSymbol);
  const { limits, isReading, judge, takeAll } = useMaximum(held, form.size);
  // One rule serves the check, the limit shown and the button for the maximum. The whole balance
  // counts only for a wire of a coin known to be fiat; until the coin is found, the withdrawable
  // part does.
  const getMaximum = ({ total, withdrawable }: typeof limits) =>
    roundLimit(wire && coin?.fiat ? total : withdrawable, 'max', 2);
  const minimum = roundLimit(withdrawMinimum, 'min', 2);

  const setSize = (size: string) => {
    change({ size });
    setError(null);
  };
  const press = useAsyncCallbackWithLock(async () => {
    const size = parseLocalizedNumber(form.size);
    // Put as a negation so that NaN fails too. Zero fails even if the minimum is 0.
    if (!(size > 0 && size >= minimum)) return setError(WithdrawFiatError.MIN_REQUIREMENT);
    const passes = await judge(size, getMaximum);
    // Undefined is no verdict: the page stays, and no error is set.
    if (passes === undefined) return;
    setError(passes ? null : WithdrawFiatError.INSUFFICIENT_FUNDS);
    if (!passes) return;
    // Replaces the typed text by the number, since the review reads it with `Number()`, which
    // knows no localized separators.
    change({ size });
    onNext();
  });
  return (
    <WithdrawAmountPage
      title={t('withdrawAsset', { asset: coin?.name ?? assetSymbol })}
      coin={coin}
      held={held}
      size={typeof form.size === 'number' ? localizeNumber(form.size) : form.size}
      setSize={setSize}
      error={error}
      limit={error === WithdrawFiatError.MIN_REQUIREMENT ? minimum : getMaximum(limits)}
      takeMaximum={{
        text: t('withdraw.max'),
        // Fills in the maximum as if it had been typed, which also clears the error.
        onPress: () => void takeAll((found) => setSize(localizeNumber(getMaximum(found)))),
      }}
      button={{
        children: t(buttonTextTranslationKey),
        loading: isReading,
        loadingText: t('validating'),
        onPress: () => void press(),
      }}
    />
  );
}
