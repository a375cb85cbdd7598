import { useEffect, useState } from 'react';
import { selectDontShowPriorDepositPrompt } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { AmountPage } from '../../deposit/amount/AmountPage.tsx';
import { PriorDepositPendingModal } from '../../deposit/prompts/PriorDepositPendingModal.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { getWithdrawalLimits } from '../../wallet/wallets/actions.ts';
import { WithdrawFiatError, WithdrawLimitError } from '../enums.ts';
import { LimitLine } from '../limits/LimitLine.tsx';
import { PendingDepositsListModal } from '../limits/PendingDepositsListModal.tsx';
import { useAvailableWithdrawInfo } from '../limits/useAvailableWithdrawInfo.ts';
import { useTotal, useWithdrawLimits } from '../limits/useWithdrawLimits.ts';
import { useWireForm } from './flow.ts';

interface Props {
  assetSymbol: string;
  withdrawMinimum?: number;
  /** Wires know no other limit than the balance. */
  wire?: boolean;
  buttonTextTranslationKey?: string;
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
  const dispatch = useAppDispatch();
  const { t, localizeNumber, parseLocalizedNumber } = useLocale();
  const [form, change] = useWireForm();
  const [error, setError] = useState<WithdrawFiatError | null>(null);

  const coin = useTovraCoinBySymbol(assetSymbol);
  // Reais are held as the coin that stands for them.
  const held = assetSymbol === 'BRL' ? 'BRZ' : assetSymbol;
  const [available, pendingAmount, isBoundByBalance, reason] = useWithdrawLimits(held);
  const total = useTotal(held);
  const maximum = wire && coin?.fiat ? total : available;
  const isTooSmall = error === WithdrawFiatError.MIN_REQUIREMENT;

  const isPending = reason === WithdrawLimitError.PENDING_DEPOSIT;
  const isUnwanted = useAppSelector(selectDontShowPriorDepositPrompt);
  const [isPromptShown, , hidePrompt] = useModalState(isPending && !isUnwanted);
  const [isListShown, showList, hideList] = useModalState();
  const explain = useAvailableWithdrawInfo();
  useEffect(() => {
    dispatch(getWithdrawalLimits());
  }, [dispatch]);

  const setSize = (size: string) => {
    change({ size });
    setError(null);
  };
  const press = () => {
    const size = parseLocalizedNumber(form.size);
    if (!(size > 0 && size >= withdrawMinimum)) return setError(WithdrawFiatError.MIN_REQUIREMENT);
    if (size > maximum) return setError(WithdrawFiatError.INSUFFICIENT_FUNDS);
    onNext();
  };
  return (
    <AmountPage
      title={t('withdrawAsset', { asset: coin?.name ?? assetSymbol })}
      showBackArrow
      coin={coin}
      size={String(form.size)}
      setSize={setSize}
      isWrong={isTooSmall}
      button={{ children: t(buttonTextTranslationKey), onPress: press }}
      overlay={
        <>
          <PriorDepositPendingModal visible={isPromptShown} dismiss={hidePrompt} />
          <PendingDepositsListModal visible={isListShown} dismiss={hideList} pendingAmount={pendingAmount} />
        </>
      }
    >
      <LimitLine
        coin={coin}
        label={isTooSmall ? 'min' : 'max'}
        isWrong={!!error}
        reason={reason}
        onPress={isBoundByBalance ? undefined : isPending ? showList : explain}
        takeMaximum={{ text: t('withdraw.max'), onPress: () => setSize(localizeNumber(maximum)) }}
      >
        {isTooSmall ? withdrawMinimum : maximum}
      </LimitLine>
    </AmountPage>
  );
}
