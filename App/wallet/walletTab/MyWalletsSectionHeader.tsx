/*
 * Puts the ways to move money above the asset filters. Which buttons appear depends on the
 * portfolio: none while its total is unknown, the button of the empty portfolio when there is
 * nothing in it, and otherwise deposit and send. The filters are there in each case.
 */
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { useWhenVerified } from '../../account/useWhenVerified.ts';
import { EmptyPortfolioHeader } from '../../invest/investTab/EmptyPortfolioHeader.tsx';
import { useIsPortfolioEmpty, useTotalPortfolioValue } from '../../invest/portfolioValue.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { WalletAssetFilterTabBar } from './WalletAssetFilterTabBar.tsx';

/** Between the total and what it is made of. */
export function MyWalletsSectionHeader() {
  // A total of 0 is known, only undefined is not. Without this check the buttons could change
  // under the user's finger once the total arrives.
  const isKnown = useTotalPortfolioValue() !== undefined;
  const isEmpty = useIsPortfolioEmpty();
  return (
    <View style={styles.parts}>
      {isKnown && (isEmpty ? <EmptyPortfolioHeader buttonOnly /> : <MoveMoney />)}
      <WalletAssetFilterTabBar />
    </View>
  );
}

function MoveMoney() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  // Depositing passes two checks, `whenVerified` on the outside and the invest gate within it.
  // Sending passes only the outer one.
  const deposit = useInvestGate(useNavToDeposit());
  const send = () => mainNav.navigate('SendFundsSelection');
  const whenVerified = useWhenVerified();
  return (
    <View style={styles.buttons}>
      <GhostButton textStyle={{ color: foreground }} onPress={whenVerified(deposit)}>
        {t('depositFunds')}
      </GhostButton>
      <GhostButton textStyle={{ color: foreground }} onPress={whenVerified(send)}>
        {t('send')}
      </GhostButton>
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space[24] },
  buttons: { flexDirection: 'row', gap: 10 },
});
