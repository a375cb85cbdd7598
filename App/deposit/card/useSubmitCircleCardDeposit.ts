import { useState } from 'react';
import { lookUp } from '../../core/data.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { getExchangeUrl } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { CircleErrors } from '../../wallet/circleErrors.ts';
import { TovraTransactionType } from '../../wallet/enums.ts';
import { depositWithCircleCard } from '../../wallet/rails/cards.ts';
import type { WalletTransaction, WalletTransactionData } from '../../wallet/wallets/records.ts';
import { watchDeposits } from '../newDeposits.ts';
import { type CardDepositForm, useCardDepositNavigation } from './pages.ts';
import { useCardLock } from './useCardLock.ts';

// Where the card's issuer sends the user back to. Nobody reads these pages: the app closes them.
export const use3dsSuccessUrl = () => `${getExchangeUrl(useAppSelector(selectTovraRegion))}/success`;
export const use3dsFailureUrl = () => `${getExchangeUrl(useAppSelector(selectTovraRegion))}/failure`;

interface CardPayment {
  status?: string;
  errorCode?: string;
  redirectUrl3ds?: string;
}

const isSettled = ({ data }: WalletTransaction) => data.credited || data.status === 'needsConfirmation';

/** Charges the card, and leads on. What comes back is the page on which its issuer wants to ask the user first. */
export function useSubmitCircleCardDeposit(): [submit: () => Promise<string | undefined>, loading: boolean] {
  const { t } = useLocale();
  const [{ amount, assetSymbol, cardId, cvv, check }, , replace] = useForm<CardDepositForm>();
  const { finish, navigate } = useCardDepositNavigation();
  const lock = useCardLock();
  const { run, isRunning } = useStayingTask();
  const { send, isSending } = useDecisiveRequest();
  const store = useAppStore();
  const dismiss = useDismiss();
  const [deposits] = useState(() => watchDeposits(store, assetSymbol));
  const verify3ds = useRemoteConfigValue('card3dsEnabled') === true;
  const verificationSuccessUrl3ds = use3dsSuccessUrl();
  const verificationFailureUrl3ds = use3dsFailureUrl();

  const submit = async () => {
    // People approve in their bank's app and close the page that still waits: the same payment goes on there.
    if (check?.cardId === cardId && check.amount === amount) return check.url;
    const locked = await run(() => lock({ cvv }));
    if (!locked) return undefined;
    let found: WalletTransactionData | undefined;
    const subject = { kind: 'deposit', coin: assetSymbol } as const;
    const { outcome, result } = await send(
      depositWithCircleCard({
        id: cardId,
        coin: assetSymbol,
        size: amount,
        ...locked,
        verify3ds,
        verificationFailureUrl3ds,
        verificationSuccessUrl3ds,
      }),
      {
        subject,
        watch: deposits.watch((come) => {
          const own = come.filter(
            ({ type, data }) => type === TovraTransactionType.CIRCLE_CARD_DEPOSIT && data.size === amount,
          );
          found = own.find(isSettled)?.data;
          // One that is still open may wait for its issuer, whose page only the answer names.
          return found ? true : own.length > 0 && 'unknown';
        }),
      },
    );
    if (outcome !== 'accepted') return undefined;
    const payment: CardPayment | undefined = result && !result.error ? result.payload?.result : found;
    if (!payment) {
      // The card was charged, and nobody has said how that went on. With the page still open it would be charged again.
      dismiss?.(true);
      store.dispatch(showOutcomeUnknown(subject));
      return undefined;
    }

    const { status, errorCode = '', redirectUrl3ds: url } = payment;
    if (url && verify3ds) {
      replace({ check: { url, cardId, amount } });
      return url;
    }
    if (status === 'failed') {
      showVLErrorBanner({ message: t(lookUp(CircleErrors, errorCode) ?? 'cards.failedToInitiateDeposit') });
      if (errorCode !== 'card_cvv_invalid') return undefined;
      replace({ cvv: '' });
      navigate('CardSecurityCode');
    } else if (status === 'needsConfirmation') finish('CardDepositConfirmNeeded');
    else finish('CardDepositConfirmation', { processing: status === 'processing' });
    return undefined;
  };
  return [submit, isRunning || isSending];
}
