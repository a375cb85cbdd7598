import { useRoute } from '@react-navigation/native';
import { Circle, ClipPath, Defs, G, Path, Rect, Svg, Text } from 'react-native-svg';
import { tovra } from '../../images/brand/lettering.ts';
import { TovraEmblem } from '../../images/brand/TovraEmblem.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { textStyles } from '../../ui/text/textStyles.ts';
import type { Prize } from '../quotes/types.ts';

/** Rays from the gift, a little longer than the way to the card's corners. */
const sunburst = Array.from({ length: 14 }, (_, ray) => {
  const at = (turn: number) => {
    const angle = ((ray + turn) * 2 * Math.PI) / 14;
    return `${(178 + 300 * Math.cos(angle)).toFixed(1)} ${(234 + 300 * Math.sin(angle)).toFixed(1)}`;
  };
  return `M178 234L${at(0)}L${at(0.5)}Z`;
}).join('');

const gift =
  'M146 218h64v15h-64ZM151 233v33h54v-33M178 218v48M178 218c-8-1-19-4-19-12 0-9 14-10 19 12c5-22 19-21 19-12 0 8-11 11-19 12Z';

/** Shrinks what would be wider than its place; a heavy letter is about 0.62 of its size wide. */
const fitted = (text: string, size: number, width: number, spacing = 0) =>
  Math.min(size, (width / text.length - spacing) / 0.62);

/** The prize of the page's route, on a card. */
export function PrizeCard({ color = '#5217CF' }: { color?: string }) {
  const { t, formatQuantity } = useLocale();
  const { prize } = (useRoute().params ?? {}) as { prize?: Prize };
  const coin = useTovraCoinBySymbol(prize?.coin);
  const amount = prize ? `${formatQuantity(prize.size, { useAbbreviation: false })} ${prize.coin}` : '';
  const earned = t('prize.youEarned');
  const text = { textAnchor: 'middle', fontFamily: textStyles.pBold.fontFamily } as const;
  return (
    <Svg role="img" aria-label={`${earned} ${amount}`} width="100%" height="100%" viewBox="0 0 355 467" fill="none">
      <Defs>
        <ClipPath id="prizeCard">
          <Rect x={30} width={295} height={467} rx={24} />
        </ClipPath>
      </Defs>
      <Path d="M50 94H0l14 25L0 144h50ZM305 94h50l-14 25 14 25h-50Z" fill="#A8A7AF" />
      <G clipPath="url(#prizeCard)">
        <Rect x={30} width={295} height={467} fill={color} />
        <Path d={sunburst} fill="white" opacity={0.05} />
        <Path d="M30 131h295v5H30Z" fill="#14121E" opacity={0.15} />
      </G>
      <Path d="M20 131h30v13ZM335 131h-30v13Z" fill="#444054" />
      <Rect x={20} y={71} width={315} height={60} fill="white" stroke="#14121E" strokeOpacity={0.12} />
      <Text {...text} x={177.5} y={109.5} fill={color} letterSpacing={5} fontSize={fitted(earned, 19, 290, 5)}>
        {earned}
      </Text>
      <G transform="translate(130 25) scale(1.45)">
        <TovraEmblem transform="translate(0 1.9) scale(.49)" />
        <Path d={tovra} fill="white" />
      </G>
      <Circle cx={178} cy={234} r={65.5} fill={color} fillOpacity={0.4} stroke="white" />
      <Circle cx={178} cy={234} r={59} fill={color} stroke="white" strokeWidth={2} />
      <Path d={gift} stroke="white" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
      <Text {...text} x={177.5} y={372.8} fill="white" fontSize={fitted(amount, 48, 275)}>
        {amount}
      </Text>
      <Text {...text} x={177.5} y={400.6} fill="white" fontSize={16}>
        {coin?.name ?? ''}
      </Text>
    </Svg>
  );
}
