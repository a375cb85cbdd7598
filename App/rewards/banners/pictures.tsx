/*
 * Supplies the backgrounds and illustrations for the banners, some of which the large cards use
 * too. The SVG pictures spread their props after their own defaults, so a caller can replace size
 * or style, and each takes its gradient id from useGradientId. The coin picture is made of
 * ordinary views, with coins looked up by symbol.
 */
import { StyleSheet, View } from 'react-native';
import {
  Circle,
  Defs,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Svg,
  type SvgProps,
} from 'react-native-svg';
import { tovraOnCard, visa } from '../../images/brand/lettering.ts';
import { TovraEmblem } from '../../images/brand/TovraEmblem.tsx';
import { useGradientId } from '../../images/illustrations/useGradientId.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { space } from '../../ui/theme/space.ts';

export function SwipeGradientBackground(props: SvgProps) {
  // The fill finds its gradient by id. In a browser ids count for the whole page, and Carousel
  // mounts copies of a card, so a fixed id would be shared between pictures.
  const id = useGradientId();
  // The centre lies at 110% of the height, below the lower edge, so the glow rises from beneath.
  // The middle of the top edge is 110 / 130, about 0.85 of the radius away, past the 0.8 stop and
  // therefore fully dark.
  return (
    <Svg width="100%" height="100%" {...props}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="110%" rx="90%" ry="130%" fx="50%" fy="110%">
          <Stop offset={0.07} stopColor="#00A7C3" />
          <Stop offset={0.8} stopColor="#14121E" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={12} fill={`url(#${id})`} />
    </Svg>
  );
}

/**
 * Runs from the top right to the bottom left. Its corners are square, unlike those of
 * SwipeGradientBackground.
 */
export function NftGradientBackground(props: SvgProps) {
  const id = useGradientId();
  return (
    <Svg width="100%" height="100%" {...props}>
      <Defs>
        <LinearGradient id={id} x1="100%" y1="0%" x2="0%" y2="100%">
          <Stop offset={0.09} stopColor="#1AABA7" />
          <Stop offset={0.44} stopColor="#3061AA" />
          <Stop offset={1} stopColor="#DC1FFF" />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

/** The debit card from its front. */
export function DebitCardPicture(props: SvgProps) {
  const id = useGradientId();
  // The outline is inset by 1 so that its stroke, half of which lies outside the shape, is not cut
  // by the viewBox. The chip's lines meet its edges: 26 + 14 = 40 and 58 + 14 = 72, at mid-height
  // 92 + 35 / 2 = 109.5. Moving the chip means changing its path as well.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 340 214" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={340} y2={214} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#3A3748" />
          <Stop offset={0.55} stopColor="#1B1926" />
          <Stop offset={1} stopColor="#005C6E" />
        </LinearGradient>
      </Defs>
      <Rect x={1} y={1} width={338} height={212} rx={16} fill={`url(#${id})`} stroke="#FFFFFF" strokeOpacity={0.25} />
      <TovraEmblem transform="translate(24 24)" />
      <Path d={tovraOnCard} fill="#FFFFFF" transform="translate(38 26)" />
      <G stroke="#14121E" strokeWidth={1.5}>
        <Rect x={26} y={92} width={46} height={35} rx={6} fill="#D7D6DC" />
        <Path d="M26 109.500h14M58 109.500h14M40 92v35M58 92v35" />
      </G>
      <Path d={visa} fill="#FFFFFF" transform="translate(250 166) scale(2.600)" />
    </Svg>
  );
}

/**
 * The gradient below ends at x2 84 and y2 53 in the card's own units, so a new size here needs the
 * same change there.
 */
const tilted = { width: 84, height: 53, rx: 5 };

/** Two cards, one across the other. */
export function CardStackBannerIllustration(props: SvgProps) {
  const id = useGradientId();
  // Later groups are painted over earlier ones, so the second card lies in front. Each group turns
  // about its card's top left corner, and the one gradient turns with it, because user space is
  // that of the shape being filled.
  return (
    <Svg width={141} height={90} viewBox="0 0 141 90" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={84} y2={53} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#3B1F96" />
          <Stop offset={1} stopColor="#1B0A55" />
        </LinearGradient>
      </Defs>
      <G transform="translate(34 34) rotate(-12)">
        <Rect {...tilted} fill={`url(#${id})`} stroke="#777DFF" strokeOpacity={0.6} />
        <Path d={visa} transform="translate(48 30) scale(1.300)" fill="white" />
      </G>
      <G transform="translate(46 14) rotate(8)">
        <Rect {...tilted} fill={`url(#${id})`} stroke="#777DFF" />
        <Circle cx={62} cy={38} r={8} fill="white" />
        <Circle cx={71} cy={38} r={8} fill="white" opacity={0.5} />
      </G>
    </Svg>
  );
}

/**
 * A component of its own, so that the hook runs once per coin instead of inside a loop.
 */
function Coin({ symbol }: { symbol: string }) {
  return <ExchangeCoinImage coin={useTovraCoinBySymbol(symbol)} style={styles.coin} />;
}

/** Coins that fall into the picture. */
export const CoinCascadeIllustration = () => (
  <View style={styles.cascade}>
    {[
      ['BTC', 'SOL', 'XRP'],
      ['ETH', 'DOGE', 'ADA'],
    ].map((column, place) => (
      <View key={column[0]} style={[styles.column, { marginTop: place ? -6 : -20 }]}>
        {column.map((symbol) => (
          <Coin key={symbol} symbol={symbol} />
        ))}
      </View>
    ))}
  </View>
);

/**
 * A column is 3 * 28 + 2 * 8 = 100 high. Starting at -20 and -6, the two reach from -20 to 80 and
 * from -6 to 94, past the 90 of the frame, which gives the falling look.
 */
const styles = StyleSheet.create({
  // The banner cuts them, however high it is.
  cascade: { height: 90, flexDirection: 'row', gap: space[8] },
  column: { gap: space[8] },
  coin: { width: 28, height: 28, borderRadius: 14 },
});
