import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { ThemedImage } from '../images/ThemedImage.tsx';
import { getCoinDisplaySymbol } from './getCoinDisplaySymbol.ts';
import { getLogoUrl } from './getLogoUrl.ts';

const size = { width: 22, height: 22 };

/** A lettered picture; other signs than 0 to 9 and A to Z leave the place empty. */
export function CoinImagePlaceholder({ symbol }: { symbol: string }) {
  return <ThemedImage name={`PlaceholderCoinLogo${symbol.charAt(0).toUpperCase()}`} style={size} />;
}

interface Props extends Omit<ComponentProps<typeof Image>, 'source'> {
  /** Wins over `coinId`. */
  coin?: Coin;
  coinId?: string;
}

/** The logo of a tracker coin. */
export function CoinImage({ coin: given, coinId, style, ...rest }: Props) {
  const theme = useAppSelector(selectTheme);
  const stored = useAppSelector((state) => (coinId ? state.coins.coinsMap[coinId] : undefined));
  const coin = given ?? stored;
  const url = getLogoUrl(coin, theme);
  if (!url) return <CoinImagePlaceholder symbol={getCoinDisplaySymbol(coin) || ' '} />;
  return <Image aria-hidden resizeMode="contain" {...rest} source={{ uri: url }} style={[size, style]} />;
}
