/*
 * Lists the portfolios in the user's order, where each can be dragged, opened for its settings or
 * joined by a new one. The list holds only ids from the store; the rows and the footer look up the
 * rest themselves. Pulling down fetches portfolios and their coin watches anew, and dropping a row
 * stores the new order. The footer adds everything up and converts the sum for display, but shows
 * no amount until the watches of every portfolio are known.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectExchangeCurrencyCoinId, selectPriceThunk } from '../../markets/prices/selectors.ts';
import { appEvents } from '../../shell/open/events.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { SortableList } from '../../ui/controls/SortableList.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getManyCoinWatches } from '../coinWatches/actions.ts';
import { selectAreCoinWatchesKnownThunk } from '../coinWatches/selectors.ts';
import { getPortfolios, updatePortfoliosSortOrder } from '../portfolios/actions.ts';
import { useLatestCoinWatches } from '../portfolios/hooks.ts';
import {
  selectPortfolioDisplayCurrency,
  selectPortfolioIds,
  selectPortfoliosMap,
  selectSelectedPortfolioId,
} from '../portfolios/selectors.ts';
import { selectTotalAccountValue } from '../portfolios/value.ts';
import { MissingPortfolios } from '../trackTab/MissingPortfolios.tsx';
import { PortfolioMiniRow } from '../trackTab/PortfolioMiniRow.tsx';

/** All portfolios, to be put in order, changed and added to. */
export function ManagePortfolios() {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const portfolioIds = useAppSelector(selectPortfolioIds);
  const selectedId = useAppSelector(selectSelectedPortfolioId);
  // Keeps the amounts of portfolios opened earlier from staying at their stored state while this
  // screen is up.
  useLatestCoinWatches();
  const [isRefreshing, setRefreshing] = useState(false);
  // Measured by the bar itself and given to the list as bottom margin, so the last row and the
  // footer don't end up behind it.
  const [barHeight, setBarHeight] = useState(0);

  const refresh = async () => {
    setRefreshing(true);
    // Both requests run side by side, and the spinner stays until the slower one is done. The
    // watches are asked for by the ids known at this render.
    await Promise.all([dispatch(getPortfolios()), dispatch(getManyCoinWatches(portfolioIds))]);
    setRefreshing(false);
  };
  const move = async (positions: { fromIndex: number; toIndex: number }) => {
    // The order is settled before the event goes out, so that listeners don't act on the old one.
    // The selected portfolio stays the same; only its position may have changed.
    await dispatch(updatePortfoliosSortOrder(positions));
    appEvents.emit('updateSelectedPortfolioId', { portfolioId: selectedId });
  };

  // The list's key is the number of portfolios: adding or removing one mounts the list afresh,
  // while a mere change of order keeps it and its state.
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy('portfolios')} />
      <SortableList
        key={portfolioIds.length}
        data={portfolioIds}
        keyExtractor={(portfolioId) => portfolioId}
        renderItem={({ item: portfolioId }) => (
          <View style={styles.row}>
            <Icon name="move" size={24} color={text2} style={styles.handle} />
            <Touchable
              onPress={() =>
                mainNav.navigate('Modal_PortfolioSettingsStack', {
                  fromManagePortfolios: true,
                  isEdit: true,
                  portfolioId,
                })
              }
              style={styles.portfolio}
            >
              <PortfolioMiniRow portfolioId={portfolioId} />
              <Icon name="arrowright--nopadding" size={13} color={text2} />
            </Touchable>
          </View>
        )}
        onRowMoved={move}
        header={<Divider />}
        separator={line}
        footer={portfolioIds.length > 0 && <TotalValue />}
        empty={<MissingPortfolios />}
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={text2} colors={[text2]} />
        }
        style={{ marginBottom: barHeight }}
      />
      <BottomBar onHeight={setBarHeight}>
        <Button
          size={ButtonSize.small}
          variant={ButtonVariant.foreground}
          onPress={() => mainNav.navigate('Modal_PortfolioSettingsStack', { isEdit: false })}
        >
          {tLegacy('portfolio_create_new_portfolio')}
        </Button>
      </BottomBar>
    </SafeAreaScreen>
  );
}

/** What all portfolios are worth together, in the currency of the selected one. */
function TotalValue() {
  const { text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const areBalancesHidden = useAppSelector(selectHideBalancesMode);
  const currency = useAppSelector(selectPortfolioDisplayCurrency);
  const exchangeCurrencyId = useAppSelector(selectExchangeCurrencyCoinId);
  // The inner selector yields a function that tells of one portfolio whether its watches are
  // known, and every applies it to each id. One unknown portfolio is enough to withhold the total,
  // which would otherwise look final while being too low.
  const isKnown = Object.keys(useAppSelector(selectPortfoliosMap)).every(
    useAppSelector(selectAreCoinWatchesKnownThunk),
  );
  const total = useAppSelector(selectTotalAccountValue);
  // The price of the display currency in the exchange currency, by which the total is divided. A
  // total of 300 with a price of 1.5 shows as 200. A missing or zero price gives undefined instead
  // of a division, and without a currency the lookup runs with an empty id.
  const price = useAppSelector(selectPriceThunk)({ coinId: currency?.id ?? '', baseCoinId: exchangeCurrencyId });
  // The label is translated with an empty value, because the amount follows as an element of its
  // own. When balances are hidden, a text takes its place and no number is rendered.
  return (
    <View style={styles.footer}>
      <Divider />
      <VLText textStyle="xs" color={text3} numberOfLines={1} style={styles.total}>
        {tLegacy('total_account_value', { value: '' })}
        {areBalancesHidden ? (
          tLegacy('hide_balance_hidden')
        ) : (
          <OldPrice
            textStyle="xs"
            color={text3}
            price={isKnown && price ? total / price : undefined}
            displayCoin={currency}
          />
        )}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: edge.text },
  handle: { marginRight: space[16] },
  portfolio: { flex: 1, height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { marginHorizontal: edge.text },
  footer: { paddingBottom: 60, marginHorizontal: edge.text },
  total: { marginTop: 17 },
});

/**
 * One element shared by all gaps between rows. It reads styles as the module loads, so it has to
 * stay below them.
 */
const line = (
  <View style={styles.line}>
    <Divider />
  </View>
);
