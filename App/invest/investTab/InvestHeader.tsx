/*
 * Chooses what stands at the top of the exchange by whether the portfolio is empty: the next step
 * towards a first deposit, or a row of four actions. Each action is a handler prepared during
 * render and run on press. Buying and selling open the same trade screen with a different side,
 * while depositing and sending first pass through account checks supplied by hooks.
 */
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { useWhenVerified } from '../../account/useWhenVerified.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SIDES } from '../enums.ts';
import { useIsPortfolioEmpty } from '../portfolioValue.ts';
import { EmptyPortfolioHeader } from './EmptyPortfolioHeader.tsx';

/** What can be done with money on the exchange, or how to get some there. */
export function InvestHeader() {
  const isEmpty = useIsPortfolioEmpty();
  // The actions are a component of their own, so their hooks run only when there is something in
  // the portfolio.
  return isEmpty ? <EmptyPortfolioHeader /> : <Actions />;
}

function Actions() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const deposit = useInvestGate(useNavToDeposit());
  // The hook returns a wrapper, which is applied at once to the navigation. The hook call itself
  // must stay unconditional, as with any hook.
  const send = useWhenVerified()(() => mainNav.navigate('SendFundsSelection'));
  // Called while rendering, this only builds a handler; the navigation happens when that handler
  // is pressed.
  const trade = (side: SIDES) => () => mainNav.navigate('Modal_QuickTradeStack', { side });
  // The order here is the order on screen. `titleKey` also serves as the React key, so it must not
  // repeat.
  const actions = [
    { titleKey: 'trading.Buy', onPress: trade(SIDES.BUY) },
    { titleKey: 'trading.Sell', onPress: trade(SIDES.SELL) },
    { titleKey: 'wallet.deposit', onPress: deposit },
    { titleKey: 'send', onPress: send },
  ];
  return (
    <View style={styles.row}>
      {actions.map(({ titleKey, onPress }) => (
        <GhostButton key={titleKey} textStyle={{ color: foreground }} onPress={onPress} style={styles.button}>
          {t(titleKey)}
        </GhostButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[8] },
  // All four are written in one size, also in German.
  button: { paddingHorizontal: space[2] },
});
