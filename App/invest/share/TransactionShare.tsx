/*
 * Looks up one trade in the store by the coin and id of the route, and draws it as a card over a
 * full-screen backdrop. What the card tells comes from getTradeOutcome, which sets the trade's own
 * price against the price now. The sign of the change then picks the backdrop's variant, the
 * drawing and which way up it stands. The share button hands the backdrop's view to
 * takeScreenshot. A trade that is not in the store gives an empty state instead.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { normalizeIsoDate } from '../../core/dates.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserReferralCode } from '../../core/tovraUser/selectors.ts';
import { TovraLogo } from '../../images/TovraLogo.tsx';
import { TradeArrowsBackground } from '../../images/TradeArrowsBackground.tsx';
import { TradeZerosBackground } from '../../images/TradeZerosBackground.tsx';
import { takeScreenshot } from '../../settings/share/takeScreenshot.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Delta } from '../../ui/price/Delta.tsx';
import { Percentage } from '../../ui/price/Percentage.tsx';
import { Price } from '../../ui/price/Price.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { ScreenBackdrop } from '../../ui/screens/ScreenBackdrop.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { selectPricesInUSD } from '../../wallet/prices/selectors.ts';
import { ShareButton } from '../../wallet/ShareButton.tsx';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { selectTransactionsBySymbol } from '../../wallet/wallets/selectors.ts';
import { SIDES } from '../enums.ts';
import { getTradeOutcome } from './outcome.ts';

/** How one trade has done, as a picture to show to friends. */
export function TransactionShare() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'TransactionShare'>>();
  const { t } = useLocale();
  // The params may be absent, so both fall back to a text and the lookup below can still run.
  const { assetSymbol = '', id = '' } = params ?? {};
  // An unknown coin and an unknown id both end as undefined, which shows the empty state rather
  // than throwing.
  const transaction = useAppSelector((state) => selectTransactionsBySymbol(state)[assetSymbol]?.[id]);
  // Both branches stand inside the context, so the empty state is given the same goBack as the
  // picture.
  return (
    <DismissContext value={navigation.goBack}>
      {transaction ? (
        <Picture transaction={transaction} />
      ) : (
        <SafeAreaScreen>
          <ScreenHeader showBackArrow={false} showDismiss />
          <EmptyState title={t('search.noResultsFound')} />
        </SafeAreaScreen>
      )}
    </DismissContext>
  );
}

/**
 * A component of its own, so that its hooks run only once there is a transaction and none of them
 * has to cope with a missing one.
 */
function Picture({ transaction }: { transaction: WalletTransaction }) {
  const [styles, { foreground, text2, text3, ui1 }] = useThemedStyles(createStyles);
  const { formatDateTime, t } = useLocale();
  const outcome = getTradeOutcome(transaction, useAppSelector(selectPricesInUSD));
  // The default of 0 serves the choice of colours and drawing, where no known change looks like no
  // change. The percentage itself is given outcome.change, which stays undefined while a price is
  // missing, so that an unknown change is not passed on as a real 0.
  const { side, price, current, change = 0 } = outcome;
  const { baseCurrency, quoteCurrency } = transaction.data;
  // The coin may not be known here. The sentence on the card then names it by its symbol.
  const asset = useTovraCoinBySymbol(baseCurrency);
  // Prices are in units of the quote coin for one base coin, so both the trade's price and the
  // current one are written with this coin.
  const quote = useTovraCoinBySymbol(quoteCurrency);
  // Anything but true, an unset value included, leaves the referral code off the card.
  const areReferralsOn = useRemoteConfigValue('referralsEnabledNew') === true;
  const referralCode = useAppSelector(selectTovraUserReferralCode);
  // Points at the whole backdrop, not just the card, so the drawing behind is part of the view
  // that is captured.
  const screen = useRef<ViewInstance>(null);
  const covering = useCovering();
  // The side is that of the base coin, not of the coin whose page led here. A sale of SOL for BTC
  // therefore reads as a sale of SOL from both.
  const isSale = side === SIDES.SELL;
  // A rise and a fall share one drawing of arrows, turned by 180 degrees for a fall. A change of 0
  // or an unknown one gets the grey variant and the zeros. For a seller the sign is already turned
  // round in getTradeOutcome, so a positive change here means that the trade did well, not that
  // the price went up.
  return (
    <ScreenBackdrop
      ref={screen}
      variant={change > 0 ? 'primary' : change < 0 ? 'secondary' : 'grey'}
      style={styles.backdrop}
    >
      <View style={[covering, change < 0 && styles.upsideDown]}>
        {change ? <TradeArrowsBackground /> : <TradeZerosBackground />}
      </View>
      <SafeAreaScreen style={styles.screen}>
        <ScreenHeader showBackArrow={false} showDismiss />
        <View style={styles.middle}>
          <View style={styles.card}>
            <View style={styles.centre}>
              <TovraLogo textColor={foreground} />
            </View>
            <View>
              <Delta textStyle="H2" textAlign="center" color={text3} direction={change}>
                <Percentage>{outcome.change}</Percentage>
              </Delta>
              <VLText textStyle="p" color={text2} textAlign="center">
                {t(isSale ? 'trading.onMyAssetSell' : 'trading.onMyAssetBuy', { asset: asset?.name ?? baseCurrency })}
              </VLText>
            </View>
            <Divider lineColor={ui1} />
            <View style={styles.rows}>
              <Row titleKey="trading.tradeDate">
                {formatDateTime(normalizeIsoDate(transaction.time), 'MMM D, YYYY')}
              </Row>
              <Row titleKey={isSale ? 'trading.sellPrice' : 'trading.buyPrice'}>
                <Price coin={quote}>{price}</Price>
              </Row>
              <Row titleKey="trading.currentPrice">
                <Price coin={quote}>{current}</Price>
              </Row>
            </View>
            <Divider lineColor={ui1} />
            {areReferralsOn && (
              <View>
                <VLText textStyle="small" color={text2} textAlign="center">
                  {t('rewards.myReferralCode')}
                </VLText>
                <VLText textStyle="H5" color={foreground} textAlign="center" style={styles.code}>
                  {referralCode}
                </VLText>
              </View>
            )}
            <View style={styles.centre}>
              <ShareButton onPress={() => void takeScreenshot(screen.current)} />
            </View>
          </View>
        </View>
      </SafeAreaScreen>
    </ScreenBackdrop>
  );
}

/** The drawings keep their shape. On a screen of another one they reach beyond it, and leave no side bare. */
function useCovering() {
  const { width, height } = useWindowDimensions();
  // The larger ratio wins, so that the drawing of 375 by 812 fills both directions. On a window of
  // 750 by 812 the ratios are 2 and 1: the drawing becomes 750 by 1624. The smaller one would
  // leave bare sides.
  const scale = Math.max(width / 375, height / 812);
  const [across, down] = [375 * scale, 812 * scale];
  // Half of the excess goes to each side, which keeps the drawing centred. In the example left is
  // 0 and top is (812 - 1624) / 2 = -406. The backdrop's hidden overflow cuts off the rest.
  return {
    position: 'absolute',
    left: (width - across) / 2,
    top: (height - down) / 2,
    width: across,
    height: down,
  } as const;
}

/**
 * Title and value take equal halves and the title is aligned to the right, so the two meet around
 * the middle and the rows line up. A long value shrinks to stay on its one line.
 */
function Row({ titleKey, children }: { titleKey: string; children: ReactNode }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <View style={styles.row}>
      <VLText textStyle="small" color={text2} textAlign="right" style={styles.half}>
        {t(titleKey)}
      </VLText>
      <VLText textStyle="smallBold" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={styles.half}>
        {children}
      </VLText>
    </View>
  );
}

/**
 * The transparent screen lets the drawing show around the card, and the hidden overflow keeps the
 * enlarged drawing inside the backdrop. On small screens the card just tightens its gaps and
 * vertical padding.
 */
const createStyles = ({ rules }: ThemeColors, small: boolean) =>
  StyleSheet.create({
    backdrop: { overflow: 'hidden' },
    upsideDown: { transform: [{ rotate: '180deg' }] },
    screen: { backgroundColor: 'transparent' },
    middle: { flex: 1, justifyContent: 'center' },
    card: {
      gap: small ? space[16] : space[24],
      marginHorizontal: 40,
      paddingHorizontal: space[16],
      paddingVertical: small ? space[16] : space[24],
      borderRadius: 24,
      backgroundColor: rules,
    },
    centre: { alignItems: 'center' },
    rows: { gap: space[8] },
    row: { flexDirection: 'row', gap: space[8] },
    half: { flex: 1 },
    code: { letterSpacing: 5 },
  });
