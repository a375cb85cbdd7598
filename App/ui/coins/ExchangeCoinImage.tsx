import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { networkTransport } from '../../core/requests/executor.ts';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { night } from '../theme/palettes.ts';
import { isSmall } from '../theme/screen.ts';
import { PlaceholderImage } from './PlaceholderImage.tsx';
import { CoinImageSize } from './placeholder.ts';

interface Props {
  coin?: { name?: string; logoDarkUrl?: string; logoLightUrl?: string };
  size?: CoinImageSize;
  style?: StyleProp<ImageStyle>;
  forceTheme?: 'night' | 'light';
}

const sides: Record<CoinImageSize, number> = { xsImage: 18, smImage: isSmall() ? 20 : 24, lgImage: 42 };

/** The logo of an exchange coin: not every address that the exchange names has a picture behind it. */
export function ExchangeCoinImage({ coin, size = CoinImageSize.sm, style, forceTheme }: Props) {
  const theme = useAppSelector(selectTheme);
  const url = (forceTheme ?? theme) === night ? coin?.logoDarkUrl : coin?.logoLightUrl;
  const [missing, setMissing] = useState<string>();

  const all = [{ width: sides[size], height: sides[size] }, style];
  if (!url || url === missing) {
    const letters = size === CoinImageSize.lg ? 'lgImage' : 'smImage';
    return <PlaceholderImage name={coin?.name} size={letters} style={all as object} />;
  }
  // Without a network it fails, too. Pictures that come are not asked about: Android sends five requests to a server at
  // once, and the tracker's would wait behind them.
  const findOut = () =>
    networkTransport(url, {}).then(
      ({ status }) => status !== 200 && setMissing(url),
      () => {},
    );
  return <Image aria-hidden resizeMode="contain" source={{ uri: url }} style={all} onError={findOut} />;
}
