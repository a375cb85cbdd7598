/*
 * Shows the user's balance of a market's base coin as a link to its wallet, with buttons to buy
 * and sell. The symbol comes from the market and feeds the lookups of coin, price, quantity and
 * document, all of which run before the card decides whether it can be drawn. Buying passes
 * through the invest gate and may lead to a document first, while selling opens the trade at once.
 */
import { StyleSheet, View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { IconWithCircle } from '../../ui/controls/IconWithCircle.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { Quantity } from '../../ui/price/Quantity.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectTotalOf } from '../../wallet/wallets/selectors.ts';
import { SIDES } from '../enums.ts';
import type { TovraMarket } from '../markets/types.ts';
import { useTovraPriceInUSD } from '../portfolioValue.ts';
import { useNavToKeyInformationDocument } from '../trade/keyInformation.ts';

/** What the user has of a market's coin, and the buttons that change it. */
export function InvestHoldingsCard({ market }: { market: TovraMarket | undefined }) {
  const { foreground, text2, text3 } = useThemeColors();
  const { t } = useLocale();
  // Empty while the market is on its way. The hooks below still run with it, since React needs the
  // same hooks in the same order on each render.
  const symbol = market?.baseCurrency ?? '';
  const coin = useTovraCoinBySymbol(symbol);
  const price = useTovraPriceInUSD(symbol);
  // An unknown total becomes NaN and not 0, so that it isn't shown as an empty wallet. The value
  // is then NaN too, and as NaN > 0 is false, the sell button stays away.
  const quantity = useAppSelector((state) => selectTotalOf(state, symbol)) ?? Number.NaN;
  // Used to leave out the quantity. The amount above it goes through Balance, which is handed both
  // the figure and the word to show in its place.
  const isHidden = useAppSelector(selectHideBalancesMode);
  // Says whether the coin's key information is still to be read, and gives the function that leads
  // there.
  const [isUnread, read] = useNavToKeyInformationDocument(symbol);

  // Opens the same trade modal for either side, with the asset already chosen.
  const trade = (side: SIDES) => mainNav.navigate('Modal_QuickTradeStack', { assetSymbol: symbol, side });
  // An unread document takes the place of the trade: that press leads to the document, and a press
  // after it has been read opens the trade.
  const buy = useInvestGate(() => (isUnread ? read() : trade(SIDES.BUY)), undefined, undefined, symbol);
  // Nobody knows yet how much of what.
  if (!coin) return null;
  return (
    <BottomBar style={styles.card}>
      <Touchable
        role="link"
        onPress={() => mainNav.navigate('WalletDetails', { assetSymbol: symbol })}
        style={styles.wallet}
      >
        <IconWithCircle name="Wallet" size={16} />
        <VLText textStyle="p" color={foreground} numberOfLines={1} style={styles.name}>
          {t('wallet.assetWallet', { asset: coin.name })}
        </VLText>
        <View style={styles.figures}>
          <Balance textStyle="pBold" color={foreground} numberOfLines={1} style={tabular}>
            <DenominatedPrice>{price * quantity}</DenominatedPrice>
            <VLText>{t('hidden')}</VLText>
          </Balance>
          {!isHidden && (
            <Quantity textStyle="small" color={text2} coin={coin} style={tabular}>
              {quantity}
            </Quantity>
          )}
        </View>
        <Icon name="Next" size={24} color={text3} flush="right" />
      </Touchable>
      <View style={styles.buttons}>
        <Button size={ButtonSize.small} onPress={buy}>
          {t('trading.buy')}
        </Button>
        {quantity > 0 && (
          <Button size={ButtonSize.small} variant={ButtonVariant.secondary} onPress={() => trade(SIDES.SELL)}>
            {t('trading.sell')}
          </Button>
        )}
      </View>
    </BottomBar>
  );
}

/**
 * The relative position keeps the bar in the flow of the page, so the list above it ends where it
 * begins. The name takes the spare width, which pushes the figures to the right and cuts a long
 * name to one line.
 */
const styles = StyleSheet.create({
  card: { position: 'relative', gap: space[12], paddingHorizontal: edge.coin },
  wallet: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space[8] },
  name: { flex: 1 },
  figures: { alignItems: 'flex-end' },
  buttons: { flexDirection: 'row', gap: space[12] },
});
