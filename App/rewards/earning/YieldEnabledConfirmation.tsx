import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useFundAccountModalState } from '../../deposit/options/fundAccountModal.ts';
import { useIsPortfolioEmpty } from '../../invest/portfolioValue.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { CheckmarkAnimation } from '../../ui/controls/CheckmarkAnimation.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useEarningTexts } from './texts.ts';

/** As long as a page takes to slide away. */
const LEAVING = 400;

/** Earning is on. What it needs now is money. */
export function YieldEnabledConfirmation() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const dismiss = useDismiss();
  const texts = useEarningTexts();
  const isEmpty = useIsPortfolioEmpty();

  const [, showDeposit] = useFundAccountModalState();
  const openDeposits = useEffectEvent(useInvestGate(showDeposit));
  const wantsDeposit = useRef(false);
  useEffect(
    () => () => {
      // An iPhone shows no sheet over a page that is still leaving.
      if (wantsDeposit.current) setTimeout(() => openDeposits(), LEAVING);
    },
    [],
  );
  const deposit = () => {
    wantsDeposit.current = true;
    dismiss?.();
  };

  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss />
      <View style={styles.middle}>
        <CheckmarkAnimation size={130} />
        <VLText role="heading" textStyle="H4" color={foreground} textAlign="center">
          {t(isEmpty ? texts.deposit : texts.isEarning)}
        </VLText>
      </View>
      <View style={styles.button}>
        <Button variant={ButtonVariant.purple} onPress={deposit}>
          {t(isEmpty ? 'wallet.deposit' : 'deposit.more')}
        </Button>
      </View>
      <View style={styles.option}>
        <PromptModalTextButton text={t('form.notNow')} onPress={() => dismiss?.()} />
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space[32], marginHorizontal: 40 },
  button: { height: isSmall() ? 52 : 64, marginHorizontal: 40 },
  option: { marginVertical: space[8] },
});
