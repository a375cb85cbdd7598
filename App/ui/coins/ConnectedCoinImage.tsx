import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { getLogoUrl } from './getLogoUrl.ts';
import { PlaceholderImage } from './PlaceholderImage.tsx';
import { PlaceholderImageSize } from './placeholder.ts';

interface Props extends Omit<ComponentProps<typeof Image>, 'source'> {
  coinId: string;
  size?: PlaceholderImageSize;
}

/** The logo of a tracker coin by its id. */
export function ConnectedCoinImage({ coinId, size = PlaceholderImageSize.sm, style, ...rest }: Props) {
  const theme = useAppSelector(selectTheme);
  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));
  const url = getLogoUrl(coin, theme);
  if (!url) return <PlaceholderImage name={coin?.name} size={size} style={style} />;
  return (
    <Image
      aria-hidden
      resizeMode="contain"
      {...rest}
      source={{ uri: url }}
      style={[{ width: 24, height: 24 }, style]}
    />
  );
}
