import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useCardsEnabledJurisdiction } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectCircleCards, selectDepositLimits } from '../../wallet/wallets/selectors.ts';
import { hasLinkedCard } from '../card/useSelectedCard.ts';
import { GenericPaymentRailsOptionRow } from './GenericPaymentRailsOptionRow.tsx';
import { useGetCircleCreditCardSupport } from './paymentRails.ts';
import { useVerificationTitle } from './useVerificationTitle.ts';

interface Props {
  assetSymbol: string;
  dismiss: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Leads to the first card, or to a deposit from one that is linked. */
export function CardDepositRow({ assetSymbol, ...row }: Props) {
  const { t } = useLocale();
  const navigation = useNavigation<Pick<typeof mainNav, 'navigate'>>();
  const title = useVerificationTitle(assetSymbol);
  const takesCreditCards = useGetCircleCreditCardSupport();
  const hasCard = hasLinkedCard(useAppSelector(selectCircleCards));
  const limits = useAppSelector(selectDepositLimits);
  // As long as the limits are not known, nobody is asked for more than the least.
  const kycLevel = !limits || (limits.kyc1CardDepositLimit ?? 0) > 0 ? KYCLevel.ONE : KYCLevel.TWO;
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= kycLevel);
  if (!useCardsEnabledJurisdiction()) return null;
  return (
    <GenericPaymentRailsOptionRow
      {...row}
      icon="Card"
      kycLevel={kycLevel}
      optionText={t(takesCreditCards ? 'cards.creditDebitCard' : 'cards.debitCard')}
      optionSubText={isVerified ? undefined : t('kyc.additionalVerificationRequired')}
      intlKycTitle={title}
      onPress={() =>
        hasCard
          ? navigation.navigate('CreditDebitCardDepositStack', { assetSymbol })
          : navigation.navigate('Modal_CreditDebitCardStack', { deposit: true })
      }
    />
  );
}
