import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { tellUnlessOffline } from '../../core/sideEffects/offlineAlertMiddleware.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectIsTovraJp, selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { loadJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import { getHeldAs } from '../../wallet/wallets/purse.ts';
import { selectJapanBankAccounts, selectSavedAddressByCoin } from '../../wallet/wallets/selectors.ts';
import { FiatWithdrawalType, INTL_USD_WITHDRAWAL_MIN, WithdrawCryptoError } from '../enums.ts';
import { useMaximum } from '../limits/useMaximum.ts';
import { useUSDToOtherFiat } from '../limits/useUSDToOtherFiat.ts';
import { WithdrawAmountPage } from '../limits/WithdrawAmountPage.tsx';
import { roundLimit } from './amounts.ts';
import { ChangeDestinationModal } from './ChangeDestinationModal.tsx';
import { isWire, type SendDestination } from './destinations.ts';
import { SelectSendMethodRow } from './SelectSendMethodRow.tsx';
import { useSendMethod } from './useGetDefaultSendMethod.ts';
import { useIsMinimumWithdrawSize } from './useIsMinimumWithdrawSize.ts';

/** To the flow that sends an amount. Coins without a destination are sent to an address, which that flow asks for. */
function openFlow(assetSymbol: string, size: string, destination: SendDestination | undefined, hasBook: boolean) {
  const { methodType, nextStack, method, icon, ...to }: Partial<SendDestination> = destination ?? {};
  if (methodType === FiatWithdrawalType.ACH_TRANSFER || methodType === FiatWithdrawalType.JAPAN_TRANSFER)
    return mainNav.navigate('Modal_WithdrawFiatStack', {
      assetSymbol,
      ...to,
      size,
      selectedBankName: method,
      withdrawalType: methodType,
    });
  const params = { assetSymbol: to.assetSymbol ?? assetSymbol, size, whitelistAddressFlow: hasBook };
  // Every other flow takes the same.
  mainNav.navigate((nextStack ?? 'WithdrawCryptoStack') as 'WithdrawCryptoStack', params);
}

/** How much of an asset is to leave, and for currencies where to. */
export function SendAmount() {
  const { dispatch, getState } = useAppStore();
  const isInFront = useIsInFront();
  const { assetSymbol } = useRoute<RouteProp<Pick<RootRoutes, 'SendAmount'>>>().params;
  const { t, localizeNumber, parseLocalizedNumber } = useLocale();
  const coin = useTovraCoinBySymbol(assetSymbol);
  const isFiat = !!coin?.fiat;
  const [size, setSize] = useState('');
  const [error, setError] = useState<WithdrawCryptoError>();
  const [destination, pickDestination] = useSendMethod(assetSymbol);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const [isSheetShown, showSheet, hideSheet] = useModalState();
  const way = JSON.stringify([destination, isSheetShown]);
  const latestWay = useRef(way);
  useEffect(() => {
    latestWay.current = way;
  }, [way]);

  const held = getHeldAs(assetSymbol);
  const { limits, isReading, judge, takeAll } = useMaximum(held, size);
  const getMaximum = ({ total, withdrawable }: typeof limits) => (isFiat ? total : withdrawable);
  const decimals = isFiat ? 2 : 8;
  const round = (limit: number) => roundLimit(limit, 'max', decimals);
  const amount = parseLocalizedNumber(size);
  const [isWorthIt, leastWorth] = useIsMinimumWithdrawSize(assetSymbol, amount);
  const wireMinimum = useUSDToOtherFiat(assetSymbol, INTL_USD_WITHDRAWAL_MIN);
  const leastWire = isFiat && isWire(destination) ? wireMinimum : DUST_THRESHOLD;
  const isTooSmall = error === WithdrawCryptoError.MIN_REQUIREMENT;
  const minimum = isFiat && isWire(destination) ? wireMinimum : leastWorth;

  // The coin that leaves: that of the destination.
  const leaving = destination?.assetSymbol ?? assetSymbol;
  const hasBook = useAppSelector(
    (state) => selectTovraUserWhitelistEnabled(state) || selectSavedAddressByCoin(state)(leaving).length > 0,
  );

  // The flow offers the saved addresses: one lost answer must not hide them.
  usePersonalLoad(() => (hasBook ? [] : [getWhitelistedAddresses()]));

  const changeSize = (typed: string) => {
    setSize(typed);
    setError(undefined);
  };
  const [isLooking, setIsLooking] = useState(false);
  /** Yen leave for nowhere but a registered account. */
  const addBankAccount = async () => {
    setIsLooking(true);
    const answer = await dispatch(unasked(loadJapanAccounts()));
    setIsLooking(false);
    // Who has gone on with an account that came by itself may have paid by now, and must not read "try again".
    if (selectJapanBankAccounts(getState()).length || !isInFront()) return;
    if (answer.error) tellUnlessOffline(() => showFailure(answer as FailureAction));
    else mainNav.navigate('JapanBankAccountsStack');
  };
  const review = useAsyncCallbackWithLock(async () => {
    if ((isWire(destination) && !(amount >= leastWire)) || !isWorthIt)
      return setError(WithdrawCryptoError.MIN_REQUIREMENT);
    // Nobody waits for it whose account has come meanwhile.
    if (isJapanese && assetSymbol === 'JPY' && !destination) return void addBankAccount();
    // What is shown of a sum like 0.19999999999999998 is more than that, and can be sent all the same.
    const passes = await judge(amount, (found) => Math.max(getMaximum(found), round(getMaximum(found))));
    // Nor does money go where it was to go before the user picked something else.
    if (passes === undefined || latestWay.current !== way) return;
    setError(passes ? undefined : WithdrawCryptoError.INSUFFICIENT_FUNDS);
    if (passes) openFlow(assetSymbol, size, destination, hasBook);
  });
  return (
    <DismissContext value={useLeaveScreen()}>
      <WithdrawAmountPage
        title={t('sendAsset', { asset: coin?.name ?? '' })}
        coin={coin}
        held={held}
        size={size}
        setSize={changeSize}
        decimals={decimals}
        error={error}
        limit={isTooSmall ? roundLimit(minimum, 'min', decimals) : round(getMaximum(limits))}
        takeMaximum={{
          text: t('sendAll'),
          onPress: () => void takeAll(({ withdrawable }) => changeSize(localizeNumber(round(withdrawable)))),
        }}
        source={
          (isFiat || assetSymbol === 'BRZ') && <SelectSendMethodRow destination={destination} onPress={showSheet} />
        }
        button={{
          children: t('form.review'),
          loading: isReading || (isLooking && !destination),
          loadingText: t('validating'),
          onPress: () => void review(),
        }}
        overlay={
          (isFiat || assetSymbol === 'BRZ') && (
            <ChangeDestinationModal
              assetSymbol={assetSymbol}
              visible={isSheetShown}
              dismiss={hideSheet}
              onSelect={pickDestination}
            />
          )
        }
      />
    </DismissContext>
  );
}
