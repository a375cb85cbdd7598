import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser, selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { createVideoSupportTicket } from '../../settings/support/actions.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { selectWireVideoRequired } from '../../wallet/wallets/selectors.ts';
import { getWireSupportedDepositFiat } from '../wire/actions.ts';
import { selectWireSupportedDepositFiats } from '../wire/selectors.ts';
import type { WireInstructions, WireMethod } from '../wire/types.ts';
import { GenericPaymentRailsOptionRow } from './GenericPaymentRailsOptionRow.tsx';
import { useWireDepositInstructions } from './paymentRails.ts';
import { useVerificationTitle } from './useVerificationTitle.ts';

interface Props extends Pick<WireInstructions, 'memo' | 'shortMemo'> {
  assetSymbol: string;
  methodName: string;
  wireInstructionsByFiatMethod: WireMethod;
  dismiss: () => void;
}

/** One way to send a currency by wire. */
export function WireFundingOptionRow({
  assetSymbol,
  methodName,
  wireInstructionsByFiatMethod,
  memo,
  shortMemo,
  dismiss,
}: Props) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const navigation = useNavigation<Pick<typeof mainNav, 'navigate'>>();
  const title = useVerificationTitle(assetSymbol);
  const ownFiat = useAppSelector(selectUserDefaultFiat);
  const depositable = useAppSelector(selectWireSupportedDepositFiats);
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.TWO);
  const { titleNote, listAsBank } = wireInstructionsByFiatMethod.transferInfo ?? {};

  const openTicket = useAsyncCallbackWithLock(async () => {
    const result = await dispatch(createVideoSupportTicket());
    if (result.error) return;
    const params = { id: result.payload.result };
    mainNav.navigate('Modal_SettingsStack', { screen: 'SupportTicketMessages', params });
  });
  const open = () => {
    if (selectWireVideoRequired(getState())) return openTicket();
    navigation.navigate('Modal_DepositWireStack', {
      assetSymbol,
      wireInstructionsByFiatMethod,
      methodName,
      memo,
      shortMemo,
    });
  };

  if (![ownFiat, assetSymbol].some((fiat) => depositable.includes(fiat))) return null;
  return (
    <GenericPaymentRailsOptionRow
      dismiss={dismiss}
      icon={listAsBank ? 'Bank' : 'Wire'}
      optionText={t(methodName)}
      optionSubText={isVerified ? titleNote && t(titleNote) : t('kyc.additionalVerificationRequired')}
      intlKycTitle={title}
      usKycTitle={t('enableWireTransfers')}
      onPress={open}
    />
  );
}

/** All of them, in the order of the exchange. */
export function WireRows({ fiat, dismiss }: { fiat: string; dismiss: () => void }) {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session !== null) dispatch(unasked(getWireSupportedDepositFiat()));
  }, [dispatch, session]);
  const [names, { instructions, memo = '', shortMemo = '' }] = useWireDepositInstructions(fiat) ?? [[], {}];
  return names.map((methodName, position) => {
    const method = instructions?.[methodName];
    return (
      method && (
        <WireFundingOptionRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a method may change its name, and keeps its place.
          key={`wireTransfer_${position}`}
          assetSymbol={fiat}
          methodName={methodName}
          wireInstructionsByFiatMethod={method}
          memo={memo}
          shortMemo={shortMemo}
          dismiss={dismiss}
        />
      )
    );
  });
}
