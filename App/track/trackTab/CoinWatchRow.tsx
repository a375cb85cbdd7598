import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import {
  selectAlertIdsByCoinAndBaseThunk,
  selectHasActiveAlertByCoinAndBaseThunk,
} from '../../coin/alerts/selectors.ts';
import { ALERTS_TAB, TAB_ORDER } from '../../coin/coinView/tabs.ts';
import { selectPriceDeltaType } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useWithNotifications } from '../../shell/open/notificationPermission.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLHapticTouchableOpacity } from '../../ui/price/VLHapticTouchableOpacity.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CoinWatchWithPrice } from '../coinWatches/types.ts';
import { MODE_TYPES } from '../transactionForm/types.ts';
import { CoinWatchHoldings } from './CoinWatchHoldings.tsx';
import { Dash } from './Dash.tsx';
import { coinWatchColumns, coinWatchRowHeight, isReadInParts } from './layout.ts';

interface Props {
  coinWatch: CoinWatchWithPrice;
  portfolioId: string;
  disableTouchEvents?: boolean;
}

const [coinColumn, priceColumn, holdingsColumn, bellColumn] = coinWatchColumns;

/** A line of a portfolio: the coin or pair, what it costs, what is held of it, and its alerts. */
export const CoinWatchRow = memo(function CoinWatchRow({ coinWatch, portfolioId, disableTouchEvents }: Props) {
  const { foreground, theme } = useThemeColors();
  const priceDeltaType = useAppSelector(selectPriceDeltaType);
  const { coin, base, _displayCoin, _displayPriceCurrent, _displayPrice24h } = coinWatch;
  const label = getCoinDisplaySymbol(coin) + (base ? `/${getCoinDisplaySymbol(base)}` : '');
  return (
    <View style={styles.row}>
      <View accessible={isReadInParts} role={isReadInParts ? 'link' : undefined} style={coinColumn}>
        <ConnectedCoinImage coinId={coin.id} style={styles.logo} />
        <VLText
          textStyle="pBold"
          color={foreground}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.label, Platform.OS === 'android' && androidSize(label)]}
        >
          {label}
        </VLText>
      </View>
      <View accessible={isReadInParts} style={priceColumn}>
        <View style={styles.figures}>
          {coin.isPricingEnabled === false ? (
            <Dash />
          ) : (
            <>
              <OldPrice
                price={_displayPriceCurrent}
                displayCoin={_displayCoin}
                textStyle="pBold"
                numberOfLines={1}
                adjustsFontSizeToFit
                style={tabular}
              />
              {_displayPrice24h !== 0 && (
                <PriceDelta
                  hideIfInvalid
                  price={_displayPriceCurrent}
                  previousPrice={_displayPrice24h}
                  displayCoin={_displayCoin}
                  priceDeltaType={priceDeltaType}
                  // Green is weak on white.
                  textStyle={theme === light ? 'smallBold' : 'small'}
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  style={tabular}
                />
              )}
            </>
          )}
        </View>
      </View>
      <View style={holdingsColumn}>
        <View style={styles.figures}>
          <CoinWatchHoldings coinWatch={coinWatch} portfolioId={portfolioId} disabled={disableTouchEvents} />
        </View>
      </View>
      <View style={bellColumn}>
        {!coin.fiat && <AlertBell coinWatch={coinWatch} portfolioId={portfolioId} disabled={disableTouchEvents} />}
      </View>
    </View>
  );
});

/** Android shrinks a text by its height, not by its width. */
const androidSize = (label: string) =>
  label.length >= 9 ? styles.longest : label.length >= 7 ? styles.long : undefined;

interface BellProps {
  coinWatch: CoinWatchWithPrice;
  portfolioId: string;
  disabled?: boolean;
}

function AlertBell({ coinWatch: { id, coin, base, preferredBase, exchange }, portfolioId, disabled }: BellProps) {
  const { foreground, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const withNotifications = useWithNotifications();
  const pair = { coinId: coin.id, baseCoinId: base?.id, portfolioId };
  const hasAlert = useAppSelector(selectAlertIdsByCoinAndBaseThunk)(pair).length > 0;
  const hasActiveAlert = useAppSelector(selectHasActiveAlertByCoinAndBaseThunk)(pair);

  const open = () => {
    if (hasAlert) {
      const initialTabIndex = TAB_ORDER.indexOf(ALERTS_TAB);
      return mainNav.navigate('CoinView', { coinId: coin.id, coinWatchId: id, initialTabIndex });
    }
    mainNav.navigate('Modal_AlertStack', {
      baseCoinId: base?.id ?? preferredBase?.id ?? '',
      coinId: coin.id,
      exchangeId: exchange?.id ?? '',
      exchangeName: exchange?.name ?? '',
      mode: MODE_TYPES.CREATE,
    });
  };

  return (
    <VLHapticTouchableOpacity
      aria-label={tLegacy(hasAlert ? 'coinview_alerts_tab_title' : 'add_alert')}
      disabled={disabled}
      onPress={() => withNotifications(open)}
    >
      <Icon name={hasAlert ? 'bell_active' : 'bell_unactive'} size={20} color={hasActiveAlert ? foreground : text2} />
    </VLHapticTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { height: coinWatchRowHeight, flexDirection: 'row', alignItems: 'center' },
  logo: { width: 22, height: 22, marginRight: space[8] },
  label: { flexShrink: 1 },
  long: { fontSize: 12 },
  longest: { fontSize: 9 },
  // The lower line is lighter: two lines look centred when they stand a little higher.
  figures: { alignSelf: 'stretch', alignItems: 'flex-end', marginLeft: space[12], paddingBottom: 2 },
});
