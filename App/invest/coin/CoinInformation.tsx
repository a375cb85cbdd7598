/*
 * Draws a card of figures about one coin: the day's volume, popularity rank, market value and
 * circulating supply, with a description below them where there is one. The asset's symbol is
 * first looked up as an exchange coin, whose ticker or id finds the tracker's coin, and that in
 * turn gives the symbol for the research profile. Two effects ask for the tracker's coin and the
 * profile, and the rows read whatever the store holds, so the card can be drawn before the answers
 * are in and fills up as they come. The description measures its own full height to decide whether
 * it needs a button to open it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getMessariSymbol } from '../../coin/profile/getMessariSymbol.ts';
import type { MessariCoinProfile } from '../../coin/profile/types.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getCoinsBySymbols, getMessariCoinProfile } from '../../markets/coins/actions.ts';
import { selectCoinBySymbolUsingMapThunk, selectCoinProfileBySymbolThunk } from '../../markets/coins/selectors.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { Price } from '../../ui/price/Price.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { tabular, textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';

interface Props {
  /**
   * The base currency of the market, such as BTC in BTC/USD.
   */
  assetSymbol: string;
  quoteCurrency: string;
  /** In the quote currency. */
  quoteVolume24h: number;
  style?: StyleProp<ViewStyle>;
}

/** What the exchange, the tracker and the research vendor know of a coin. */
export function CoinInformation({ assetSymbol, quoteCurrency, quoteVolume24h, style }: Props) {
  const dispatch = useAppDispatch();
  const { t, tLegacy } = useLocale();
  const { rules } = useThemeColors();
  const asset = useTovraCoinBySymbol(assetSymbol);
  const quote = useTovraCoinBySymbol(quoteCurrency);
  const dollar = useTovraCoinBySymbol('USD');
  // Undefined until the exchange's coin is known, which holds back the first request. An empty
  // ticker falls through to the id as well, because of || rather than ??.
  const symbol = asset && (asset.vellarinTicker || asset.id);
  const coin = useAppSelector(selectCoinBySymbolUsingMapThunk)(symbol);
  // The second link of the chain: it depends on the tracker's coin, so the profile can't be asked
  // for until that coin gives a symbol.
  const messariSymbol = getMessariSymbol(coin);
  const profile: MessariCoinProfile = useAppSelector(selectCoinProfileBySymbolThunk)({ messariSymbol });

  // Runs again when the symbol changes, as it does when the screen is pointed at another market
  // while it stays mounted.
  useEffect(() => {
    if (symbol) dispatch(unasked(getCoinsBySymbols({ symbols: symbol })));
  }, [dispatch, symbol]);
  useEffect(() => {
    if (messariSymbol) dispatch(unasked(getMessariCoinProfile({ messariSymbol })));
  }, [dispatch, messariSymbol]);

  // Shared by the four rows so that their figures look alike. The const assertion keeps 'pBold' a
  // literal type instead of widening it to string.
  const figure = { textStyle: 'pBold', style: tabular } as const;
  return (
    <View style={[styles.card, { backgroundColor: rules }, style]}>
      <Row title={tLegacy('coinview_details_tab_volume_one_day')}>
        <Price {...figure} coin={quote}>
          {quoteVolume24h}
        </Price>
      </Row>
      <Row title={tLegacy('coinview_popularity')}>
        <VLText {...figure}>{coin?.rank ?? PRICE_FALLBACK_SYMBOL}</VLText>
      </Row>
      <Row title={t('coins.marketValue')}>
        <Price {...figure} coin={dollar}>
          {coin?.marketCapExc}
        </Price>
      </Row>
      <Row title={t('coins.inCirculation')} isLast={!profile?.overview}>
        <Price {...figure} coin={asset}>
          {coin?.circulatingSupply}
        </Price>
      </Row>
      {profile?.overview ? <Description key={assetSymbol} text={profile.overview} /> : null}
    </View>
  );
}

/**
 * The rule is drawn below a row, so the last one must leave it out. The supply row is last only
 * when there is no overview; otherwise its rule parts the figures from the description.
 */
function Row({ title, isLast, children }: { title: string; isLast?: boolean; children: ReactNode }) {
  const { foreground, text2, ui1 } = useThemeColors();
  return (
    <View style={[styles.row, !isLast && [styles.ruled, { borderBottomColor: ui1 }]]}>
      <VLText textStyle="small" color={text2}>
        {title}
      </VLText>
      <VLText color={foreground}>{children}</VLText>
    </View>
  );
}

const shownLines = 3;
/**
 * The height of the clipped text, which the measured height is compared with. If the style has no
 * line height, this is 3 × 22 = 66.
 */
const shownHeight = shownLines * (textStyles.p.lineHeight ?? 22);

/** The first lines, and the rest on demand. */
function Description({ text }: { text: string }) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  // There is no way back to the short form. The caller keys this component by the asset's symbol,
  // so another coin starts closed again.
  const [isOpen, setIsOpen] = useState(false);
  // Measures an invisible copy of the text that has no line limit, as the visible one can't tell
  // how tall it would be uncut. The copy is positioned absolutely to take no room, and held to
  // both sides so that it wraps at the same width.
  const [whole, onWholeLayout] = useLayout();
  // Before the first layout the height counts as 0, so no button shows. The extra 1 absorbs
  // rounding: with lines of 22, three lines measure 66 and stay under 67, while four measure 88
  // and bring the button.
  const isCut = !isOpen && (whole?.height ?? 0) > shownHeight + 1;
  return (
    <View style={styles.description}>
      <View>
        <View aria-hidden pointerEvents="none" onLayout={onWholeLayout} style={styles.measure}>
          <VLText textStyle="p">{text}</VLText>
        </View>
        <VLText textStyle="p" color={text2} numberOfLines={isOpen ? undefined : shownLines}>
          {text}
        </VLText>
      </View>
      {isCut && (
        <View style={styles.more}>
          <GhostButton onPress={() => setIsOpen(true)}>{tLegacy('signal_read_more')}</GhostButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: space[16], paddingVertical: space[4], borderRadius: radius.card },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space[12],
  },
  ruled: { borderBottomWidth: VLHairlineWidth },
  description: { gap: space[12], paddingVertical: space[16] },
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  more: { flexDirection: 'row' },
});
