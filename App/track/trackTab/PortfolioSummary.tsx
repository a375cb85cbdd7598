import { StyleSheet, View } from 'react-native';
import { updatePriceDeltaType } from '../../core/settings/actions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { Delta } from '../../ui/price/Delta.tsx';
import { Percentage } from '../../ui/price/Percentage.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { useAppSetting } from '../../ui/price/useAppSetting.ts';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { tabular, tabularLarge } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { cardWell, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectAreCoinWatchesKnownThunk } from '../coinWatches/selectors.ts';
import { cycleSelectedPortfolioDisplayCurrency } from '../portfolios/actions.ts';
import {
  selectPortfolioDisplayCurrenciesLength,
  selectPortfolioDisplayCurrencyThunk,
  selectPortfolioNameByIdThunk,
} from '../portfolios/selectors.ts';
import { selectTotalValue24HoursAgoThunk, selectTotalValueThunk } from '../portfolios/value.ts';
import { usePortfolioCardColor } from './cardColor.ts';
import { portfolioCardHeight } from './layout.ts';
import { PortfolioSummaryMenu } from './PortfolioSummaryMenu.tsx';
import { useOpenPortfolioHistory } from './useOpenPortfolioHistory.ts';

interface Props {
  portfolioId: string;
}

/** The card of a portfolio: its name, its worth and how that changed within a day. */
export function PortfolioSummary({ portfolioId }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const name = useAppSelector(selectPortfolioNameByIdThunk)({ portfolioId });
  const currency = useAppSelector(selectPortfolioDisplayCurrencyThunk)(portfolioId);
  const currencyCount = useAppSelector(selectPortfolioDisplayCurrenciesLength);
  const areCoinsKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const total = useAppSelector(selectTotalValueThunk)(portfolioId);
  const earlier = useAppSelector(selectTotalValue24HoursAgoThunk)(portfolioId);
  const [isRounded] = useAppSetting('roundPortfolioValue');
  const backgroundColor = usePortfolioCardColor(portfolioId);
  const openHistory = useOpenPortfolioHistory(portfolioId);
  const [isMenuOpen, openMenu, closeMenu] = useModalState();

  const change = total - earlier;
  const hidden = <VLText>{tLegacy('hide_balance_hidden')}</VLText>;
  const openSettings = () => mainNav.navigate('Modal_PortfolioSettingsStack', { isEdit: true, portfolioId });

  return (
    <>
      <Touchable
        role="none"
        // One element for a screen reader would hide the buttons in it. Its menu leads to the same places.
        accessible={false}
        focusable={false}
        activeOpacity={0.9}
        onPress={openHistory}
        onLongPress={openSettings}
        style={[styles.card, { backgroundColor }]}
      >
        <View style={styles.line}>
          <VLText
            role="heading"
            textStyle="small"
            color={colors.foreground2}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.shrinking}
          >
            {name}
          </VLText>
          <Touchable aria-label={tLegacy('more_options')} onPress={openMenu} style={styles.overflow}>
            <Icon name="overflow" size={24} color={colors.foreground2} />
          </Touchable>
        </View>
        <View style={styles.line}>
          <VLHapticTouchableOpacity
            disabled={currencyCount <= 1}
            onPress={() => dispatch(cycleSelectedPortfolioDisplayCurrency())}
            style={styles.shrinking}
          >
            <Balance
              textStyle="H4"
              color={colors.foreground2}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={tabularLarge}
            >
              <Price coin={currency} allowCryptoCurrencySigns useAbbreviation={isRounded}>
                {areCoinsKnown ? total : undefined}
              </Price>
              {hidden}
            </Balance>
          </VLHapticTouchableOpacity>
          <VLHapticTouchableOpacity onPress={() => dispatch(updatePriceDeltaType())} style={styles.change}>
            <VLText textStyle="small" color={colors.foreground2} numberOfLines={1}>
              <Delta direction={change} color={colors.foreground2} style={tabular}>
                <Percentage>{change / earlier}</Percentage>
                <Balance>
                  <Price coin={currency}>{change}</Price>
                </Balance>
              </Delta>
              <VLText style={styles.blank}> </VLText>
              {tLegacy('24HR')}
            </VLText>
          </VLHapticTouchableOpacity>
        </View>
      </Touchable>
      <PortfolioSummaryMenu
        visible={isMenuOpen}
        dismiss={closeMenu}
        portfolioId={portfolioId}
        portfolioName={name ?? ''}
      />
    </>
  );
}

const createStyles = (_colors: ThemeColors) =>
  StyleSheet.create({
    card: {
      height: portfolioCardHeight,
      justifyContent: 'space-between',
      paddingTop: space[16],
      paddingBottom: space[16],
      paddingHorizontal: space[16],
      borderRadius: radius.card,
    },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
    shrinking: { flexShrink: 1 },
    // Its dots end a little before the text below.
    overflow: { marginVertical: -4, marginRight: -2 },
    blank: { letterSpacing: 2 },
    change: {
      height: 28,
      justifyContent: 'center',
      paddingHorizontal: space[12],
      borderRadius: radius.pill,
      backgroundColor: cardWell,
    },
  });
