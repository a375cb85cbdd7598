import { useEffect, useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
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

  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    fetch(url).then(
      ({ status }) => isCurrent && setMissing(status === 200 ? undefined : url),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);

  const all = [{ width: sides[size], height: sides[size] }, style];
  if (!url || url === missing) {
    const letters = size === CoinImageSize.lg ? 'lgImage' : 'smImage';
    return <PlaceholderImage name={coin?.name} size={letters} style={all as object} />;
  }
  return <Image aria-hidden resizeMode="contain" source={{ uri: url }} style={all} />;
}
