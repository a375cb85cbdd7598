import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { quietly, unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AmountPage, MaximumLine } from '../../ui/pages/AmountPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { TovraTransactionType } from '../../wallet/enums.ts';
import { createPayPalOrder, getPayPalLimits, registerPayPalOrder } from '../../wallet/rails/paypal.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { useOpenVerification } from '../amount/LimitsPrompt.tsx';
import { watchDeposits } from '../newDeposits.ts';
import { useLeaveDeposit } from '../useLeaveDeposit.ts';
import { findPayPalError, minimum, PayPalError } from './order.ts';
import { PayPalApprovalWebView } from './PayPalApprovalWebView.tsx';
import { usePayPalFees, usePayPalLimits } from './usePayPalConditions.ts';

interface Order {
  id: string;
  /** Where the user approves it. */
  url?: string;
  size: number;
}

/** How much, then PayPal's pages, then the money is taken. */
export function PayPalAmount() {
  const store = useAppStore();
  const { t, formatFiatCurrency, parseLocalizedNumber } = useLocale();
  const { assetSymbol: fiat } = useRoute<RouteProp<RootRoutes, 'PayPalStack'>>().params;
  const coin = useTovraCoinBySymbol(fiat);
  const { down } = useThemeColors();
  const leave = useLeaveDeposit();
  const [limits, readLimits] = usePayPalLimits();
  const [typed, setTyped] = useState('');
  /** A `PayPalError`, or the reason that the exchange gives. */
  const [error, setError] = useState<string>();
  const [isCreating, setIsCreating] = useState(false);
  const [order, setOrder] = useState<Order>();
  const [areLimitsShown, showLimits, hideLimits] = useModalState();
  const [deposits] = useState(() => watchDeposits(store, fiat));
  const { isSending, send } = useDecisiveRequest();

  const amount = parseLocalizedNumber(typed);
  const fee = usePayPalFees(fiat, amount);
  const write = (money = 0) => `${coin?.currencySign ?? ''}${formatFiatCurrency(money)}`;
  const tellToTryAgain = () => showVLErrorBanner({ message: t('somethingWentWrongAlert.pleaseTryAgain') });

  const next = useAsyncCallbackWithLock(async () => {
    let found = findPayPalError(amount, limits?.limit ?? 0);
    setIsCreating(true);
    if (found === PayPalError.EXCEEDS_LIMIT)
      found = findPayPalError(amount, (await readLimits(unasked(getPayPalLimits())))?.limit);
    setError(found);
    if (found) return setIsCreating(false);
    void deposits.prepare();
    const result = await store.dispatch(createPayPalOrder({ coin: fiat, size: amount }));
    setIsCreating(false);
    if (result.error) return;
    const { id, links = [] } = result.payload.result ?? {};
    if (id) setOrder({ id, size: amount, url: links.find(({ rel }) => rel === 'approve')?.href });
    else tellToTryAgain();
  });

  const explain = async () => {
    if (limits ?? (await readLimits())) showLimits();
  };

  const register = async ({ id, size }: Order) => {
    const { outcome, result } = await send(registerPayPalOrder({ orderID: id, coin: fiat, size }), {
      subject: { kind: 'deposit', coin: fiat },
      // What PayPal keeps is gone by then: any new one is ours.
      watch: deposits.watch((come) => come.some(({ type }) => type === TovraTransactionType.PAYPAL_DEPOSIT)),
    });
    setOrder(undefined);
    if (outcome !== 'accepted') return;
    const reason = result?.error ? undefined : result?.payload?.result?.failureReason;
    if (reason) return setError(reason);
    showVLSuccessBanner(t('wireTransfers.depositRegistered'));
    void store.dispatch(quietly(getBalances()));
    leave();
  };

  return (
    <AmountPage
      title={t('enterAmount')}
      coin={coin}
      size={typed}
      setSize={(text) => {
        setTyped(text);
        setError(undefined);
      }}
      isWrong={error === PayPalError.MIN_REQUIREMENT}
      source={<Fee>{fee ? write(fee) : '-'}</Fee>}
      button={{ loading: isCreating, onPress: next, children: t('form.next') }}
      overlay={
        <>
          <Limits
            visible={areLimitsShown}
            dismiss={hideLimits}
            limit={write(limits?.limit)}
            exhausted={write(limits?.exhausted)}
          />
          <PayPalApprovalWebView
            url={order?.url}
            isHeld={isSending}
            onSuccess={() => order && void register(order)}
            onError={() => {
              setOrder(undefined);
              tellToTryAgain();
            }}
            dismiss={() => setOrder(undefined)}
          />
        </>
      }
    >
      {!error || error === PayPalError.EXCEEDS_LIMIT ? (
        <MaximumLine coin={coin} isWrong={!!error} onPress={explain}>
          {limits?.remaining}
        </MaximumLine>
      ) : (
        <VLText role="alert" textStyle="p" color={down} textAlign="center">
          {error === PayPalError.MIN_REQUIREMENT ? `${t('min')}: ${write(minimum)}` : error}
        </VLText>
      )}
    </AmountPage>
  );
}

function Fee({ children: fee }: { children: string }) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={{ alignItems: 'center', gap: space[2], marginBottom: space[16] }}>
      <VLText textStyle="p" color={foreground}>
        {`${t('paypal.estimatedFees')}: ${fee}`}
      </VLText>
      <VLText textStyle="small" color={text2}>
        {t('paypal.feeWillBeDeductedFromDeposit')}
      </VLText>
    </View>
  );
}

interface LimitsProps {
  visible: boolean;
  dismiss: () => void;
  /** What a day allows, and what has come today. */
  limit: string;
  exhausted: string;
}

function Limits({ visible, dismiss, limit, exhausted }: LimitsProps) {
  const { t } = useLocale();
  const openVerification = useOpenVerification();
  const isOnFirstLevel = useAppSelector((state) => selectTovraUser(state)?.kycLevel === KYCLevel.ONE);
  const increase = () => {
    dismiss();
    openVerification(t('paypal.enableDeposits'));
  };
  return (
    <PromptModal
      visible={visible}
      titleText={t('deposit.limits')}
      subText={t(`paypal.kyc${isOnFirstLevel ? 1 : 2}Limits`, { limit, exhausted })}
      buttonText={t('form.ok')}
      onButtonPress={dismiss}
      textOptionText={t('paypal.increaseLimit')}
      onTextOptionPress={isOnFirstLevel ? increase : undefined}
    />
  );
}
