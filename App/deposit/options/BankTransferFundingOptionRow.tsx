import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsTovraEu, selectIsTovraJp, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';
import { useOpenPlaid } from '../ach/useOpenPlaid.ts';
import { GenericPaymentRailsOptionRow } from './GenericPaymentRailsOptionRow.tsx';
import {
  useAreAllKycFieldsSatisfied,
  useAreAllRequiredGhsMobileMoneyKycFieldsSatisfied,
  useGhsPhoneVerified,
  useNuveiEnabled,
  useUserWhitelistedForPaySafeOfflineDeposit,
  useUserWhitelistedForPaySafeRTDeposit,
} from './paymentRails.ts';
import { useVerificationTitle } from './useVerificationTitle.ts';

interface RowProps {
  assetSymbol: string;
  dismiss: () => void;
  style?: StyleProp<ViewStyle>;
}

interface Props extends RowProps {
  /** A bank account has been linked, which was to pay. */
  onSuccess: () => void;
}

const useStackNavigation = () => useNavigation<Pick<typeof mainNav, 'navigate'>>();

/** The ways to deposit a currency from a bank, or from a phone where that is the bank. Some users have none. */
export function BankTransferFundingOptionRow({ onSuccess, ...row }: Props) {
  switch (row.assetSymbol) {
    case 'JPY':
      return <JapaneseBankRow {...row} />;
    case 'GHS':
      return <MobileMoneyRow {...row} />;
    case 'USD':
      return <AchRow {...row} onSuccess={onSuccess} />;
    case 'EUR':
      return <EuroRows {...row} />;
    case 'GBP':
      return <OpenBankingRow {...row} text="wireTransfers.fastBankTransfer" />;
    default:
      return null;
  }
}

function JapaneseBankRow({ assetSymbol, ...row }: RowProps) {
  const { t } = useLocale();
  const navigation = useStackNavigation();
  const title = useVerificationTitle(assetSymbol);
  if (!useAppSelector(selectIsTovraJp)) return null;
  return (
    <GenericPaymentRailsOptionRow
      {...row}
      icon="Bank"
      optionText={t('fundAccount.bankTransfer')}
      intlKycTitle={title}
      onPress={() => navigation.navigate('JapanDepositStack')}
    />
  );
}

function MobileMoneyRow(row: RowProps) {
  const isOffered = useAppSelector(
    (state) =>
      !selectIsTovraJp(state) && !selectIsTovraEu(state) && selectTovraRegion(state) !== TOVRA_REGIONS.TOVRA_US,
  );
  return isOffered ? <OfferedMobileMoneyRow {...row} /> : null;
}

function OfferedMobileMoneyRow({ assetSymbol, ...row }: RowProps) {
  const { t } = useLocale();
  const navigation = useStackNavigation();
  const title = useVerificationTitle(assetSymbol);
  const hasAllFields = useAreAllRequiredGhsMobileMoneyKycFieldsSatisfied();
  const hasPhone = useGhsPhoneVerified();
  const missing = hasAllFields ? 'ghanaianPhoneNumberRequired' : 'additionalInformationNeeded';
  return (
    <GenericPaymentRailsOptionRow
      {...row}
      icon="Phone"
      optionText={t('mobileMoneyTransfer')}
      optionSubText={hasAllFields && hasPhone ? undefined : t(missing)}
      intlKycTitle={title}
      onPress={() =>
        hasAllFields
          ? navigation.navigate('MobileMoneyDepositStack')
          : navigation.navigate('Modal_IntlKycStack', { triggerAdditionalKyc: true })
      }
    />
  );
}

function AchRow(row: Props) {
  const isOffered = useAppSelector(selectTovraRegion) !== TOVRA_REGIONS.TOVRA_COM;
  return isOffered ? <OfferedAchRow {...row} /> : null;
}

/** There only for whom it is offered: it asks beforehand for the page that links accounts. */
function OfferedAchRow({ assetSymbol, dismiss, onSuccess, style }: Props) {
  const { t } = useLocale();
  const navigation = useStackNavigation();
  const title = useVerificationTitle(assetSymbol);
  const hasAccounts = useAppSelector(selectCircleAchAccountsList).length > 0;
  const linked = () => {
    dismiss();
    onSuccess();
  };
  const openPlaid = useOpenPlaid(dismiss, linked);
  return (
    <GenericPaymentRailsOptionRow
      dismiss={dismiss}
      dismissOnPress={hasAccounts}
      style={style}
      icon="Bank"
      kycLevel={KYCLevel.ONE}
      optionText={t('fundAccount.bankTransfer')}
      intlKycTitle={title}
      onPress={() => (hasAccounts ? navigation.navigate('DepositFiatACHStack') : openPlaid())}
    />
  );
}

/** One row for money that comes at once, and one for that which takes its time. */
function EuroRows(row: RowProps) {
  const isRealTime = useUserWhitelistedForPaySafeRTDeposit();
  const hasSepa = useUserWhitelistedForPaySafeOfflineDeposit();
  return (
    <>
      {isRealTime ? (
        <PaySafeRow {...row} text="paysafe.realTimeBankTransfer" route="PaySafeRealTimeDepositStack" />
      ) : (
        <OpenBankingRow {...row} text="wireTransfers.sepaTransferInstant" />
      )}
      {hasSepa && <PaySafeRow {...row} text="wireTransfers.sepaTransfer" route="PaySafeSEPADepositStack" />}
    </>
  );
}

function PaySafeRow({
  assetSymbol,
  text,
  route,
  ...row
}: RowProps & { text: string; route: 'PaySafeRealTimeDepositStack' | 'PaySafeSEPADepositStack' }) {
  const { t } = useLocale();
  const navigation = useStackNavigation();
  const title = useVerificationTitle(assetSymbol);
  const isComplete = useAreAllKycFieldsSatisfied();
  return (
    <GenericPaymentRailsOptionRow
      {...row}
      icon="Bank"
      optionText={t(text)}
      optionSubText={isComplete ? undefined : t('kyc.additionalInfoRequired')}
      intlKycTitle={title}
      onPress={() =>
        isComplete
          ? navigation.navigate(route)
          : navigation.navigate('Modal_IntlKycStack', { triggerAdditionalKyc: true })
      }
    />
  );
}

function OpenBankingRow({ assetSymbol, text, ...row }: RowProps & { text: string }) {
  const { t } = useLocale();
  const navigation = useStackNavigation();
  const title = useVerificationTitle(assetSymbol);
  if (!useNuveiEnabled(assetSymbol)) return null;
  return (
    <GenericPaymentRailsOptionRow
      {...row}
      icon="Bank"
      optionText={t(text)}
      intlKycTitle={title}
      onPress={() => navigation.navigate('Modal_NuveiDepositStack', { assetSymbol })}
    />
  );
}
