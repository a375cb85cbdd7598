/*
 * Shows the dialog that explains a deposit limit, with buttons chosen by the user's KYC level and
 * by whether support can be contacted. The DepositLimit brings the text key and the amounts, which
 * are written with the coin's currency sign. Below level two the main button leads to verification
 * through useOpenVerification; from level two on it just closes the dialog.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import type { DepositLimit } from './limits.ts';

/** Opens the identity check of the user's platform under this title. */
export function useOpenVerification() {
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  return (title: string) => mainNav.navigate(isAmerican ? 'Modal_KycStack' : 'Modal_IntlKycStack', { title });
}

interface Props {
  visible: boolean;
  dismiss: () => void;
  /**
   * Gives only the currency sign; without a coin the amounts are written without one.
   */
  coin: TovraCoin | undefined;
  /** Without it there is nothing to say. */
  limit: DepositLimit | undefined;
  /** The support alone can help. */
  contactSupport?: () => void;
}

/** Says why no more can be deposited, and offers the way to more. */
export function LimitsPrompt({ visible, dismiss, coin, limit, contactSupport }: Props) {
  const { t, formatFiatCurrency } = useLocale();
  const openVerification = useOpenVerification();
  // A user who is not loaded yet counts as level zero and is offered verification.
  const isVerified = useAppSelector((state) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.TWO);
  // Texts about a single deposit come without an exhausted amount, which is then written as zero.
  const write = (amount = 0) => `${coin?.currencySign ?? ''}${formatFiatCurrency(amount)}`;
  // The main button already closes the dialog for a verified user, so the second option has no
  // handler then, unless support is offered.
  const later = isVerified ? undefined : dismiss;
  // Has to stay below the hooks, which React needs in the same order at each render.
  if (!limit) return null;
  return (
    <PromptModal
      visible={visible}
      titleText={t('deposit.limits')}
      subText={t(limit.text, {
        limit: write(limit.limit),
        exhausted: write(limit.exhausted),
        period: limit.period ?? 0,
      })}
      buttonText={isVerified ? t('form.ok') : t('deposit.increaseLimits').toUpperCase()}
      onButtonPress={isVerified ? dismiss : () => openVerification(t('enableHigherDeposits'))}
      textOptionText={t(contactSupport ? 'contactSupport' : 'form.notNow')}
      onTextOptionPress={
        contactSupport
          ? () => {
              contactSupport();
              dismiss();
            }
          : later
      }
    />
  );
}
