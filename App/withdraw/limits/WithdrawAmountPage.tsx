import { type ComponentProps, useEffect } from 'react';
import { selectDontShowPriorDepositPrompt } from '../../core/onboarding/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { PriorDepositPendingModal } from '../../deposit/prompts/PriorDepositPendingModal.tsx';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { AmountPage } from '../../ui/pages/AmountPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getWithdrawalLimits } from '../../wallet/wallets/actions.ts';
import { WithdrawFiatError, WithdrawLimitError } from '../enums.ts';
import { LimitLine } from './LimitLine.tsx';
import { PendingDepositsListModal } from './PendingDepositsListModal.tsx';
import { useAvailableWithdrawInfo } from './useAvailableWithdrawInfo.ts';
import { useWithdrawLimits } from './useWithdrawLimits.ts';

interface Props extends Omit<ComponentProps<typeof AmountPage>, 'coin' | 'isWrong' | 'showBackArrow' | 'children'> {
  coin: TovraCoin | undefined;
  /** What the asset is held as: its limits count. */
  held: string;
  /** What is wrong with the amount, which then passes the limit. */
  error?: WithdrawFiatError | null;
  /** The least after an amount that was too small, else the most. */
  limit: number;
  takeMaximum: { text: string; onPress: () => void };
}

/** How much is to leave, and what holds money back. */
export function WithdrawAmountPage({ coin, held, error, limit, takeMaximum, overlay, ...page }: Props) {
  const dispatch = useAppDispatch();
  const [, pendingAmount, isBoundByBalance, reason] = useWithdrawLimits(held);
  const isTooSmall = error === WithdrawFiatError.MIN_REQUIREMENT;
  const isPending = reason === WithdrawLimitError.PENDING_DEPOSIT;
  const isUnwanted = useAppSelector(selectDontShowPriorDepositPrompt);
  const [isPromptShown, , hidePrompt] = useModalState(isPending && !isUnwanted);
  const [isListShown, showList, hideList] = useModalState();
  const explain = useAvailableWithdrawInfo();
  useEffect(() => {
    dispatch(unasked(getWithdrawalLimits()));
  }, [dispatch]);
  return (
    <AmountPage
      {...page}
      showBackArrow
      coin={coin}
      isWrong={isTooSmall}
      overlay={
        <>
          {overlay}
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
        takeMaximum={takeMaximum}
      >
        {limit}
      </LimitLine>
    </AmountPage>
  );
}
