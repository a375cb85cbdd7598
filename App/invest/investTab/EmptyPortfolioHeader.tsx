/*
 * Offers somebody with an empty portfolio one next step, with a heading above it unless the caller
 * asks for the button alone. The outer component only lays out the parts; the inner one reads the
 * user, the access token and the trading flag from the store and picks between a waiting text, one
 * button, and a pair of sign-in and register buttons. The single button runs the gated deposit
 * action, whatever its label says.
 */
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectIsUserTradingEnabled, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** Without its heading. */
  buttonOnly?: boolean;
}

/** Whoever has nothing on the exchange yet: their next step towards it. */
export function EmptyPortfolioHeader({ buttonOnly = false }: Props) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={styles.parts}>
      {!buttonOnly && (
        <VLText role="heading" textStyle="H5" color={foreground} textAlign="center">
          {t('invest.depositForFreeCrypto')}
        </VLText>
      )}
      <NextStep />
    </View>
  );
}

/**
 * The checks run from the most specific to the most general: an application under way, then a
 * known user, then a stranger. A stranger falls through to the last return.
 */
function NextStep() {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const user = useAppSelector(selectTovraUser);
  // Either sign is enough: a token without a loaded user already hides the sign-in buttons.
  const isKnown = !!useAppSelector(selectAccessTokenUser) || !!user;
  const isTradingEnabled = useAppSelector(selectIsUserTradingEnabled);
  const deposit = useInvestGate(useNavToDeposit());
  // A missing user or level counts as ZERO, so somebody known by token alone is offered
  // verification.
  const isUnverified = (user?.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;

  // This has to come before the `isKnown` branch, which would give the same person a button. A
  // user above level ZERO with a submitted application passes on to the button.
  if (isUnverified && user?.kycApplicationStatus === KYCApplicationStatus.SUBMITTED)
    return (
      <VLText textStyle="p" color={text2} textAlign="center">
        {t('invest.verifyingYourDetails')}
      </VLText>
    );
  if (isKnown) {
    // Only the wording differs here. With trading enabled, level ZERO reads
    // 'account.verifyYourIdentity' and a higher level 'depositFunds'; without trading both read
    // 'enableTrading'.
    const step = isUnverified ? 'account.verifyYourIdentity' : 'depositFunds';
    return (
      <View style={styles.buttons}>
        <Button size={ButtonSize.small} onPress={deposit}>
          {t(isTradingEnabled ? step : 'enableTrading')}
        </Button>
      </View>
    );
  }
  return (
    <View style={styles.buttons}>
      <Button
        size={ButtonSize.medium}
        variant={ButtonVariant.flat}
        textColor={foreground}
        onPress={() => mainNav.navigate('LoginStack')}
      >
        {t('account.signIn')}
      </Button>
      <Button size={ButtonSize.medium} onPress={() => mainNav.navigate('RegistrationStack', { attribution: 'invest' })}>
        {t('account.register')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space[16] },
  buttons: { flexDirection: 'row', gap: space[8] },
});
