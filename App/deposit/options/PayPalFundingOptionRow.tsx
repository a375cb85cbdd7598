import { useNavigation } from '@react-navigation/native';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { GenericPaymentRailsOptionRow } from './GenericPaymentRailsOptionRow.tsx';

interface Props {
  assetSymbol: string | undefined;
  dismiss: () => void;
}

export function PayPalFundingOptionRow({ assetSymbol, dismiss }: Props) {
  const { t } = useLocale();
  const navigation = useNavigation<Pick<typeof mainNav, 'navigate'>>();
  const isOffered = useRemoteConfigValue('paypalDepositEnabled') === true;
  if (!assetSymbol || !isOffered) return null;
  return (
    <GenericPaymentRailsOptionRow
      dismiss={dismiss}
      icon="PayPal"
      kycLevel={KYCLevel.ONE}
      optionText="PayPal"
      intlKycTitle={t('paypal.enableDeposits')}
      usKycTitle={t('paypal.enableDeposits')}
      onPress={() => navigation.navigate('PayPalStack', { assetSymbol })}
    />
  );
}
