/*
 * Shows the selected portfolio's total, its change over a time frame and its value chart, under a
 * header that opens the list of portfolios. The portfolio comes from the store and not from the
 * route, so selecting another one redraws this same screen. Whether there are positions decides
 * between the chart with its time frames and a placeholder that handles loading, failure and
 * emptiness. Taps on the figures and time frames dispatch to the store, and the new values come
 * back through the selectors.
 */
import { StyleSheet, View } from 'react-native';
import { changePortfolioTimeFrame, updatePriceDeltaType } from '../../core/settings/actions.ts';
import { portfolioTimeFrames } from '../../core/settings/constants.ts';
import {
  selectHideBalancesMode,
  selectPortfolioTimeFrame,
  selectPriceDeltaType,
} from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { getCoinWatches } from '../../track/coinWatches/actions.ts';
import {
  selectAreCoinWatchesKnownThunk,
  selectHaveCoinWatchesFailed,
  selectPositionsThunk,
} from '../../track/coinWatches/selectors.ts';
import { cycleSelectedPortfolioDisplayCurrency } from '../../track/portfolios/actions.ts';
import {
  selectEarliestPortfolioValueForTimeFrameThunk,
  selectPortfolioDisplayCurrencyThunk,
  selectPortfolioNameByIdThunk,
  selectSelectedPortfolioId,
} from '../../track/portfolios/selectors.ts';
import { usePortfoliosLoad } from '../../track/portfolios/usePortfoliosLoad.ts';
import { selectTotalValue24HoursAgoThunk, selectTotalValueThunk } from '../../track/portfolios/value.ts';
import { usePortfolioCardColor } from '../../track/trackTab/cardColor.ts';
import { OverridableButton } from '../../ui/buttons/OverridableButton.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { Header } from '../../ui/headers/Header.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { IPHONE_X_CLASS, VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { ChartSkeleton } from '../coinChart/ChartSkeleton.tsx';
import { TimeFrameBar } from '../coinChart/TimeFrameBar.tsx';
import { PortfolioSelector } from './PortfolioSelector.tsx';
import { PortfolioValueChart } from './PortfolioValueChart.tsx';

type Props = Pick<NonNullable<RootRoutes['Portfolio Details']>, 'roundPortfolioValue'>;

/**
 * A name of 20 characters is shown whole; one of 21 is cut to its first 20 plus three dots.
 */
const LONGEST_NAME = 20;
/**
 * The override must follow the spread, or the entry for the whole period would keep its original
 * value.
 */
const timeFrameNames = { ...portfolioTimeFrames, ALL_TIME: 'all' } as const;
/**
 * Shared by the figures and their labels: a long amount or translation shrinks to fit its line
 * instead of wrapping, which the fixed height of the box leaves little room for.
 */
const fitting = { numberOfLines: 1, adjustsFontSizeToFit: true } as const;

/** The selected portfolio's worth over time, whichever is selected meanwhile. */
function Screen({ roundPortfolioValue = true }: Props) {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const timeFrame = useAppSelector(selectPortfolioTimeFrame);
  // The selector yields a lookup function, to which the id is applied during render; the other
  // selectors ending in Thunk work the same way. The empty string keeps the length check and the
  // cut below working when there is no name.
  const name = useAppSelector(selectPortfolioNameByIdThunk)({ portfolioId }) ?? '';
  // An empty map stands both for a portfolio without coins and for one whose coins haven't
  // arrived. NoPositions tells the two apart.
  const hasPositions = Object.keys(useAppSelector(selectPositionsThunk)(portfolioId)).length > 0;
  // Not the colour that the card had when it was pressed: another portfolio may be selected since.
  const backgroundColor = usePortfolioCardColor(portfolioId);

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <Header showBackButton>
        <PortfolioSelector name={name} hitSlop={selectorMargins} showBackButton={false}>
          <View style={styles.name}>
            <VLText textStyle="H6" color={foreground} numberOfLines={1}>
              {name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name}
            </VLText>
            <Icon name="arrow_down" size={24} color={foreground} />
          </View>
        </PortfolioSelector>
      </Header>
      <Overview hasPositions={hasPositions} roundPortfolioValue={roundPortfolioValue} />
      {hasPositions ? (
        <>
          <PortfolioValueChart />
          <View style={[styles.frames, { backgroundColor }]}>
            <View style={styles.veil} />
            <TimeFrameBar
              portfolioChartMode
              availableTimeFrames={portfolioTimeFrames}
              timeFrameTranslationKeys={timeFrameNames}
              currentTimeFrame={timeFrame}
              changeTimeFrame={(next) => dispatch(changePortfolioTimeFrame(next))}
            />
          </View>
        </>
      ) : (
        <NoPositions portfolioId={portfolioId} />
      )}
    </SafeAreaScreen>
  );
}

/**
 * Tells three cases apart for a portfolio without positions. Coins neither known nor failed mean
 * loading, unknown and failed mean a retry, and known coins mean that it really is empty. Once the
 * coins are known, a later failure no longer counts, so the invitation to add a transaction isn't
 * replaced by an error.
 */
function NoPositions({ portfolioId }: { portfolioId: string }) {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const areCoinsKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const haveFailed = useAppSelector((state) => selectHaveCoinWatchesFailed(state, portfolioId));
  const coins = {
    isLoading: !areCoinsKnown && !haveFailed,
    hasFailed: !areCoinsKnown && haveFailed,
    // Asks again for this portfolio alone; the promise is dropped, since the outcome shows through
    // the selectors above.
    retry: () => void dispatch(getCoinWatches({ portfolioId })),
  };
  // Hooks must run on every render, so this one is called even when its result isn't needed. It is
  // used just when no portfolio is selected, as there is then no id to load coins for, and the
  // state of the portfolio list itself decides what is shown.
  const portfolios = usePortfoliosLoad();
  return (
    <EmptyList {...(portfolioId ? coins : portfolios)} skeleton={<ChartSkeleton size="lg" />}>
      <EmptyState title={tLegacy('portfolio_dont_have_portfolio')}>
        <OverridableButton
          textStyle="pBold"
          width={({ width }) => width * 0.75}
          onPress={() => mainNav.navigate('Modal_AddCoinStack')}
        >
          {tLegacy('portfolio_add_first_transaction')}
        </OverridableButton>
      </EmptyState>
    </EmptyList>
  );
}

/**
 * Sets the total beside its change. A tap on the total moves on to the next display currency, and
 * a tap on the change switches how the difference is expressed. Without positions the second half
 * and the dividing line are left out, and the total takes the full width.
 */
function Overview({ hasPositions, roundPortfolioValue }: Props & { hasPositions: boolean }) {
  const dispatch = useAppDispatch();
  const { foreground, rules } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const timeFrame = useAppSelector(selectPortfolioTimeFrame);
  const priceDeltaType = useAppSelector(selectPriceDeltaType);
  // While balances are hidden, the change gets 0 for both prices, so the real difference isn't
  // passed on to be drawn. The total is covered separately by Balance, which receives the
  // replacement text as its second child.
  const isHidden = useAppSelector(selectHideBalancesMode);
  const currency = useAppSelector(selectPortfolioDisplayCurrencyThunk)(portfolioId);
  // The total is held back as undefined until the coins are known; otherwise a sum over coins that
  // haven't arrived could pass for the portfolio's worth.
  const areCoinsKnown = useAppSelector(selectAreCoinWatchesKnownThunk)(portfolioId);
  const total = useAppSelector(selectTotalValueThunk)(portfolioId);
  const yesterday = useAppSelector(selectTotalValue24HoursAgoThunk)(portfolioId);
  const earliest = useAppSelector(selectEarliestPortfolioValueForTimeFrameThunk)({ timeFrame });
  // For one day the change is measured against the total worked out for 24 hours ago; for any
  // other frame, against the earliest value recorded within it.
  const before = timeFrame === '1D' ? yesterday : earliest;
  // "ALL" has no text of its own.
  const frameName = tLegacy(timeFrame === 'ALL' ? 'all' : timeFrame);
  // Follows the app's language, like the labels of the markets list. The frame name is put into
  // its label as it stands, and just the word after it goes through here.
  const upper = (text: string) => text.toLocaleUpperCase(appLanguage);
  return (
    <View style={styles.overview}>
      <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
        {tLegacy('overview')}
      </VLText>
      <View style={[styles.box, { borderColor: rules }]}>
        <View style={[styles.item, { borderColor: rules, borderRightWidth: hasPositions ? VLHairlineWidth : 0 }]}>
          <Label text={upper(tLegacy('coin_form_total_value'))} />
          <VLHapticTouchableOpacity onPress={() => dispatch(cycleSelectedPortfolioDisplayCurrency())}>
            <Balance {...fitting} textStyle="H6" color={foreground} style={tabular}>
              <Price coin={currency} allowCryptoCurrencySigns useAbbreviation={roundPortfolioValue}>
                {areCoinsKnown ? total : undefined}
              </Price>
              <VLText>{tLegacy('hide_balance_hidden')}</VLText>
            </Balance>
          </VLHapticTouchableOpacity>
        </View>
        {hasPositions && (
          <View style={styles.item}>
            <VLHapticTouchableOpacity hitSlop={deltaMargins} onPress={() => dispatch(updatePriceDeltaType())}>
              <Label text={`${frameName} ${upper(tLegacy('coinview_holdings_tab_change'))}`} />
              <PriceDelta
                {...fitting}
                textStyle="H6"
                displayCoin={currency}
                price={isHidden ? 0 : total}
                previousPrice={isHidden ? 0 : before}
                priceDeltaType={priceDeltaType}
                style={tabular}
              />
            </VLHapticTouchableOpacity>
          </View>
        )}
      </View>
    </View>
  );
}

function Label({ text }: { text: string }) {
  const { text2 } = useThemeColors();
  return (
    <VLText {...fitting} textStyle="xs" color={text2} style={styles.label}>
      {text}
    </VLText>
  );
}

/**
 * Wrapped so that the route's parameters arrive as plain props. Opened without the rounding
 * parameter, the screen abbreviates the total.
 */
export const PortfolioDetailsScreen = withRouteParamsAsProps(Screen);

/**
 * These constants and the styles stand below the components that use them. That works because they
 * are read during rendering, after the whole module has been evaluated; reading them at the top
 * level further up would throw.
 */
const selectorMargins = { top: 10, bottom: 10, left: 20, right: 20 };
const deltaMargins = { top: 10, bottom: 10, left: 10, right: 10 };

/**
 * The overview is 160 high and its box 80, so the title, with flex 1, fills the remaining 80. The
 * veil covers the coloured strip and is rendered before the time frame bar, which therefore lies
 * on top of it.
 */
const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  overview: { height: 160 },
  title: { flex: 1, paddingHorizontal: edge.coin, paddingTop: space[24] },
  box: { height: 80, flexDirection: 'row', borderTopWidth: VLHairlineWidth, borderBottomWidth: VLHairlineWidth },
  item: { flex: 1, justifyContent: 'center', alignItems: 'flex-start', paddingLeft: edge.coin, paddingRight: space[8] },
  label: { marginBottom: 5 },
  frames: { paddingBottom: IPHONE_X_CLASS ? 10 : 0 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0.77, 0.77, 0.77, 0.3)' },
});
