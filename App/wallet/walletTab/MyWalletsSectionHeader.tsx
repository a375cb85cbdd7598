import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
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
  const { getState } = useAppStore();
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const deposit = useInvestGate(useNavToDeposit());
  const send = () => mainNav.navigate('SendFundsSelection');

  /** The international platform moves no money of somebody it does not know. */
  const whenVerified = (action: () => void) => () => {
    const state = getState();
    const user = selectTovraUser(state);
    const isUnverified = !!user && (user.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;
    if (isUnverified && selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_COM) mainNav.navigate('Modal_IntlKycStack');
    else action();
  };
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
