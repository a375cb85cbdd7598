import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { light } from '../theme/palettes.ts';
import { type ThemeProps, withThemeColors } from '../theme/withThemeColors.tsx';
import { PlaceholderImage } from './PlaceholderImage.tsx';
import { PlaceholderImageSize } from './placeholder.ts';

interface Props extends ThemeProps, Omit<ComponentProps<typeof Image>, 'source'> {
  coinId: string;
  size?: PlaceholderImageSize;
}

function ConnectedImage({ coinId, size = PlaceholderImageSize.sm, style, theme, colors: _, ...rest }: Props) {
  const coin = useAppSelector(selectCoinByIdThunk)({ coinId });
  const lightUrl = coin?.logoLight?.cdnUrl;
  const url = (theme === light ? undefined : coin?.logoDark?.cdnUrl) || lightUrl;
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

/** The logo of a tracker coin by its id. */
export const ConnectedCoinImage = withThemeColors(ConnectedImage);
